using System.Numerics;

namespace Kiln;

/// <summary>Graphics with a material of their own.</summary>
sealed partial class UiPainter
{
    /// <summary>The materials that were painted with, and how they were.</summary>
    public List<(Material Material, long Version)> Materials { get; } = [];

    void PaintShaded(Graphic graphic, Material material)
    {
        var (outerTarget, outerPlace) = (Target, place);
        Materials.Add((material, material.Version));
        IsUnsettled |= material.Shader.MovesByItself;
        CanvasShading.Paint(Target, material, AreaOf(graphic.Rect), canvas =>
        {
            var matrix = canvas.TotalMatrix;
            (Target, place) = (canvas, new Matrix3x2(matrix.ScaleX, 0, 0, matrix.ScaleY, matrix.TransX, matrix.TransY));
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
