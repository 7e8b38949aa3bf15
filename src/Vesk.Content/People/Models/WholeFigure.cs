/*
 * Packs a footballer into one mesh and one square texture, both kept in weak stores. Join moves
 * the texture coordinates of each piece into its area of the sheet, and Paint fills the same areas
 * with pictures and plain colours. The two run independently, so they must agree on the table of
 * places and on the order of the untextured pieces.
 */
using System.Numerics;
using Kiln;

namespace Vesk.Content.People;

/// <summary>A small figure in one mesh with one texture, which takes a single draw call.</summary>
static class WholeFigure
{
    const int Size = 512;
    const int FaceSize = 128;

    /// <summary>Plain colours lie side by side as squares.</summary>
    const int Square = 16;
    /// <summary>
    /// Has to lie below the lowest picture, which ends at 256 + 128 = 384. The single row has room
    /// for 512 / 16 = 32 squares.
    /// </summary>
    const int SquaresTop = 400;

    /// <summary>Neutral: neither fold nor light.</summary>
    const byte NoFold = 128;

    /// <summary>
    /// Areas in pixels, keyed by the material name of a piece. They must not overlap, because Paint
    /// fills them in parallel.
    /// </summary>
    static readonly Dictionary<string, (int X, int Y, int Width, int Height)> places = new()
    {
        ["_Tops"] = (0, 0, 256, 256),
        ["Face"] = (256, 0, FaceSize, FaceSize),
        ["_Pants"] = (256, 128, 256, 128),
        ["_Shoes"] = (384, 0, 128, 64),
        ["_Glove"] = (384, 64, 64, 64),
        ["_Socks"] = (0, 256, 128, 128)
    };

    /// <summary>
    /// Parts compares by value, so looks that differ only in colours or prints share a mesh.
    /// </summary>
    static readonly WeakStore<Parts, Mesh> meshes = new(Join);
    static readonly WeakStore<FootballerLook, Texture> textures = new(Paint);

    /// <summary>The models that a figure is made of.</summary>
    sealed record Parts(string Face, string? Hair, string? Beard, string Tops, string Pants, string Socks, string Shoes, string Hands)
    {
        public static Parts Of(FootballerLook look) =>
            new(look.Face, look.Hair, look.Beard, look.Clothes.Tops, look.Clothes.Pants, look.Clothes.Socks, look.Clothes.Shoes, look.Clothes.Hands);

        public Piece[] Pieces()
        {
            string?[] names = [Face, Tops, Pants, Socks, Shoes, Hands, Hair, Beard];
            var made = new Piece[names.Length][];
            // Each result goes to the index of its name, so the order of pieces doesn't depend on
            // which thread ends first. Join and Paint both rely on that order.
            Parallel.For(0, names.Length, i => made[i] = names[i] is { } name ? PartStore.Installed.Get(name, name == Beard ? Face : null, Detail.Far) : []);
            return [.. made.SelectMany(pieces => pieces)];
        }
    }

    public static Mesh Mesh(FootballerLook look) => meshes.Get(Parts.Of(look));

    public static Material Material(FootballerLook look)
    {
        var material = new Material(Shaders.Toon, "Avatar") { Texture = textures.Get(look) };
        material.Enable("FOLDS");
        material.Enable("FIGURE");
        // Cloth and skin share this one material, so it carries the tones of both.
        var (cloth, skin) = (ToonLight.Tones(ToonKind.Cloth), ToonLight.Tones(ToonKind.Skin));
        material.Set("_Shadow", cloth.Shadow);
        material.Set("_Deep", cloth.Deep);
        material.Set("_SkinShadow", skin.Shadow);
        material.Set("_SkinDeep", skin.Deep);
        return material;
    }

    static Mesh Join(Parts parts)
    {
        var pieces = parts.Pieces();
        var areas = pieces.Select(piece => places.GetValueOrDefault(piece.Material)).ToArray();
        // Counts untextured pieces only. The third one gets (2 * 16 + 8, 400 + 8) = (40, 408) with
        // size 0, so all its corners land on that one pixel position.
        var squares = 0;
        for (var i = 0; i < pieces.Length; i++)
            // Corners use their square's middle.
            if (!pieces[i].IsTextured) areas[i] = (squares++ * Square + Square / 2, SquaresTop + Square / 2, 0, 0);
        // Corners on the very edge would pick up some of the neighbour's colour.
        return FigureMeshes.Make("Figure", pieces, (i, uv) => (new Vector2(areas[i].X, areas[i].Y) + Vector2.Clamp(uv, new(0.01f), new(0.99f)) * new Vector2(areas[i].Width, areas[i].Height)) / Size, isOne: true);
    }

    static Texture Paint(FootballerLook look)
    {
        var (clothes, kits, painter) = (look.Clothes, KitBook.Installed, KitPainter.Installed);
        var sheet = new byte[Size * Size * 4];
        Parallel.Invoke(
            () => Put("Face", FacePainter.Installed.Paint(look.FaceLook, Expression.Normal, FaceSize), isCloth: false),
            () => Put("_Tops", painter.Paint(kits.Shirt(clothes.TopsTexture)!, clothes.Print, 4)),
            () => Put("_Pants", painter.Paint(kits.Shorts(clothes.PantsTexture)!, clothes.Print, 4)),
            () => Put("_Socks", painter.Paint(kits.Socks(clothes.SocksTexture)!, 4)),
            () => Put("_Shoes", painter.Paint(kits.Shoes(clothes.ShoesTexture)!, 8)),
            () => Put("_Glove", painter.Paint(kits.Gloves(clothes.GloveTexture)!, 8)));

        // Walks the untextured pieces in the same order as Join, one square further each time, so
        // each colour ends up where the mesh looks for it.
        var left = 0;
        foreach (var piece in Parts.Of(look).Pieces().Where(piece => !piece.IsTextured))
        {
            Fill(left, ToonMaterial.Of(piece, look).Color);
            left += Square;
        }
        return new(Size, Size, sheet);

        void Fill(int left, Color color)
        {
            // The fourth byte holds the fold instead of opacity.
            byte[] pixel = [(byte)(color.R * 255), (byte)(color.G * 255), (byte)(color.B * 255), NoFold];
            for (var y = SquaresTop; y < SquaresTop + Square; y++)
                for (var x = left; x < left + Square; x++) pixel.CopyTo(sheet, (y * Size + x) * 4);
        }

        void Put(string material, Pixels pixels, bool isCloth = true)
        {
            // Rows are copied without scaling, so the picture must be exactly as wide as its area
            // and at least as high.
            var (left, top, width, height) = places[material];
            for (var y = 0; y < height; y++)
            {
                var row = sheet.AsSpan(((top + y) * Size + left) * 4, width * 4);
                pixels.Bytes.AsSpan(y * width * 4, width * 4).CopyTo(row);
                if (isCloth) continue;
                // Cloth brings its own folds in the fourth byte; for the face it is overwritten,
                // starting at offset 3 and going on pixel by pixel.
                for (var x = 3; x < row.Length; x += 4) row[x] = NoFold;
            }
        }
    }
}
