/*
 * Builds the backdrop beyond the stands. Parts yields two skylines all round the stadium, then
 * stars at night and clouds, which hang only on the +z side; Blimp is a separate call. The queue
 * numbers layer them from back to front after the sky: far skyline, near skyline, stars, clouds,
 * blimp. The outlines and stars come from dice with fixed seeds, so an extra or missing roll
 * changes everything rolled after it.
 */
using System.Numerics;
using Kiln;

namespace Vesk.Content.Arena;

/// <summary>What can be seen above low stands: the area's skyline, clouds, stars at night, and a blimp.</summary>
static class ArenaSurroundings
{
    const float Distance = 150;

    public static IEnumerable<ArenaPart> Parts(ArenaLook look)
    {
        var near = look.Light("skyline");
        // Larger, a little further away and more than half faded into the horizon, which makes it
        // look distant. Its own seed keeps it from repeating the near outline.
        yield return Skyline("FarSkyline", Distance + 4, 1.35f, Color.Lerp(near, look.Horizon, 0.55f), 5, 2505);
        yield return Skyline("NearSkyline", Distance, 1, near, 9, 2506);
        // The shader's usual queue, 2600, would draw the stars after the clouds and add their
        // light on top of them.
        if (look.Stage.Time == TimeOfDay.Night) yield return ArenaPart.Of("Stars", new(ArenaShaders.Halo) { Queue = 2510 }, Stars);
        yield return ArenaPart.Of("Clouds", new(ArenaShaders.Cloud) { Color = look.Stage.Color("cloud").WithAlpha(ArenaCloud(look)) }, Clouds);

        ArenaPart Skyline(string name, float radius, float size, Color color, int seed, int queue) =>
            ArenaPart.Of(name, new(Shaders.Unlit) { Color = color, Cull = Cull.Nothing, Queue = queue }, builder => Outline(builder, look.Area, radius, size, new SeededDice(seed)));
    }

    static float ArenaCloud(ArenaLook look) => look.Stage.Time switch { TimeOfDay.Day => 0.85f, TimeOfDay.Evening => 0.55f, _ => 0.35f };

    /// <summary>Convex pieces side by side all round: hills, roofs, trees, towers.</summary>
    static void Outline(MeshBuilder builder, string area, float radius, float size, SeededDice dice)
    {
        for (var turn = 0f; turn < 360;)
        {
            // Widths are in degrees of the circle, heights in metres. A roll of 0.4 at size 1
            // gives a width of 5, and the next piece starts 4 degrees on, so pieces of full width
            // overlap by a fifth. NorthAmerica narrows them to 3.5 and leaves gaps between its
            // towers.
            var width = (3 + 5 * dice.Next()) * size;
            var middle = turn + width / 2;
            var height = (9 + 11 * dice.Next()) * size;
            switch (area)
            {
                case "Europe":
                    Piece(middle, width, (-0.5f, 0), (-0.5f, 0.5f), (0, 0.8f), (0.5f, 0.5f), (0.5f, 0));
                    if (dice.Next() < 0.2f) Piece(middle, 1.3f, (-0.5f, 0), (-0.5f, 1.1f), (0, 1.75f), (0.5f, 1.1f), (0.5f, 0));
                    break;
                case "NorthAmerica":
                    Piece(middle, width * 0.7f, (-0.5f, 0), (-0.5f, 1.3f), (0.5f, 1.3f), (0.5f, 0));
                    if (dice.Next() < 0.4f) Piece(middle, width * 0.4f, (-0.5f, 0), (-0.5f, 1.6f), (0.5f, 1.6f), (0.5f, 0));
                    break;
                case "SouthAmerica":
                    Piece(middle, width * 2.2f, (-0.5f, 0), (-0.2f, 0.9f), (0, 1.3f), (0.16f, 1.1f), (0.5f, 0));
                    break;
                case "Africa":
                    Piece(middle, width * 1.4f, (-0.5f, 0), (-0.4f, 0.2f), (0.4f, 0.24f), (0.5f, 0));
                    if (dice.Next() < 0.45f)
                    {
                        Piece(middle, 0.5f, (-0.5f, 0), (-0.5f, 0.55f), (0.5f, 0.55f), (0.5f, 0));
                        // The crown begins at 0.5 of the height, below the trunk's end at 0.55, so
                        // the two join.
                        Piece(middle, width * 0.9f, (-0.5f, 0.5f), (-0.35f, 0.68f), (0.35f, 0.7f), (0.5f, 0.5f));
                    }
                    break;
                default:
                    Piece(middle, width * 1.9f, (-0.5f, 0), (-0.12f, 0.8f), (0.02f, 1), (0.15f, 0.8f), (0.5f, 0));
                    // Four floors, each narrower than the last but wider at its foot than the top
                    // below it: the first ends 1.92 degrees wide, the second starts at 2.7. The
                    // roll happens for Asia only, since && stops before it elsewhere.
                    if (area == "Asia" && dice.Next() < 0.16f)
                        for (var floor = 0; floor < 4; floor++)
                            Piece(middle, 3.2f - floor * 0.5f, (-0.5f, floor * 0.3f), (-0.3f, floor * 0.3f + 0.3f), (0.3f, floor * 0.3f + 0.3f), (0.5f, floor * 0.3f));
                    break;
            }
            turn += width * 0.8f;

            // X is a share of the width on either side of the middle, Y a share of the height. The
            // corners must go round a convex shape, because they are filled as a fan from the
            // first: five corners give 0-1-2, 0-2-3 and 0-3-4.
            void Piece(float at, float wide, params ReadOnlySpan<(float X, float Y)> corners)
            {
                var first = builder.CornerCount;
                foreach (var (x, y) in corners)
                {
                    var (sin, cos) = MathF.SinCos(float.DegreesToRadians(at + x * wide));
                    builder.Corner(new(sin * radius, y * height, cos * radius), Vector3.UnitZ);
                }
                for (var i = 1; i + 1 < corners.Length; i++) builder.Triangle(first, first + i, first + i + 1);
            }
        }
    }

