namespace Vesk;

/// <summary>A card with a heading. Pressing the heading folds what is below it away and unfolds it again.</summary>
public sealed class FoldingCard : Component
{
    const double FoldTime = 0.2;

    float height;

    public required SimplePressButtonPane Head { get; init; }
    public required Image Arrow { get; init; }
    public required Actor Body { get; init; }
    public bool IsOpen { get; private set; } = true;

    protected override void Start()
    {
        height = Body.Rect.Height;
        Head.OnReactionComplete = _ => OpenClose();
    }

    public void OpenClose()
    {
        IsOpen = !IsOpen;
        Arrow.Picture = Draw.Icon(IsOpen ? Icons.Up : Icons.Down);
        Tweens.Kill(Body);
        Tweens.Value(Body, () => Body.Rect.Height, now => Body.Rect.Height = now, IsOpen ? height : 0, FoldTime).Ease(Ease.OutCubic);
    }
}
