using SkiaSharp;

namespace Kiln;

/// <summary>
/// A drawing that is repainted whenever it changes, such as a gauge. For code that paints; anything
/// static belongs in a <see cref="Picture"/>.
/// </summary>
/// <param name="paint">Paints into its rectangle, y down, leaving no state behind.</param>
/// <param name="overhang">How far it paints beyond it.</param>
public sealed class Painting(Action<SKCanvas, SKRect> paint, float overhang = 0) : Graphic
{
    internal override float Overhang => overhang;

    /// <summary>Call it when something that the drawing depends on has changed.</summary>
    public void Repaint() => Redraw();

    internal override void Paint(UiPainter painter)
    {
        var area = UiPainter.AreaOf(Rect);
        painter.Target.Save();
        painter.DrawLive(paint, area, overhang, Color);
        painter.Target.Restore();
    }
}
