/*
 * Turns the owners and shares that Fill left for each fine pixel into the bytes of the finished
 * picture. Shade splits the rows into bands that run in parallel; they only read the shared
 * arrays, and each writes its own rows of the result. Within a band, Look rebuilds the surface
 * under a row of pixels, Softness compares neighbours, Paint or Outline picks the colour, and
 * Write averages blocks of fine pixels. Every piece must have been added before this starts, and
 * the pooled arrays may go back only once it has ended.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Vesk.Content.People;

partial class FigurePainter
{
    /// <summary>How many rows of the picture are painted as one task.</summary>
    const int BandHeight = 32;

    byte[] Shade()
    {
        var bytes = new byte[width * height / (Fineness * Fineness) * 4];
        var rows = height / Fineness;
        // Rounds up so that a short last band isn't lost: 70 rows make (70 + 31) / 32 = 3 bands,
        // the last from 64 to 70.
        Parallel.For(0, (rows + BandHeight - 1) / BandHeight, band => Shade(bytes, band * BandHeight, Math.Min((band + 1) * BandHeight, rows)));
        return bytes;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Shade(byte[] bytes, int from, int to)
    {
        var sums = new Vector4[width / Fineness];
        var (row, below) = (new Spot[width], new Spot[width]);
        Look(from * Fineness * width, row);
        for (var y = from * Fineness; y < to * Fineness; y++)
        {
            // Softness needs the row below, even where that belongs to the next band. The last row
            // of the picture has none; after the swap, below still holds the row above, which is
            // compared instead.
            if (y + 1 < height) Look((y + 1) * width, below);
            for (var x = 0; x < width; x++)
            {
                if (row[x].Piece is not { } piece) continue;
                var color = piece.IsOutline ? Outline(row[x].Base) : Paint(row[x], Softness(row, below, x));
                // Empty pixels add nothing, not even to W, so the colours come out multiplied by
                // alpha. Clamping each sample keeps the mean within a byte.
                sums[x / Fineness] += new Vector4(Vector3.Clamp(color, Vector3.Zero, Vector3.One), 1);
            }
            (row, below) = (below, row);
            if (y % Fineness == Fineness - 1) Write(sums, bytes.AsSpan(y / Fineness * sums.Length * 4));
        }
    }

    static void Write(Vector4[] sums, Span<byte> row)
    {
        for (var x = 0; x < sums.Length; x++)
        {
            // Two white pixels of four give 2 * 63.75 + 0.5 = 128 for colour and alpha alike; the
            // 0.5 makes the cast round.
            var mean = sums[x] * (255f / (Fineness * Fineness)) + new Vector4(0.5f);
            (row[x * 4], row[x * 4 + 1], row[x * 4 + 2], row[x * 4 + 3]) = ((byte)mean.X, (byte)mean.Y, (byte)mean.Z, (byte)mean.W);
        }
        // The same sums serve the next row of the picture, which must start from 0.
        Array.Clear(sums);
    }

    void Look(int first, Span<Spot> row)
    {
        PaintedPiece? piece = null;
        for (var x = 0; x < width; x++)
        {
            var owner = owners[first + x];
            // Only Piece is reset; the other fields keep what an earlier row left, so check Piece
            // before reading them.
            if (owner < 0) row[x].Piece = null;
            else row[x] = Look(first + x, piece = piece?.Has(owner) == true ? piece : PieceOf(owner));
        }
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
        // Finds the last piece whose First isn't above the number; Draw appends them in rising
        // order. Firsts of 0, 10 and 20 with number 12 lead to the one at 10. The middle is
        // rounded up because with low 0 and high 1 it would otherwise stay at 0 and the loop would
        // never end.
        var (low, high) = (0, pieces.Count - 1);
        while (low < high)
        {
            var middle = (low + high + 1) / 2;
            if (pieces[middle].First <= number) low = middle;
            else high = middle - 1;
        }
        return pieces[low];
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    Spot Look(int at, PaintedPiece painted)
    {
        var piece = painted.Piece.Piece;
        var first = (owners[at] - painted.First) * 3;
        var (a, b, c) = (piece.Corners[first], piece.Corners[first + 1], piece.Corners[first + 2]);
        // Fill stores only the shares of b and c; all three add up to 1.
        var (sb, sc) = (shares[at].X, shares[at].Y);
        var sa = 1 - sb - sc;
        var material = painted.Piece.Material;
        var spot = new Spot { Piece = painted, Base = new(material.Color.R, material.Color.G, material.Color.B), Openness = piece.Openness[a] * sa + piece.Openness[b] * sb + piece.Openness[c] * sc };
        var fold = 0f;
        if (painted.Piece.Texture is { } texture)
        {
            var color = texture.At(piece.Uvs[a] * sa + piece.Uvs[b] * sb + piece.Uvs[c] * sc);
            spot.Base = new(color.X, color.Y, color.Z);
            // An alpha of 0.5 is flat; 0 and 1 shift the light by -1 and +1.
            if (material.Kind == ToonKind.Cloth) fold = 2 * (color.W - 0.5f);
        }
        if (painted.IsOutline) return spot;

        spot.Normal = Vector3.Normalize(painted.Normals[a] * sa + painted.Normals[b] * sb + painted.Normals[c] * sc);
        spot.Place = painted.Places[a] * sa + painted.Places[b] * sb + painted.Places[c] * sc;
        spot.Light = Vector3.Dot(spot.Normal, ToonLight.Direction) + fold - 0.7f * (1 - spot.Openness);
        // Comes last, since FaceLight reads the Normal, Place and Openness set above.
        if (material.Kind is ToonKind.Face or ToonKind.Stubble) spot.Light += FaceLight(spot);
        return spot;
    }

    /// <summary>Faces stay bright: if somebody looks down, light from the ground falls on what we see of the face.</summary>
    float FaceLight(in Spot spot) => 0.06f * Soft.Step(0.55f, 0.85f, spot.Openness)
        + ToonLight.Direction.Y * MathF.Max(-spot.Normal.Y, 0) * Soft.Step(0.35f, 0.75f, Vector3.Dot(spot.Normal, ToViewer(spot)));

    Vector3 ToViewer(in Spot spot) => Vector3.Normalize(new Vector3(0, 0, view.Distance) - spot.Place);

    /// <summary>Edges between tones are as soft as a pixel.</summary>
    static float Softness(Spot[] row, Spot[] below, int x)
    {
        ref var spot = ref row[x];
        var change = 0f;
        if (x + 1 < row.Length && row[x + 1].Piece == spot.Piece) change += MathF.Abs(row[x + 1].Light - spot.Light);
        if (below[x].Piece == spot.Piece) change += MathF.Abs(below[x].Light - spot.Light);
        // Light of 0.10 here, 0.12 to the right and 0.09 below gives 0.03 * 0.7 + 0.012 = 0.033.
        // The constant keeps the edge from shrinking to no width where the light is even.
        return change * 0.7f + 0.012f;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    Vector3 Paint(in Spot spot, float soft)
    {
        var kind = spot.Piece!.Piece.Material.Kind;
        var lit = Soft.Step(ToonLight.ShadowEdge - soft, ToonLight.ShadowEdge + soft, spot.Light);
        var shadow = Soft.Step(ToonLight.DeepEdge - soft, ToonLight.DeepEdge + soft, spot.Light);
        var color = ToonLight.Shade(kind, spot.Base, lit, shadow);
        var (n, l, v) = (spot.Normal, ToonLight.Direction, ToViewer(spot));
        if (kind == ToonKind.Hair)
        {
            // A ring of light around the head, broken up by the locks.
            var q = Vector3.Normalize(spot.Place - headCentre);
            var side = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, q));
            var facing = Vector3.Dot(Vector3.Normalize(q with { Y = 0 }), Vector3.Normalize(new(l.X + 1.2f * v.X, 0, l.Z + 1.2f * v.Z)));
            // On a smooth ball n equals q, so both corrections vanish and this is q.Y. Normals
            // that lean away from q move the ring up or down.
            var height = q.Y + 0.20f * Vector3.Dot(n, side) - 0.10f * (1 - Vector3.Dot(n, q));
            var half = 0.052f * Soft.Step(0.30f, 0.95f, facing);
            var shine = 1 - Soft.Step(half - 0.006f, half + 0.006f, MathF.Abs(height - 0.66f));
            color += (new Vector3(0.50f, 0.56f, 0.68f) * 0.20f + spot.Base * 0.32f) * lit * shine;
        }
        if (view.Rim is { } light)
        {
            // Creases aren't edges.
            var from = kind == ToonKind.Cloth ? 0.66f : 0.50f;
            // Since x points to the viewer's left, this light catches edges on the right.
            var edge = Soft.Step(from, from + 0.08f, 1 - Vector3.Dot(n, v)) * Soft.Step(0.5f, 0.8f, spot.Openness)
                * Soft.Step(0.15f, 0.40f, Vector3.Dot(n, Vector3.Normalize(new(-0.9f, 0.25f, -0.1f))));
            color = Vector3.Lerp(color, new(light.R, light.G, light.B), 0.85f * edge);
        }
        // A thin light on upper edges.
        var rim = Soft.Step(0.62f, 0.72f, 1 - Vector3.Dot(n, v)) * Soft.Step(0.1f, 0.6f, Vector3.Dot(n, Vector3.Normalize(new(-0.3f * l.X, 0.6f, -0.2f))));
        // The sum may exceed 1; the caller clamps it.
        return color + rim * spot.Openness * (new Vector3(0.05f) + 0.16f * spot.Base);
    }

    static Vector3 Outline(Vector3 color) => 0.65f * outlineColor + 0.35f * 0.3f * color * color;
}
