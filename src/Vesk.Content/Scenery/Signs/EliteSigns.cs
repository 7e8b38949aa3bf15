/*
 * Builds the two parts of an elite sign, a beam and a stone, as mesh renderers. Both meshes are
 * made once, on first use, and then shared, as are the materials; signs differ only in their tint,
 * which ColorOf picks. A caller turns a number of supporters into a tier with TierOf and passes
 * that to Beam and Stone.
 */
using System.Numerics;
using Kiln;

namespace Vesk.Content.Scenery;

/// <summary>The tiers of elite supporters in force, each shown as a column of light with a turning stone in it.</summary>
public enum EliteTier
{
    None,
    Normal,
    Bronze,
    Silver,
    Gold,
    Rainbow
}

public static class EliteSigns
{
    const float BeamWidth = 9, BeamHeight = 150;

    static readonly Material beam = new(SceneryShaders.Beam);
    static readonly Lazy<Mesh> column = new(static () =>
    {
        var builder = new MeshBuilder();
        foreach (var (x, y) in (ReadOnlySpan<(int, int)>)[(-1, 0), (-1, 1), (1, 1), (1, 0)])
        {
            // Each corner sits at the origin and carries its offset here for the shader to spread,
            // so the bounds need WithRoom: the positions alone would give a mesh without any size.
            builder.Extra = new(x * BeamWidth, y * BeamHeight, 0, 0);
            builder.Corner(Vector3.Zero, -Vector3.UnitZ, new(x, y));
        }
        builder.Triangle(0, 1, 2);
        builder.Triangle(0, 2, 3);
        return builder.Build("Beam").WithRoom(BeamWidth, BeamHeight);
    });

    static readonly Lazy<Mesh> stone = new(static () =>
    {
        var builder = new MeshBuilder { Color = Color.White, Extra = new(0.5f, 0, 0, 0) };
        for (var i = 0; i < 4; i++)
        {
            builder.Extra = new(i % 2 == 0 ? 0.9f : 0, 1, i / 4f, 0);
            var (a, b) = (On(i), On(i + 1));
            // The ring corners change places between the upper and the lower face; that keeps both
            // normals pointing outwards.
            Face(a, new(0, 9, 0), b);
            Face(b, new(0, -7, 0), a);
        }
        return builder.Build("Stone");

        static Vector3 On(int side) => new(MathF.Cos(side * MathF.PI / 2) * 4.4f, 1, MathF.Sin(side * MathF.PI / 2) * 4.4f);

        void Face(Vector3 a, Vector3 b, Vector3 c)
        {
            var normal = Vector3.Normalize(Vector3.Cross(b - a, c - a));
            builder.Triangle(builder.Corner(a, normal, StadiumSkin.Plain), builder.Corner(b, normal, StadiumSkin.Plain), builder.Corner(c, normal, StadiumSkin.Plain));
        }
    });

    /// <summary>
    /// Upper bounds are inclusive and the first match wins: 30 is still Normal, 31 is Bronze and 71
    /// is Rainbow.
    /// </summary>
    public static EliteTier TierOf(int supporters) => supporters switch
    {
        <= 0 => EliteTier.None,
        <= 30 => EliteTier.Normal,
        <= 40 => EliteTier.Bronze,
        <= 50 => EliteTier.Silver,
        <= 70 => EliteTier.Gold,
        _ => EliteTier.Rainbow
    };

    public static MeshRenderer Beam(EliteTier tier) => new(column.Value, beam) { Tint = ColorOf(tier) };

    public static MeshRenderer Stone(EliteTier tier) => new(stone.Value, StadiumModels.Material("Neutral")) { Tint = ColorOf(tier) };

    /// <summary>
    /// None shares the last colour with Normal, so it hides nothing; leaving the sign out is up to
    /// the caller.
    /// </summary>
    static Color ColorOf(EliteTier tier) => tier switch
    {
        EliteTier.Bronze => Color.Hex("D88A55"),
        EliteTier.Silver => Color.Hex("C4D6E0"),
        EliteTier.Gold => Color.Hex("FFC93C"),
        EliteTier.Rainbow => Color.Hex("B58CFF").WithAlpha(0.4f),
        _ => Color.Hex("DDF7EE")
    };
}
