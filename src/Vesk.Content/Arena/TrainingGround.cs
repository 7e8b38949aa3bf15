/*
 * Builds the training page as three meshes: a flat ladder, the solid equipment and soft shadows
 * under cones and dummies. Parts places them through the page's Ground points, given as right and
 * forward, and the helpers add shapes to the builder they receive. The builder's Color holds until
 * it is set again, so each solid shape sets its own first. ArenaView also uses Disc, for the
 * shadows at people's feet.
 */
using System.Numerics;
using Kiln;

namespace Vesk.Content.Arena;

/// <summary>The equipment on the training page: a ladder, cones, poles and a wall of dummies.</summary>
static class TrainingGround
{
    /// <summary>
    /// Read for the cones and again for their shadows, so a moved cone takes its shadow along.
    /// </summary>
    static readonly (float Right, float Forward)[] cones = [(-2.45f, 7.6f), (-2.75f, 11.6f), (1.95f, 9.4f), (2.35f, 11.2f), (2.9f, 14)];

    public static IEnumerable<ArenaPart> Parts(ArenaLook look)
    {
        var page = ArenaPage.Training;
        var solid = new Material(Shaders.Lit) { Color = look.Tint };
        yield return ArenaPart.Of("Ladder", new(Shaders.Unlit) { Color = look.Stage.Color("chalk"), Cull = Cull.Nothing }, builder => Ladder(builder, page));
        yield return ArenaPart.Of("Things", solid, builder =>
        {
            foreach (var (right, forward) in cones) Cone(builder, page.Ground(right, forward));
            // The shadows repeat this formula, so change both loops together. It gives -1.35,
            // -0.61, 0.13 and 0.87.
            for (var i = 0; i < 4; i++) Dummy(builder, page.Ground(-1.35f + i * 0.74f, 17));
            for (var i = 0; i < 7; i++) Pole(builder, page.Ground(2.35f + i * 0.22f, 12 + i * 1.3f));
        });
        yield return ArenaPart.Of("Shadows", new(ArenaShaders.Oval) { Color = Color.Hex("10211F").WithAlpha(0.34f), Queue = 2480 }, builder =>
        {
            foreach (var (right, forward) in cones) Disc(builder, page.Ground(right, forward), 0.5f);
            for (var i = 0; i < 4; i++) Disc(builder, page.Ground(-1.35f + i * 0.74f, 17), 0.7f);
        });
    }

    /// <summary>Adds a flat square for shaders that paint a soft disc.</summary>
    public static void Disc(MeshBuilder builder, Vector3 at, float radius)
    {
        // The lift keeps the square from flickering against the ground, and stays below the
        // ladder's 0.015.
        var corner = at + new Vector3(-radius, 0.012f, -radius);
        builder.Quad(corner, corner + new Vector3(0, 0, 2 * radius), corner + new Vector3(2 * radius, 0, 2 * radius), corner + new Vector3(2 * radius, 0, 0));
    }

    static void Ladder(MeshBuilder builder, ArenaPage page)
    {
        const int steps = 9;
        const float half = 0.3f, width = 0.035f;
        var (from, to) = (page.Ground(-1.75f, 10.9f), page.Ground(0.35f, 7.1f));
        var along = (to - from) / steps;
        // Swapping X and Z and turning one sign gives a direction at right angles to the ladder on
        // the ground.
        var aside = Vector3.Normalize(new Vector3(along.Z, 0, -along.X));
        foreach (var side in (ReadOnlySpan<float>)[-half, half]) Strip(from + aside * side, to + aside * side);
        // Nine steps need ten rungs, so the last index is included.
        for (var i = 0; i <= steps; i++) Strip(from + along * i - aside * half, from + along * i + aside * half);

        void Strip(Vector3 a, Vector3 b)
        {
            var way = Vector3.Normalize(b - a);
            // The width counts to each side, so a strip is 0.07 wide. Its ends must differ, or
            // there is no direction to normalize.
            var across = new Vector3(way.Z, 0, -way.X) * width;
            var up = new Vector3(0, 0.015f, 0);
            builder.Quad(a - across + up, b - across + up, b + across + up, a + across + up);
        }
    }

    static void Cone(MeshBuilder builder, Vector3 at)
    {
        builder.Color = Color.Hex("F2703A");
        // The pieces meet at heights 0.04, 0.18 and 0.29 with matching radii, up to 0.44. The
        // white middle is added last to save a change of colour.
        builder.Box(at + new Vector3(0, 0.02f, 0), new(0.38f, 0.04f, 0.38f));
        builder.Cylinder(at + new Vector3(0, 0.04f, 0), 0.14f, 0.1f, 0.14f, 12);
        builder.Cylinder(at + new Vector3(0, 0.29f, 0), 0.065f, 0.03f, 0.15f, 12);
        builder.Color = Color.White;
        builder.Cylinder(at + new Vector3(0, 0.18f, 0), 0.1f, 0.065f, 0.11f, 12);
    }

    static void Dummy(MeshBuilder builder, Vector3 at)
    {
        builder.Color = Color.Hex("0C3A32");
        builder.Cylinder(at, 0.3f, 0.26f, 0.06f, 12);
        builder.Color = Color.Hex("12A96C");
        builder.Cylinder(at + new Vector3(0, 0.1f, 0), 0.17f, 0.27f, 1.28f, 12);
        // The head tops out at 1.62 + 0.19 = 1.81.
        builder.Ball(at + new Vector3(0, 1.62f, 0), 0.19f, 12);
    }

    static void Pole(MeshBuilder builder, Vector3 at)
    {
        for (var part = 0; part < 4; part++)
        {
            builder.Color = part % 2 == 0 ? Color.White : Color.Hex("12A96C");
            // Four parts of 0.41 make 1.64, white at the foot and green at the top.
            builder.Cylinder(at + new Vector3(0, part * 0.41f, 0), 0.03f, 0.03f, 0.41f, 8);
        }
    }
}
