using System.Numerics;
using System.Runtime.CompilerServices;

namespace Vesk.Content.People;

/// <summary>
/// Draws a posed figure in three tones with an outline, without a graphics card: for portraits, and on the server.
/// It draws at double size and shrinks the picture.
/// </summary>
sealed partial class FigurePainter
{
    const int Fineness = 2;
    const float OutlineWidth = 0.0042f;

    /// <summary>Outlines lie this far behind, so that there are none where two pieces touch.</summary>
    const float OutlineRetreat = 0.011f;

    const float ThinnestOutline = 0.75f;
    const float ThickestOutline = 3.2f;

    static readonly Vector3 outlineColor = new(0x10 / 255f, 0x21 / 255f, 0x1F / 255f);

    readonly int width;
    readonly int height;
    readonly float scale;
    readonly FigureView view;
    readonly Quaternion toViewer;
    readonly float[] depths;
    readonly int[] owners;
    readonly Vector2[] shares;
    readonly List<PaintedPiece> pieces = [];
    readonly Vector3 headCentre;

    FigurePainter(int width, int height, FigureView view, Vector3 headCentre)
    {
        (this.width, this.height, this.view) = (width * Fineness, height * Fineness, view);
        scale = this.height / view.Height;
        toViewer = view.ToViewer;
        this.headCentre = Vector3.Transform(headCentre - view.Centre, toViewer);
        depths = new float[this.width * this.height];
        owners = new int[depths.Length];
        shares = new Vector2[depths.Length];
        Array.Fill(depths, float.MinValue);
        Array.Fill(owners, -1);
    }

    /// <summary>Red, green, blue and alpha of each pixel, colours multiplied by alpha, the upper row first.</summary>
    public static byte[] Paint(PosedFigure figure, FigureView view, int width, int height)
    {
        var painter = new FigurePainter(width, height, view, figure.HeadCentre);
        foreach (var piece in figure.Pieces) painter.Add(piece);
        return painter.Shade();
    }

    /// <param name="First">Number of its first triangle among all that are painted.</param>
    sealed record PaintedPiece(PosedPiece Piece, Vector3[] Places, Vector3[] Normals, bool IsOutline, int First);

    void Add(PosedPiece posed)
    {
        var outline = Math.Clamp(OutlineWidth * scale, ThinnestOutline * Fineness, ThickestOutline * Fineness) / scale;
        var normals = new Vector3[posed.Normals.Length];
        var places = new Vector3[normals.Length];
        var pushed = new Vector3[normals.Length];
        for (var i = 0; i < places.Length; i++)
        {
            normals[i] = Vector3.Transform(posed.Normals[i], toViewer);
            places[i] = Vector3.Transform(posed.Positions[i] - view.Centre, toViewer);
            pushed[i] = places[i] + normals[i] * outline;
        }
        Draw(new(posed, places, normals, false, NextNumber));
        for (var i = 0; i < pushed.Length; i++) pushed[i].Z -= OutlineRetreat;
        Draw(new(posed, pushed, normals, true, NextNumber));
    }

    int NextNumber => pieces.Count == 0 ? 0 : pieces[^1].First + pieces[^1].Piece.Piece.Corners.Length / 3;

    void Draw(PaintedPiece painted)
    {
        pieces.Add(painted);
        var corners = painted.Piece.Piece.Corners;
        var screen = Array.ConvertAll(painted.Places, ToScreen);
        for (var i = 0; i < corners.Length; i += 3)
        {
            var (a, b, c) = (screen[corners[i]], screen[corners[i + 1]], screen[corners[i + 2]]);
            // Positive when it faces the viewer.
            var area = (b.X - a.X) * (c.Y - a.Y) - (c.X - a.X) * (b.Y - a.Y);
            if (painted.IsOutline ? area < 0 : area > 0) Fill(a, b, c, area, painted.First + i / 3);
        }
    }

    /// <summary>Pixels, and metres towards the viewer.</summary>
    Vector3 ToScreen(Vector3 p)
    {
        var size = scale * view.Distance / (view.Distance - p.Z);
        return new(width / 2f - p.X * size, height / 2f - p.Y * size, p.Z);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Fill(Vector3 a, Vector3 b, Vector3 c, float area, int number)
    {
        var left = Math.Max((int)MathF.Ceiling(MathF.Min(a.X, MathF.Min(b.X, c.X)) - 0.5f), 0);
        var right = Math.Min((int)MathF.Floor(MathF.Max(a.X, MathF.Max(b.X, c.X)) - 0.5f), width - 1);
        var top = Math.Max((int)MathF.Ceiling(MathF.Min(a.Y, MathF.Min(b.Y, c.Y)) - 0.5f), 0);
        var bottom = Math.Min((int)MathF.Floor(MathF.Max(a.Y, MathF.Max(b.Y, c.Y)) - 0.5f), height - 1);
        var inverse = 1 / area;
        for (var y = top; y <= bottom; y++)
            for (var x = left; x <= right; x++)
            {
                var (px, py) = (x + 0.5f, y + 0.5f);
                var shareB = ((px - a.X) * (c.Y - a.Y) - (c.X - a.X) * (py - a.Y)) * inverse;
                var shareC = ((b.X - a.X) * (py - a.Y) - (px - a.X) * (b.Y - a.Y)) * inverse;
                if (shareB < 0 || shareC < 0 || shareB + shareC > 1) continue;
                var depth = a.Z + (b.Z - a.Z) * shareB + (c.Z - a.Z) * shareC;
                var at = y * width + x;
                if (depth <= depths[at]) continue;
                (depths[at], owners[at], shares[at]) = (depth, number, new(shareB, shareC));
            }
    }
}
