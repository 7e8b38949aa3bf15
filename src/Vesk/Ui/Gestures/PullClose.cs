/*
 * Draws the mark for pulling a list closed, reading the list's position every frame. It only shows
 * progress; RefreshControl decides when to report.
 */
using System.Numerics;

namespace Vesk;

/// <summary>Grows while a list is pulled down beyond its top; at the full distance its circle pops once.</summary>
public sealed class PullClose : Component
{
    const float PopSeconds = 0.5f;

    Tween? pop;
    bool hasPopped;

    public required RefreshControl RefreshControl { get; init; }
    public required CanvasGroup Group { get; init; }
    public required CanvasGroup Circle { get; init; }

    protected override void Start() => Group.Alpha = 0;

    protected override void Update()
    {
        var (pulled, distance) = (RefreshControl.List.Content.AnchoredPosition.Y, RefreshControl.RefreshDistance);
        // The first tenth shows nothing: at a distance of 160, a pull of 16 gives 0, 96 gives 0.5
        // and 176 gives 1.
        var share = Math.Clamp(MathF.Abs(pulled) / distance - 0.1f, 0, 1);
        Group.Alpha = pulled < -10 ? share : 0;
        // Falling below 1 rearms the pop.
        if (share < 1) Rewind();
        else if (!hasPopped) Pop();
        Transform.LocalScale = new(share);
        Rect.AnchoredPosition = new(0, -MathF.Min(MathF.Abs(pulled), distance / 5));
    }

    void Rewind()
    {
        // Otherwise a running pop would go on changing the circle after its reset.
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
