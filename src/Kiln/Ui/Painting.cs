using SkiaSharp;

namespace Kiln;

/// <summary>
/// Paints itself afresh whenever it changes: gauges and other drawings that move. For those who paint; what stays as it is
/// belongs into a <see cref="Picture"/>.
/// </summary>
/// <param name="paint">Paints into its rectangle, y down, without state left behind.</param>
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
