using System.Numerics;
using Kiln;

namespace Vesk;

/// <summary>Grows while a list is pulled beyond its end; at the full distance its circle pops once.</summary>
public sealed class PullClose : Component
{
    const float PopSeconds = 0.5f;

    Tween? pop;
    bool hasPopped;

    public required ScrollView List { get; init; }
    public required CanvasGroup Group { get; init; }
    public required CanvasGroup Circle { get; init; }

    /// <summary>How far the list must be pulled, in canvas units.</summary>
    public float RefreshDistance { get; set; } = 200;

    protected override void Start() => Group.Alpha = 0;

    protected override void Update()
    {
        var pulled = List.Content.AnchoredPosition.Y;
        var share = Math.Clamp(MathF.Abs(pulled) / RefreshDistance - 0.1f, 0, 1);
        Group.Alpha = pulled < -10 ? share : 0;
        if (share < 1) Rewind();
        else if (!hasPopped) Pop();
        Transform.LocalScale = new(share);
        Rect.AnchoredPosition = new(0, -Math.Clamp(MathF.Abs(pulled), RefreshDistance / -1.5f, RefreshDistance / 5));
    }

    void Rewind()
    {
        pop?.Kill();
        hasPopped = false;
        Circle.Alpha = 1;
        Circle.Transform.LocalScale = Vector3.Zero;
    }

    void Pop()
    {
        hasPopped = true;
        pop = Tweens.Sequence(this)
            .Append(Circle.Transform.ScaleTo(1.5f, PopSeconds))
            .Append(Circle.FadeTo(0, PopSeconds));
    }
}
