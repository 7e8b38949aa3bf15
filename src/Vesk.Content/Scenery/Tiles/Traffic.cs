/*
 * Builds one mesh with all vehicles of a tile, each modelled around the origin and not at its
 * place on the street. Build picks streets by dice seeded with the tile's number, and Send cuts
 * each line into pieces with one vehicle apiece. The route travels in the corners: Extra holds the
 * start and the bend, the texture coordinate the end, and the colour's alpha the timing and kind.
 * All draws come from one sequence, so an added or removed draw changes the traffic after it.
 */
using System.Numerics;
using Kiln;
using Vesk.Town;

namespace Vesk.Content.Scenery;

/// <summary>The vehicles in the town. The corner shader moves them ("traffic.glsl"), so they cost the processor nothing.</summary>
static class Traffic
{
    /// <summary>
    /// Length of line for each vehicle, before rounding to whole pieces.
    /// </summary>
    const float MetresPerCar = 95, MetresPerBoat = 160, MetresPerTrain = 130;

    /// <summary>How far boats keep away from the promenade, in metres.</summary>
    const float BoatsFromPromenade = 24;

    /// <summary>
    /// Added to the code in a vehicle's alpha. Cars and buses use 0. The steps of 4 leave room for
    /// the two flags worth 1 and 2.
    /// </summary>
    const int Boat = 4, Train = 8;

    /// <summary>
    /// One colour is listed twice, so it comes up twice as often.
    /// </summary>
    static readonly Color[] paints = [Color.Hex("3D86D6"), Color.Hex("E2574C"), Color.Hex("F7FAF8"), Color.Hex("46536B"), Color.Hex("F2B93B"), Color.Hex("F7FAF8")];

    /// <param name="sites">Nothing drives through them.</param>
    public static Mesh? Build(TownTile tile, DistanceSheet sheet, Site[] sites)
    {
        var builder = new MeshBuilder();
        var dice = new SeededDice(tile.Id.X * 7927 ^ tile.Id.Y * 104723);
        dice.Next();
        foreach (var street in tile.Streets)
        {
            // Each street belongs to the tile of its middle, or its traffic would be there twice.
            if (street.Line.Length < 2 || !tile.Holds(street.Line[street.Line.Length / 2])) continue;
            switch (street.Kind)
            {
                // One line for each direction. The second is reversed before it is moved, so its
                // right is the other side of the street.
                case StreetKind.Primary or StreetKind.Secondary:
                    if (dice.Next() < 0.8f) Send(builder, sites, Beside(street.Line, 2.6f), MetresPerCar, 0, ref dice);
                    if (dice.Next() < 0.8f) Send(builder, sites, Beside([.. street.Line.Reverse()], 2.6f), MetresPerCar, 0, ref dice);
                    break;
                case StreetKind.Promenade when dice.Next() < 0.5f:
                    // Compares the distance to water 14 metres to either side of the street's
                    // middle. The boats go to the side with the smaller one.
                    var isRight = sheet.At(sheet.Water, Beside(street.Line, 14)[street.Line.Length / 2]) < sheet.At(sheet.Water, Beside(street.Line, -14)[street.Line.Length / 2]);
                    Send(builder, sites, Beside(street.Line, isRight ? BoatsFromPromenade : -BoatsFromPromenade), MetresPerBoat, Boat, ref dice);
                    break;
                case StreetKind.Rail when dice.Next() < 0.6f: Send(builder, sites, street.Line, MetresPerTrain, Train, ref dice); break;
            }
        }
        // Streets reach over the tile's edge.
        var (from, to) = (-tile.Size * 0.6f, tile.Size * 1.6f);
        // The corners lie around the origin until the shader moves them, so bounds taken from them
        // would not cover the streets. These are set by hand and must hold wherever a vehicle can
        // get to.
        return builder.CornerCount > 0 ? builder.Build("Traffic").WithBounds(new(new(from, 0, from), new(to, 8, to))) : null;
    }

