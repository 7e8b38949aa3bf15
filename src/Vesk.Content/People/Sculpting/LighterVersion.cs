using System.Numerics;

namespace Vesk.Content.People;

/// <summary>
/// Recipes for figures that aren't looked at closely. Coarse surfaces that lie close together would poke through each other, so outer
/// pieces grow and those below them shrink.
/// </summary>
static class LighterVersion
{
    const float BareThigh = 0.615f;
    const float SoftestHair = 0.016f;

    /// <summary>Null for pieces that nobody would see.</summary>
    public static PieceRecipe? Of(PieceRecipe piece, Detail detail) => detail switch
    {
        Detail.Full => piece,
        Detail.Middle => Middle(piece),
        _ => Far(piece)
    };

    static PieceRecipe Middle(PieceRecipe piece) => piece with
    {
        Cell = piece.Cell * 1.25f,
        Triangles = (int)(piece.Triangles * (piece.Material == "Face" ? 0.34f : piece.IsScalp ? 0.62f : piece.IsHair || piece.IsHand ? 0.30f : piece.Material == "_Pants" ? 0.50f : 0.28f)),
        HasHems = !piece.IsHair,
        Neighbours = piece.IsBareLimb ? [] : piece.Neighbours,
        Growth = piece.IsScalp ? 0.0035f : piece.IsHair ? 0.0015f : piece.IsBareLimb ? -0.003f : 0
    };

    /// <summary>Without collars, soles and hair bands.</summary>
    static PieceRecipe? Far(PieceRecipe piece)
    {
        if (piece.Chart?.StartsWith("swatch", StringComparison.Ordinal) == true || piece.IsHair && piece.Color != null) return null;
        return piece with
        {
            Cell = piece.Cell * 1.9f,
            Triangles = (int)(piece.Triangles * (piece.Material == "Face" ? 0.1225f : piece.IsScalp ? 0.30f : piece.IsHair ? 0.105f : piece.IsHand ? 0.08f : 0.115f)),
            // Ears poke through the hair: with so few corners, a gap round them would be ragged.
            Dense = piece.IsScalp && piece.Shell == null ? [] : piece.Dense,
            HasHems = false,
            // With so few corners, the shade at a limb's ends would cover all of it.
            Neighbours = piece.Material == "Face" ? piece.Neighbours : [],
            Growth = piece.IsScalp ? 0.010f : piece.IsHair ? 0.002f : piece.IsBareLimb ? -0.005f : 0,
            Shape = piece.IsHair ? Soften(piece.Shape) : piece.IsBareLimb && piece.Bones.Contains("UpLeg") ? CutThigh(piece.Shape) : piece.Shape
        };
    }

    static Blend Soften(Blend hair) => new([.. hair.Steps.Select(step => step with { Softness = MathF.Max(step.Softness, SoftestHair) })]);

    static Blend CutThigh(Blend leg) =>
        new([.. leg.Steps, new(new PlaneSolid(new(0, BareThigh, 0), Vector3.UnitY), JoinMode.Keep, 0.004f, false, true, false)]);
}
