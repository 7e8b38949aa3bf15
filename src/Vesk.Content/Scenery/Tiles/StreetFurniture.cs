/*
 * Builds two flat meshes for one tile: painted marks and patches of lamplight. Build walks the
 * streets and then the pitches, and hands each outline to AddLine or AddLamps. These add quads at
 * height 0 that face up, with texture coordinates measured from the middle of the line or lamp. A
 * piece goes in only if the tile holds its middle.
 */
using System.Numerics;
using Kiln;
using Vesk.Town;

namespace Vesk.Content.Scenery;

/// <summary>What lies flat on streets and pitches: lane dashes, rails, chalk; and the light of lamps.</summary>
static class StreetFurniture
{
    /// <summary>
    /// In metres. DashReach goes to the shader with each line; LampRadius is half the side of a
    /// lamp's quad.
    /// </summary>
    const float DashReach = 420, LampRadius = 9;

    public static (Mesh? Marks, Mesh? Lamps) Build(TownTile tile)
    {
        MeshBuilder marks = new(), lamps = new();
        foreach (var street in tile.Streets)
        {
            if (street.Kind is StreetKind.Primary or StreetKind.Secondary) AddLine(marks, tile, street.Line, 0.22f, 9, Color.White);
            if (street.Kind == StreetKind.Rail)
            {
                // The wide bed goes in before the narrower dashed line. Both lie at height 0, so
                // only their order in the mesh tells them apart.
                AddLine(marks, tile, street.Line, 1.9f, 0, Color.Hex("C9BFAE"));
                AddLine(marks, tile, street.Line, 1.25f, 1.8f, Color.Hex("8D9AA3"));
            }
            if (street.Kind is not (StreetKind.Rail or StreetKind.Path)) AddLamps(lamps, tile, street);
        }
        foreach (var pitch in tile.Grounds.Where(ground => ground.Kind == GroundKind.Pitch && tile.Holds(ground.Rings[0][0]))) AddPitch(marks, tile, pitch.Rings[0]);
        return (Finish(marks, "Marks"), Finish(lamps, "Lamps"));
    }

    /// <summary>
    /// A tile with nothing to draw gives null instead of an empty mesh, so callers must expect
    /// either one to be missing.
    /// </summary>
    static Mesh? Finish(MeshBuilder builder, string name) => builder.CornerCount > 0 ? builder.Build(name) : null;

    static void AddPitch(MeshBuilder marks, TownTile tile, Vector2[] ring)
    {
        // The first corner is repeated at the end, because AddLine doesn't close a ring by itself.
        AddLine(marks, tile, [.. ring, ring[0]], 0.3f, 0, Color.White);
        if (ring.Length != 4) return;
        // The halfway line joins the middles of the two longer sides. If side 1-2 is the longer,
        // it runs from between corners 1 and 2 to between corners 3 and 0, hence the remainder by
        // 4.
        var longer = Vector2.Distance(ring[0], ring[1]) > Vector2.Distance(ring[1], ring[2]) ? 0 : 1;
        AddLine(marks, tile, [(ring[longer] + ring[longer + 1]) / 2, (ring[(longer + 2) % 4] + ring[(longer + 3) % 4]) / 2], 0.3f, 0, Color.White);
    }

    static void AddLine(MeshBuilder builder, TownTile tile, Vector2[] line, float half, float dash, Color color)
    {
        builder.Color = color;
        builder.Extra = new(half, dash, DashReach, 0);
        // The quad is half a metre wider on each side than the line. The texture coordinate across
        // runs over that rim too, while Extra holds the true half width.
        float along = 0, side = half + 0.5f;
        for (var i = 0; i + 1 < line.Length; i++)
        {
            var (a, b) = (line[i], line[i + 1]);
            var length = Vector2.Distance(a, b);
            if (length < 0.01f) continue;
            if (tile.Holds((a + b) / 2))
            {
                var aside = new Vector2(a.Y - b.Y, b.X - a.X) / length * side;
                var first = Corner(a - aside, -side, along);
                Corner(a + aside, side, along);
                Corner(b + aside, side, along + length);
                Corner(b - aside, -side, along + length);
                builder.Triangle(first, first + 1, first + 2);
                builder.Triangle(first, first + 2, first + 3);
            }
            // Counts pieces outside the tile as well, so the dashes keep their rhythm where the
            // line comes back in.
            along += length;
        }

        int Corner(Vector2 at, float across, float way) => builder.Corner(new(at.X, 0, at.Y), Vector3.UnitY, new(across, way));
    }

    static void AddLamps(MeshBuilder builder, TownTile tile, Street street)
    {
        var step = street.Kind is StreetKind.Primary or StreetKind.Secondary ? 26f : 38;
        // Metres from the start of the current piece to the next lamp. What is left over carries
        // across corners: with a step of 26 and pieces of 30, lamps stand at 13 on the first piece
        // and at 9 on the second.
        var (left, isRight) = (step / 2, false);
        for (var i = 0; i + 1 < street.Line.Length; i++)
        {
            var way = street.Line[i + 1] - street.Line[i];
            var length = way.Length();
            if (length < 0.01f) continue;
            for (; left < length; left += step, isRight = !isRight)
            {
                var at = street.Line[i] + way / length * left + new Vector2(way.Y, -way.X) / length * (street.Kind.Width() / 2 * (isRight ? 1 : -1));
                if (tile.Holds(at)) AddLamp(builder, at);
            }
            left -= length;
        }
    }

    static void AddLamp(MeshBuilder builder, Vector2 at)
    {
        var first = Corner(-1, -1);
        Corner(-1, 1);
        Corner(1, 1);
        Corner(1, -1);
        builder.Triangle(first, first + 1, first + 2);
        builder.Triangle(first, first + 2, first + 3);

        int Corner(int x, int y) => builder.Corner(new(at.X + x * LampRadius, 0, at.Y + y * LampRadius), Vector3.UnitY, new(x, y));
    }
}