    /// <summary>Equal pieces with the same start: a vehicle that ends one seems to go on along the next.</summary>
    static void Send(MeshBuilder builder, Site[] sites, Vector2[] line, float spacing, int kind, ref SeededDice dice)
    {
        var length = 0f;
        for (var i = 0; i + 1 < line.Length; i++) length += Vector2.Distance(line[i], line[i + 1]);
        // A line of 240 metres with a spacing of 95 gets 3 pieces of 80. One that rounds to none
        // still gets a vehicle if it is longer than 0.4 of the spacing, which is 38 metres for
        // cars.
        var pieces = (int)MathF.Round(length / spacing);
        if (pieces == 0 && length > spacing * 0.4f) pieces = 1;
        // Stays below 1, as the whole part of the code is needed for kind and flags.
        var start = dice.Next() * 0.98f;
        for (var i = 0; i < pieces; i++)
        {
            Vector2 from = At((float)i / pieces), middle = At((i + 0.5f) / pieces), to = At((i + 1f) / pieces);
            if (sites.Any(site => site.Covers(from) || site.Covers(middle) || site.Covers(to))) continue;
            // Control point of a quadratic curve that passes through the middle at its half. From
            // (0, 0) by (5, 2) to (10, 0) it is (5, 4).
            var bend = middle * 2 - (from + to) / 2;
            // The flags mark the first and the last piece of the line. A boat on a line of one
            // piece has 4 + 1 + 2 plus its start, so 7.3 for a start of 0.3.
            var code = start + kind + (i == 0 ? 1 : 0) + (i == pieces - 1 ? 2 : 0);
            builder.Extra = new(from, bend.X, bend.Y);
            AddVehicle(builder, kind, code, to, paints[(int)(dice.Next() * paints.Length)], dice.Next() < 0.14f);
        }

        Vector2 At(float share)
        {
            var left = share * length;
            for (var i = 0; i + 1 < line.Length; i++)
            {
                var step = Vector2.Distance(line[i], line[i + 1]);
                if (left <= step && step > 0) return Vector2.Lerp(line[i], line[i + 1], left / step);
                left -= step;
            }
            // Reached when rounding leaves a little more than the last step, or when the line has
            // no length.
            return line[^1];
        }
    }

    /// <summary>
    /// Vehicles are long in z and stand around x = 0. The chance of a bus only counts for kind 0,
    /// as boats and trains are matched first.
    /// </summary>
    static void AddVehicle(MeshBuilder builder, int kind, float code, Vector2 to, Color paint, bool isBus)
    {
        var (white, glass) = (Color.Hex("F7FAF8"), Color.Hex("5C7C96"));
        switch (kind)
        {
            case Boat:
                Box(white, new(0, 0.8f, 0), new(4.4f, 1.6f, 13));
                Box(paint, new(0, 2.2f, -1), new(3, 1.6f, 6));
                break;
            case Train:
                for (var wagon = -1; wagon <= 1; wagon++)
                {
                    Box(paint, new(0, 1.4f, wagon * 13.6f), new(3.8f, 2, 13));
                    Box(wagon == 0 ? white : glass, new(0, 3, wagon * 13.6f), new(3.7f, 1.2f, 12.7f));
                    Box(white, new(0, 3.9f, wagon * 13.6f), new(3.8f, 0.6f, 13));
                }
                break;
            case var _ when isBus:
                Box(paint, new(0, 2.2f, 0), new(3.4f, 3.6f, 12));
                break;
            default:
                Box(paint, new(0, 1.1f, 0), new(3.2f, 1.5f, 7.4f));
                Box(glass, new(0, 2.3f, -0.4f), new(2.7f, 1.1f, 3.9f));
                break;
        }

        void Box(Color color, Vector3 middle, Vector3 size)
        {
            // The alpha is no opacity here and goes up to almost 12, so the mesh must keep colours
            // above 1.
            builder.Color = color.WithAlpha(code);
            Vector3 x = new(size.X / 2, 0, 0), y = new(0, size.Y / 2, 0), z = new(0, 0, size.Z / 2);
            Side(x, y, -z);
            Side(-x, y, z);
            Side(z, y, x);
            Side(-z, y, -x);
            // The top is the last side; there is none below. For each side, right cross up has to
            // point inwards, or its triangles would face the wrong way.
            Side(x, z, y);

            void Side(Vector3 right, Vector3 up, Vector3 outwards)
            {
                var normal = Vector3.Normalize(outwards);
                var first = builder.Corner(middle + outwards - right - up, normal, to);
                builder.Corner(middle + outwards - right + up, normal, to);
                builder.Corner(middle + outwards + right + up, normal, to);
                builder.Corner(middle + outwards + right - up, normal, to);
                builder.Triangle(first, first + 1, first + 2);
                builder.Triangle(first, first + 2, first + 3);
            }
        }
    }

    /// <summary>Moves a line to its right by this many metres.</summary>
    static Vector2[] Beside(Vector2[] line, float metres)
    {
        var moved = new Vector2[line.Length];
        for (var i = 0; i < line.Length; i++)
        {
            // The direction from the point before to the point after, so that both pieces at a
            // corner share one moved point. At the ends it is that of the only piece. If it is
            // zero, the point stays where it is.
            var way = line[Math.Min(i + 1, line.Length - 1)] - line[Math.Max(i - 1, 0)];
            moved[i] = line[i] + new Vector2(way.Y, -way.X) / MathF.Max(0.01f, way.Length()) * metres;
        }
        return moved;
    }
}
