using System.Buffers;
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

    /// <summary>Outlines lie this far behind their piece, so that there are none where two pieces touch.</summary>
    const float OutlineRetreat = 0.011f;

    /// <summary>How many pixels neighbouring triangles overlap by, so that rounding leaves no holes.</summary>
    const float Overlap = 0.002f;

    const float ThinnestOutline = 0.75f;
    const float ThickestOutline = 3.2f;

    static readonly Vector3 outlineColor = new(0x10 / 255f, 0x21 / 255f, 0x1F / 255f);

    readonly int width;
    readonly int height;
    readonly float scale;
    readonly FigureView view;
    readonly Quaternion toViewer;
    readonly ArrayPool<float> depthPool = Scratch<float>.Pool;
    readonly ArrayPool<int> ownerPool = Scratch<int>.Pool;
    readonly ArrayPool<Vector2> sharePool = Scratch<Vector2>.Pool;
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
        var size = this.width * this.height;
        (depths, owners, shares) = (depthPool.Rent(size), ownerPool.Rent(size), sharePool.Rent(size));
        depths.AsSpan(0, size).Fill(float.MinValue);
        owners.AsSpan(0, size).Fill(-1);
    }

    /// <summary>Red, green, blue and alpha of each pixel, colours multiplied by alpha, the upper row first.</summary>
    public static byte[] Paint(PosedFigure figure, FigureView view, int width, int height)
    {
        var painter = new FigurePainter(width, height, view, figure.HeadCentre);
        foreach (var piece in figure.Pieces) painter.Add(piece);
        var bytes = painter.Shade();
        painter.depthPool.Return(painter.depths);
        painter.ownerPool.Return(painter.owners);
        painter.sharePool.Return(painter.shares);
        return bytes;
    }

    /// <param name="First">Number of its first triangle among all that are painted.</param>
    sealed record PaintedPiece(PosedPiece Piece, Vector3[] Places, Vector3[] Normals, bool IsOutline, int First)
    {
        readonly int end = First + Piece.Piece.Corners.Length / 3;

        public bool Has(int triangle) => triangle >= First && triangle < end;
    }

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

    /// <summary>Narrows a row to those x at which a linear function isn't below 0.</summary>
    static void Narrow(float atZero, float slope, ref float from, ref float to)
    {
        if (slope > 0) from = MathF.Max(from, -atZero / slope - Overlap);
        else if (slope < 0) to = MathF.Min(to, -atZero / slope + Overlap);
        else if (atZero < 0) to = -1;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Fill(Vector3 a, Vector3 b, Vector3 c, float area, int number)
    {
        var left = Math.Max((int)MathF.Ceiling(MathF.Min(a.X, MathF.Min(b.X, c.X)) - 0.5f), 0);
        var right = Math.Min((int)MathF.Floor(MathF.Max(a.X, MathF.Max(b.X, c.X)) - 0.5f), width - 1);
        var top = Math.Max((int)MathF.Ceiling(MathF.Min(a.Y, MathF.Min(b.Y, c.Y)) - 0.5f), 0);
        var bottom = Math.Min((int)MathF.Floor(MathF.Max(a.Y, MathF.Max(b.Y, c.Y)) - 0.5f), height - 1);
        if (left > right) return;
        var inverse = 1 / area;
        // How the shares of b and c change from one pixel to the next, and from row to row.
        var across = new Vector2(c.Y - a.Y, a.Y - b.Y) * inverse;
        var down = new Vector2(a.X - c.X, b.X - a.X) * inverse;
        var slope = new Vector2(b.Z - a.Z, c.Z - a.Z);
        for (var y = top; y <= bottom; y++)
        {
            var start = across * (0.5f - a.X) + down * (y + 0.5f - a.Y);
            var (from, to) = ((float)left, (float)right);
            Narrow(start.X, across.X, ref from, ref to);
            Narrow(start.Y, across.Y, ref from, ref to);
            Narrow(1 - start.X - start.Y, -across.X - across.Y, ref from, ref to);
            for (var x = (int)MathF.Ceiling(from); x <= to; x++)
            {
                var share = start + across * x;
                var depth = a.Z + Vector2.Dot(slope, share);
                var at = y * width + x;
                if (depth <= depths[at]) continue;
                (depths[at], owners[at], shares[at]) = (depth, number, share);
            }
        }
    }
}
