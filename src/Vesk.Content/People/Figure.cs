using System.Numerics;

namespace Vesk.Content.People;

/// <summary>A footballer for pictures that are made without a graphics card.</summary>
sealed class Figure
{
    readonly List<(Piece Piece, ToonMaterial Material, Pixels? Texture)> pieces = [];
    readonly Build build;

    Figure(FootballerLook look, Expression expression, int faceSize, float gaze, bool closedHands, Detail detail)
    {
        build = Anatomy.Installed.Builds[look.Build];
        var (clothes, kits, painter) = (look.Clothes, KitBook.Installed, KitPainter.Installed);
        // What he wears, and how it is painted.
        (string? Part, Func<Pixels> Paint)[] parts =
        [
            (look.Face, () => FacePainter.Installed.Paint(look.FaceLook with { Gaze = gaze }, expression, faceSize)),
            (clothes.Tops, () => painter.Paint(kits.Shirt(clothes.TopsTexture)!, clothes.Print)),
            (clothes.Pants, () => painter.Paint(kits.Shorts(clothes.PantsTexture)!, clothes.Print)),
            (clothes.Socks, () => painter.Paint(kits.Socks(clothes.SocksTexture)!)),
            (clothes.Shoes, () => painter.Paint(kits.Shoes(clothes.ShoesTexture)!)),
            (clothes.Hands + (closedHands ? "_hold" : ""), () => painter.Paint(kits.Gloves(clothes.GloveTexture)!)),
            (look.Hair, null!),
            (look.Beard, null!)
        ];
        var made = new (Piece[] Pieces, Pixels? Texture)[parts.Length];
        Parallel.For(0, parts.Length, i =>
        {
            if (parts[i].Part is not { } part) return;
            var pieces = PartStore.Installed.Get(part, part == look.Beard ? look.Face : null, detail);
            made[i] = (pieces, pieces.Any(piece => piece.IsTextured) ? parts[i].Paint() : null);
        });
        foreach (var (parted, texture) in made)
            foreach (var piece in parted ?? [])
                pieces.Add((piece, ToonMaterial.Of(piece, look), piece.IsTextured ? texture : null));
    }

    /// <summary>Takes up to half a second for somebody new, so call it on a worker.</summary>
    /// <param name="faceSize">Pixels from edge to edge of the face's texture.</param>
    /// <param name="gaze">Millimetres by which the eyes look to the viewer's right.</param>
    public static Figure Make(FootballerLook look, Expression expression, int faceSize, float gaze = 0, bool closedHands = false, Detail detail = Detail.Full) =>
        new(look, expression, faceSize, gaze, closedHands, detail);

    public PosedFigure Take(SolvedPose solved)
    {
        var bones = solved.Skin(build);
        return new([.. pieces.Select(part => new PosedPiece(part.Piece, part.Material, part.Texture, bones))], Vector3.Transform(Figures.HeadCentre, bones[Anatomy.Installed["Head"]]));
    }
}
