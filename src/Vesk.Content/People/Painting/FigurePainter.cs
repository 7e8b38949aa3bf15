using System.Numerics;

namespace Vesk.Content.People;

/// <summary>
/// Draws a posed figure in three tones with an outline, without a graphics card: for portraits, and on the server.
/// It draws at double size and shrinks the picture.
/// </summary>
sealed class FigurePainter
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
        for (var i = 0; i < corners.Length; i += 3)
        {
            var (a, b, c) = (ToScreen(painted.Places[corners[i]]), ToScreen(painted.Places[corners[i + 1]]), ToScreen(painted.Places[corners[i + 2]]));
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

    byte[] Shade()
    {
        var bytes = new byte[owners.Length / (Fineness * Fineness) * 4];
        var sums = new Vector4[width / Fineness];
        var (row, below) = (new Spot[width], new Spot[width]);
        Look(0, row);
        for (var y = 0; y < height; y++)
        {
            if (y + 1 < height) Look((y + 1) * width, below);
            for (var x = 0; x < width; x++)
            {
                if (row[x].Piece is not { } piece) continue;
                var color = piece.IsOutline ? Outline(row[x].Base) : Paint(row[x], Softness(row, below, x));
                sums[x / Fineness] += new Vector4(Vector3.Clamp(color, Vector3.Zero, Vector3.One), 1);
            }
            (row, below) = (below, row);
            if (y % Fineness == Fineness - 1) Write(sums, bytes.AsSpan(y / Fineness * sums.Length * 4));
        }
        return bytes;
    }

    static void Write(Vector4[] sums, Span<byte> row)
    {
        for (var x = 0; x < sums.Length; x++)
        {
            var mean = sums[x] * (255f / (Fineness * Fineness)) + new Vector4(0.5f);
            (row[x * 4], row[x * 4 + 1], row[x * 4 + 2], row[x * 4 + 3]) = ((byte)mean.X, (byte)mean.Y, (byte)mean.Z, (byte)mean.W);
        }
        Array.Clear(sums);
    }

    void Look(int first, Span<Spot> row)
    {
        for (var x = 0; x < width; x++)
            if (owners[first + x] >= 0) row[x] = Look(first + x);
            else row[x].Piece = null;
    }

    struct Spot
    {
        public PaintedPiece? Piece;
        public Vector3 Base;
        public Vector3 Normal;
        public Vector3 Place;
        public float Openness;
        public float Light;
    }

    PaintedPiece PieceOf(int number)
    {
        var (low, high) = (0, pieces.Count - 1);
        while (low < high)
        {
            var middle = (low + high + 1) / 2;
            if (pieces[middle].First <= number) low = middle;
            else high = middle - 1;
        }
        return pieces[low];
    }

    Spot Look(int at)
    {
        var painted = PieceOf(owners[at]);
        var piece = painted.Piece.Piece;
        var first = (owners[at] - painted.First) * 3;
        var (a, b, c) = (piece.Corners[first], piece.Corners[first + 1], piece.Corners[first + 2]);
        var (sb, sc) = (shares[at].X, shares[at].Y);
        var sa = 1 - sb - sc;
        var material = painted.Piece.Material;
        var spot = new Spot { Piece = painted, Base = new(material.Color.R, material.Color.G, material.Color.B), Openness = piece.Openness[a] * sa + piece.Openness[b] * sb + piece.Openness[c] * sc };
        var fold = 0f;
        if (material.Texture is { } texture)
        {
            var color = texture.At(painted.Piece.Place(piece.Uvs[a] * sa + piece.Uvs[b] * sb + piece.Uvs[c] * sc));
            spot.Base = new(color.X, color.Y, color.Z);
            if (material.Kind == ToonKind.Cloth) fold = 2 * (color.W - 0.5f);
        }
        if (painted.IsOutline) return spot;

        spot.Normal = Vector3.Normalize(painted.Normals[a] * sa + painted.Normals[b] * sb + painted.Normals[c] * sc);
        spot.Place = painted.Places[a] * sa + painted.Places[b] * sb + painted.Places[c] * sc;
        spot.Light = Vector3.Dot(spot.Normal, ToonLight.Direction) + fold - 0.7f * (1 - spot.Openness);
        if (material.Kind is ToonKind.Face or ToonKind.Stubble) spot.Light += 0.24f * Smooth(0.55f, 0.85f, spot.Openness);
        return spot;
    }

    /// <summary>Edges between tones are as soft as a pixel.</summary>
    static float Softness(Spot[] row, Spot[] below, int x)
    {
        ref var spot = ref row[x];
        var change = 0f;
        if (x + 1 < row.Length && row[x + 1].Piece == spot.Piece) change += MathF.Abs(row[x + 1].Light - spot.Light);
        if (below[x].Piece == spot.Piece) change += MathF.Abs(below[x].Light - spot.Light);
        return change * 0.7f + 0.012f;
    }

    Vector3 Paint(in Spot spot, float soft)
    {
        var kind = spot.Piece!.Piece.Material.Kind;
        var lit = Smooth(ToonLight.ShadowEdge - soft, ToonLight.ShadowEdge + soft, spot.Light);
        var shadow = Smooth(ToonLight.DeepEdge - soft, ToonLight.DeepEdge + soft, spot.Light);
        var color = ToonLight.Shade(kind, spot.Base, lit, shadow);
        var (n, l, v) = (spot.Normal, ToonLight.Direction, Vector3.Normalize(new Vector3(0, 0, view.Distance) - spot.Place));
        if (kind == ToonKind.Hair)
        {
            // A ring of light round the head, torn by the locks.
            var q = Vector3.Normalize(spot.Place - headCentre);
            var side = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, q));
            var facing = Vector3.Dot(Vector3.Normalize(q with { Y = 0 }), Vector3.Normalize(new(l.X + 1.2f * v.X, 0, l.Z + 1.2f * v.Z)));
            var height = q.Y + 0.20f * Vector3.Dot(n, side) - 0.10f * (1 - Vector3.Dot(n, q));
            var half = 0.052f * Smooth(0.30f, 0.95f, facing);
            var shine = 1 - Smooth(half - 0.006f, half + 0.006f, MathF.Abs(height - 0.66f));
            color += (new Vector3(0.50f, 0.56f, 0.68f) * 0.20f + spot.Base * 0.32f) * lit * shine;
        }
        // A thin light on upper edges.
        var rim = Smooth(0.62f, 0.72f, 1 - Vector3.Dot(n, v)) * Smooth(0.1f, 0.6f, Vector3.Dot(n, Vector3.Normalize(new(-0.3f * l.X, 0.6f, -0.2f))));
        return color + rim * spot.Openness * (new Vector3(0.05f) + 0.16f * spot.Base);
    }

    static Vector3 Outline(Vector3 color) => 0.65f * outlineColor + 0.35f * 0.3f * color * color;

    static float Smooth(float from, float to, float value)
    {
        var t = Math.Clamp((value - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }
}
