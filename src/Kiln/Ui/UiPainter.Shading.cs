/*
 * Paints a graphic through its material: CanvasShading passes in a canvas, and Target and place
 * refer to it while the graphic paints.
 */
using System.Numerics;

namespace Kiln;

/// <summary>Graphics with a material of their own.</summary>
sealed partial class UiPainter
{
    void PaintShaded(Graphic graphic, Material material)
    {
        var (outerTarget, outerPlace) = (Target, place);
        Watched.Add(material);
        if (material.Shader.MovesByItself) Watched.AddUnsettled();
        CanvasShading.Paint(Target, material, AreaOf(graphic.Rect), canvas =>
        {
            var matrix = canvas.TotalMatrix;
            (Target, place) = (canvas, new Matrix3x2(matrix.ScaleX, 0, 0, matrix.ScaleY, matrix.TransX, matrix.TransY));
            // Paint(Graphic) catches faults and continues on Target, so the outer canvas must be
            // back by then.
            try
            {
                graphic.Paint(this);
            }
            finally
            {
                (Target, place) = (outerTarget, outerPlace);
            }
        });
    }
}
