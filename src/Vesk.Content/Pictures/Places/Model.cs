using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Vesk.Content;

/// <summary>Flat faces in three tones, painted from the farthest to the nearest.</summary>
sealed class Model
{
    static readonly Vector3 light = Vector3.Normalize(new(-0.5f, 0.78f, -0.38f));

    readonly List<Face> faces = [];

    /// <summary>Lower layers are painted first, whatever their depth: give anything flat on the ground a higher one than what it covers.</summary>
    public int Layer { get; set; }

    public Color Shade { get; init; } = Color.Hex("9AA6C8");
    public Color Deep { get; init; } = Color.Hex("8792B6");

    /// <param name="corners">Any way round; the normal says which side shows.</param>
    public void Add(Color color, Vector3 normal, params ReadOnlySpan<Vector3> corners)
    {
        var middle = Vector3.Zero;
        foreach (var corner in corners) middle += corner;
        faces.Add(new(corners.ToArray(), middle / corners.Length, normal, color, Layer, IsPlain: false));
    }

    /// <summary>Shows from both sides and keeps its colour: lamps, lines, flags.</summary>
    public void AddPlain(Color color, params ReadOnlySpan<Vector3> corners)
    {
        var middle = Vector3.Zero;
        foreach (var corner in corners) middle += corner;
        faces.Add(new(corners.ToArray(), middle / corners.Length, default, color, Layer, IsPlain: true));
    }

    public void Box(Color color, Vector3 low, Vector3 high)
    {
        Vector3 At(int x, int y, int z) => new(x == 0 ? low.X : high.X, y == 0 ? low.Y : high.Y, z == 0 ? low.Z : high.Z);
        Add(color, Vector3.UnitY, At(0, 1, 0), At(1, 1, 0), At(1, 1, 1), At(0, 1, 1));
        Add(color, -Vector3.UnitX, At(0, 0, 0), At(0, 1, 0), At(0, 1, 1), At(0, 0, 1));
        Add(color, Vector3.UnitX, At(1, 0, 0), At(1, 1, 0), At(1, 1, 1), At(1, 0, 1));
        Add(color, -Vector3.UnitZ, At(0, 0, 0), At(1, 0, 0), At(1, 1, 0), At(0, 1, 0));
        Add(color, Vector3.UnitZ, At(0, 0, 1), At(1, 0, 1), At(1, 1, 1), At(0, 1, 1));
    }

    /// <summary>Paints the part of the view that is within an area.</summary>
    /// <param name="edge">Width of a dark line around all of it.</param>
    public SKImage ToImage(View view, SKRectI area, int edge = 0)
    {
        var raster = new FlatRaster(area.Width, area.Height);
        var corner = new SKPoint(area.Left, area.Top);
        var visible = faces.Where(face => face.IsPlain || view.Faces(face.Middle, face.Normal))
            .OrderBy(face => face.Layer).ThenByDescending(face => view.DepthOf(face.Middle));
        foreach (var face in visible)
        {
            var color = face.IsPlain ? face.Color : face.Color * ToneOf(face.Normal);
            var first = view.Project(face.Corners[0]) - corner;
            for (var i = 1; i + 1 < face.Corners.Length; i++) raster.Fill(first, view.Project(face.Corners[i]) - corner, view.Project(face.Corners[i + 1]) - corner, color);
        }
        return raster.ToImage(edge);
    }

    Color ToneOf(Vector3 normal) => Vector3.Dot(normal, light) switch
    {
        > 0.08f => Color.White,
        > -0.42f => Shade,
        _ => Deep
    };

    sealed record Face(Vector3[] Corners, Vector3 Middle, Vector3 Normal, Color Color, int Layer, bool IsPlain);
}
