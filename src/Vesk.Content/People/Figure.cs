using System.Numerics;
using Kiln;

namespace Vesk.Content.People;

/// <summary>A footballer whose parts are made and whose clothes and face are painted.</summary>
sealed class Figure
{
    Figure(FootballerLook look, List<FigurePart> parts)
    {
        (Look, Parts) = (look, parts);
        Build = Anatomy.Installed.Builds[look.Build];
    }

    public FootballerLook Look { get; }
    public Build Build { get; }
    public List<FigurePart> Parts { get; }

    /// <summary>Takes up to half a second for somebody new, so call it on a worker.</summary>
    /// <param name="face">Paints the face in one expression or in all.</param>
    /// <param name="far">With a tenth of the triangles.</param>
    public static Figure Make(FootballerLook look, Func<FaceLook, Pixels> face, bool closedHands = false, bool far = false)
    {
        var (clothes, kits, painter) = (look.Clothes, KitBook.Installed, KitPainter.Installed);
        Func<FigurePart>[] makers =
        [
            () => Part("Face", look.Face, new Dictionary<string, Pixels> { ["Face"] = face(look.FaceLook) }),
            () => Part("Tops", clothes.Tops, Paint("_Tops", painter.Paint(kits.Shirt(clothes.TopsTexture)!, clothes.Print))),
            () => Part("Pants", clothes.Pants, Paint("_Pants", painter.Paint(kits.Shorts(clothes.PantsTexture)!, clothes.Print))),
            () => Part("Socks", clothes.Socks, Paint("_Socks", painter.Paint(kits.Socks(clothes.SocksTexture)!))),
            () => Part("Shoes", clothes.Shoes, Paint("_Shoes", painter.Paint(kits.Shoes(clothes.ShoesTexture)!))),
            () => Part("Hands", clothes.Hands + (closedHands ? "_hold" : ""), Paint("_Glove", painter.Paint(kits.Gloves(clothes.GloveTexture)!))),
            () => Part("Hair", look.Hair, []),
            () => Part("Beard", look.Beard, [])
        ];
        var parts = new FigurePart[makers.Length];
        Parallel.For(0, makers.Length, i => parts[i] = makers[i]());
        return new(look, [.. parts.Where(part => part.Pieces.Length > 0)]);

        static Dictionary<string, Pixels> Paint(string slot, Pixels texture) => new() { [slot] = texture };

        FigurePart Part(string slot, string? name, Dictionary<string, Pixels> textures)
        {
            var pieces = name == null ? [] : PartStore.Installed.Get(name, slot == "Beard" ? look.Face : null, far);
            return new(slot, pieces, [.. pieces.Select(piece => Material(look, piece, textures.GetValueOrDefault(piece.Material)))]);
        }
    }

    static ToonMaterial Material(FootballerLook look, Piece piece, Pixels? texture) => piece.Material switch
    {
        "Face" => new(ToonKind.Face, look.Skin, texture),
        "_Skin" => new(ToonKind.Skin, look.Skin),
        "Hair" when piece.Color is { } color => new(ToonKind.Cloth, color),
        "Hair" when piece.SkinShare > 0 => new(ToonKind.Stubble, FaceColors.Stubble(look.HairColor, look.Skin, piece.SkinShare)),
        "Hair" => new(ToonKind.Hair, look.HairColor),
        _ => new(ToonKind.Cloth, Color.White, texture)
    };

    public PosedFigure Take(Posture posture)
    {
        var bones = posture.Skin(Build);
        var pieces = Parts.SelectMany(part => part.Pieces.Select((piece, i) => new PosedPiece(piece, part.Materials[i], bones)));
        return new([.. pieces], Vector3.Transform(Figures.HeadCentre, bones[Anatomy.Installed["Head"]]));
    }
}

/// <summary>What one of the figure's renderers shows: "Face", "Tops" and so on.</summary>
sealed record FigurePart(string Slot, Piece[] Pieces, ToonMaterial[] Materials);
