using System.Numerics;

namespace Vesk.Content.People;

/// <summary>
/// Recipes for figures that are seen from far away, as on the map: a tenth of the triangles. Coarse surfaces that lie close
/// together would poke through each other, so what covers grows and what is covered shrinks.
/// </summary>
static class FarVersion
{
    const float BareThigh = 0.615f;
    const float SoftestHair = 0.016f;

    /// <summary>Null for what nobody would see: collars, soles, hair bands.</summary>
    public static PieceRecipe? Of(PieceRecipe piece)
    {
        var (isHair, isScalp) = (piece.Material == "Hair", piece.Material == "Hair" && piece.Openings.Length > 0);
        if (piece.Chart?.StartsWith("swatch", StringComparison.Ordinal) == true || isHair && piece.Color != null) return null;
        var isHand = piece.Bones.Contains("Hand") && piece.Bones.Contains("ForeArm") && !piece.Bones.Contains("Arm");
        var isBareLimb = piece.Material == "_Skin" && !isHand;
        var share = piece.Material == "Face" ? 0.13f : isScalp ? 0.30f : isHair ? 0.105f : isHand ? 0.08f : 0.115f;
        return piece with
        {
            Cell = piece.Cell * 1.9f,
            Triangles = (int)(piece.Triangles * share),
            HasHems = false,
            // With so few corners, the shade at a limb's ends would cover all of it.
            Neighbours = piece.Material == "Face" ? piece.Neighbours : [],
            Growth = isScalp ? 0.007f : isHair ? 0.002f : isBareLimb ? -0.005f : 0,
            Shape = isHair ? Soften(piece.Shape) : isBareLimb && piece.Bones.Contains("UpLeg") ? CutThigh(piece.Shape) : piece.Shape
        };
    }

    static Blend Soften(Blend hair) => new([.. hair.Steps.Select(step => step with { Softness = MathF.Max(step.Softness, SoftestHair) })]);

    static Blend CutThigh(Blend leg) =>
        new([.. leg.Steps, new(new PlaneSolid(new(0, BareThigh, 0), Vector3.UnitY), Joint.Keep, 0.004f, false, true, false)]);
}
