/*
 * Build lays two flat bars of no height on the canvas, and Open and Close animate both heights
 * together through Move.
 */
using System.Numerics;

namespace Vesk.Stadium;

/// <summary>As in a cinema, dark bars close in from above and below while a duel is prepared.</summary>
public sealed class CinemaBars : Component
{
    const float Height = 190, MoveSeconds = 0.5f;

    public required Image Upper { get; init; }
    public required Image Lower { get; init; }

    public static CinemaBars Build(Canvas canvas) => canvas.Actor.Add(new CinemaBars { Upper = Bar(canvas, Corner.Top), Lower = Bar(canvas, Corner.Bottom) });

    public void Open() => Move(Height);

    public void Close() => Move(0);

    void Move(float height)
    {
        foreach (var bar in (ReadOnlySpan<Image>)[Upper, Lower])
        {
            // Ends a movement still under way, so that two tweens don't write the same height. The
            // new one starts from the current height.
            Tweens.Kill(bar);
            Tweens.Value(bar, () => bar.Rect.SizeDelta, value => bar.Rect.SizeDelta = value, new(0, height), MoveSeconds).Ease(Ease.InOutCubic);
        }
    }

    /// <summary>
    /// The anchors span the canvas from X 0 to 1, so a width of 0 means full width. With the pivot
    /// on the edge, the bar grows inwards.
    /// </summary>
    static Image Bar(Canvas canvas, Vector2 edge)
    {
        var bar = Ui.Picture(Draw.Flat(Palette.Ink950)).On(canvas);
        (bar.Rect.Pivot, bar.Rect.AnchorMin, bar.Rect.AnchorMax) = (edge, edge with { X = 0 }, edge with { X = 1 });
        (bar.Rect.SizeDelta, bar.Rect.AnchoredPosition) = (Vector2.Zero, Vector2.Zero);
        return bar;
    }
}