    /// <summary>None of them is behind the chosen player's head.</summary>
    static void Clouds(MeshBuilder builder)
    {
        foreach (var (x, y, width) in (ReadOnlySpan<(float, float, float)>)[(-36, 46, 42), (31, 66, 46), (-92, 60, 50), (88, 42, 40), (-150, 44, 46), (150, 62, 52)])
        {
            // The cloud shader draws in a space 2.4 wide and 1 high, so any other proportion would
            // squash its circles.
            var (half, height) = (width / 2, width / 2.4f);
            builder.Quad(new(x - half, y, 185), new(x - half, y + height, 185), new(x + half, y + height, 185), new(x + half, y, 185));
        }
    }

    static void Stars(MeshBuilder builder)
    {
        var dice = new SeededDice(3);
        for (var i = 0; i < 130; i++)
        {
            builder.Color = Color.White.WithAlpha(0.35f + 0.6f * dice.Next());
            var (at, size) = (new Vector3((dice.Next() - 0.5f) * 420, 34 + 110 * dice.Next(), 190), 0.5f + 0.8f * dice.Next());
            builder.Quad(at + new Vector3(-size, -size, 0), at + new Vector3(-size, size, 0), at + new Vector3(size, size, 0), at + new Vector3(size, -size, 0));
        }
    }

    public static ArenaPart Blimp(ArenaLook look) => ArenaPart.Of("Blimp", new(Shaders.Unlit) { Color = look.Tint, Cull = Cull.Nothing, Queue = 2530 }, builder =>
    {
        const int steps = 14, sides = 14;
        // Gathered apart, so that the hull's triangles can be added after the gondola and fins.
        var hull = new MeshBuilder();
        var first = 0;
        for (var ring = 0; ring <= steps; ring++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * ring / steps);
            // At the last ring the sine of a rounded pi comes out just below zero, and a
            // fractional power of a negative number is NaN; Max closes the tail to a point
            // instead.
            var radius = 2.7f * MathF.Pow(MathF.Max(0, sin), 0.85f);
            for (var side = 0; side <= sides; side++)
            {
                var (up, deep) = MathF.SinCos(MathF.Tau * side / sides);
                // The first match wins, so the grey belly takes what both ranges share. With 14
                // sides only the corners at half height get the green, which blends into its
                // neighbours.
                hull.Color = up < -0.35f ? Color.Hex("C4D2D8") : MathF.Abs(up) < 0.36f ? Palette.Turf500 : Color.White;
                hull.Corner(new(-9 * cos, up * radius, deep * radius), Vector3.UnitY);
            }
        }
        for (var ring = 0; ring < steps; ring++)
            for (var side = 0; side < sides; side++)
            {
                // Each ring has 15 corners, the last repeating the first to close it. Ring 1, side
                // 2 starts at 17 and gives 17, 18, 33 and 17, 33, 32.
                first = ring * (sides + 1) + side;
                hull.Triangle(first, first + 1, first + sides + 2);
                hull.Triangle(first, first + sides + 2, first + sides + 1);
            }
        // The gondola and the fins, painted before the hull that covers their inner ends.
        builder.Color = Palette.Ink800;
        builder.Box(new(0.6f, -3.1f, 0), new(3.6f, 1.1f, 1));
        foreach (var up in (ReadOnlySpan<int>)[-1, 1])
        {
            var at = builder.CornerCount;
            builder.Corner(new(-5.4f, up * 0.6f, 0.4f), Vector3.UnitZ);
            builder.Corner(new(-9.6f, up * 3.4f, 0.4f), Vector3.UnitZ);
            builder.Corner(new(-8, up * 0.2f, 0.4f), Vector3.UnitZ);
            builder.Triangle(at, at + 1, at + 2);
        }
        builder.Color = Color.White;
        builder.Add(hull.Build("Hull"), Matrix4x4.Identity);
    }, ArenaLook.Point("blimp", "at"));
}
