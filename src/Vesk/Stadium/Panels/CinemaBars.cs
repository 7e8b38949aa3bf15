namespace Vesk.Stadium;

/// <summary>Two dark bars at the sides while a duel is prepared.</summary>
public sealed class CinemaBars : Component
{
    const float Width = 90, MoveSeconds = 0.5f;

    public required Image Left { get; init; }
    public required Image Right { get; init; }

    public static CinemaBars Build(Canvas canvas)
    {
        var (left, right) = (Bar(canvas, Corner.Left, -Width), Bar(canvas, Corner.Right, Width));
        return canvas.Actor.Add(new CinemaBars { Left = left, Right = right });
    }

    public void Open() => Move(0);

    public void Close() => Move(Width);

    void Move(float away)
    {
        foreach (var (bar, side) in (ReadOnlySpan<(Image, int)>)[(Left, -1), (Right, 1)])
        {
            Tweens.Kill(bar);
            var place = bar.Rect.AnchoredPosition;
            Tweens.Value(bar, () => bar.Rect.AnchoredPosition, value => bar.Rect.AnchoredPosition = value, place with { X = side * (away - Width / 2) }, MoveSeconds).Ease(Ease.OutExpo);
        }
    }

    static Image Bar(Canvas canvas, System.Numerics.Vector2 side, float away)
    {
        var bar = Ui.Picture(Draw.Flat(Palette.Ink950)).On(canvas);
        return bar.Pin(side, away, 0, Width, 2400);
    }
}
