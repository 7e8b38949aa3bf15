/*
 * Gives EffectAssets the molds for effects on the map: one burst that ends by itself, and zones,
 * boosts, flags and stones whose particles loop until stopped. Pure particle effects go through
 * Layer.InWorld; those with a mesh put together their own Actor and hang looping glints on it as a
 * child. The stones share one lazily cut mesh, and each stone mold keeps its own four materials.
 */
using System.Numerics;
using Kiln;
using Vesk.Content.People;
using Vesk.Content.Scenery;

namespace Vesk.Content.Effects;

/// <summary>Effects around the stadiums on the map. They are about one unit in size; callers scale them to fit.</summary>
static class MapEffects
{
    static readonly Color[] prism = [Palette.Turf400, Palette.Rival400, Palette.Flare300, Palette.Gold400];

    static readonly Lazy<Mesh> stone = new(CutStone);

    /// <summary>
    /// The keys must differ from those of the other effect classes too, because EffectAssets
    /// gathers them in one dictionary, which throws on a duplicate.
    /// </summary>
    public static IEnumerable<KeyValuePair<string, Mold>> All() =>
    [
        new("Eff_SetStadium", Layer.InWorld(
            Mix.Thrown(Sprites.Paper, 30, 1.2f, 0.11f, Mix.WinColors, 1.4f).ForSeconds(1.5f),
            Mix.Swelling(Sprites.Hexagon, Palette.Turf400, 1.6f, 0.7f),
            Mix.Swelling(Sprites.Rays, Palette.Chalk0, 1.7f, 0.8f) with { Spin = 25 },
            Mix.Dust(10, 1, 0.3f, [Palette.Chalk0], 0.9f))),
        // White, to be tinted like the stadium's powers.
        new("Eff_HexagonZone", Zone([Color.White])),
        new("Eff_HexagonZone_Rainbow", Zone(prism)),
        new("Eff_CheckinBoost_Bronze", Boost(Color.Hex("E09A5B"))),
        new("Eff_CheckinBoost_Silver", Boost(Color.Hex("DCE8EE"))),
        new("Eff_CheckinBoost_Gold", Boost(Palette.Gold400)),
        // Dark ones would look like rubble.
        new("Eff_CheckinBoost_Black", Boost(Palette.Turf300)),
        new("Eff_CheckinBoost_Rainbow", Boost(prism)),
        new("Eff_CheckinBoost_Universe", Layer.InWorld(
            Triangles(10, prism),
            Mix.Swelling(Sprites.ThinRing, Palette.Chalk0, 2.2f, 1.8f).Endless(1.8f) with { Colors = prism },
            Mix.Glints(8, new(1.8f, 0.9f, 1.8f), 0.22f, [Palette.Chalk0]).Endless())),
        new("PositionFlag", new(Flag)),
        new("EliteStone_White", Stone(Palette.Chalk100)),
        new("EliteStone_Bronze", Stone(Color.Hex("C9824A"))),
        new("EliteStone_Silver", Stone(Color.Hex("B9CAD4"))),
        new("EliteStone_Gold", Stone(Palette.Gold400)),
        new("EliteStone_Rainbow", Stone(prism))
    ];

    /// <summary>The edge of a forecourt glows, and glints rise over it.</summary>
    static Mold Zone(Color[] colors) => new(() =>
    {
        var zone = new Actor("HexagonZone");
        // A renderer has one tint, so several colours give white with zero alpha here and only the
        // glints carry them.
        zone.Add(HexagonZone.Build()).Tint = colors.Length > 1 ? Color.White.WithAlpha(0) : colors[0];
        return zone.With(new Layer(Mix.Rising(Sprites.Glint, 5, new(2, 0.1f, 2), 0.6f, 0.12f, colors, 1.2f).Endless()).Put(new("Glints")));
    });

    static Mold Boost(params Color[] colors) => Layer.InWorld(Triangles(6, colors));

    /// <summary>Triangles that rise around a stadium where check-ins are worth more.</summary>
    static ParticleEffect Triangles(float rate, Color[] colors) => Mix.Rising(Sprites.Triangle, rate, new(1.9f, 0.1f, 1.9f), 1.1f, 0.28f, colors, 2).Endless();

    /// <summary>A plate for a picture that its owner sets as the texture.</summary>
    static Actor Flag()
    {
        var flag = new Actor("PositionFlag");
        // The material is made here, not shared as with the stones, so a texture set on it stays
        // with this flag.
        flag.Add(new MeshRenderer(Meshes.Quad, new Material(Shaders.Transparent, "Flag")));
        return flag.With(new Layer(Mix.Glints(1.2f, new(0.8f, 0.8f, 0), 0.3f, [Color.White]).Endless(), new(0, 0, -0.05f)).Put(new("Glints")));
    }

    static Mold Stone(params Color[] colors)
    {
        // One material for each part that CutStone numbers, 0 to 3. A single colour fills all four
        // (i % 1 is 0), while prism gives each part its own; an empty list would divide by zero on
        // first use.
        var materials = new Lazy<Material[]>(() => [.. Enumerable.Range(0, 4).Select(i => Surface(colors[i % colors.Length]))]);
        return new(() =>
        {
            var actor = new Actor("EliteStone");
            actor.Add(new MeshRenderer(stone.Value, materials.Value));
            return actor.With(new Layer(Mix.Glints(2.5f, new(0.9f, 1, 0.9f), 0.28f, [Color.White]).Endless()).Put(new("Glints")));
        });
    }

    static Material Surface(Color color)
    {
        var (shadow, deep) = ToonLight.Tones(ToonKind.Cloth);
        var material = new Material(Shaders.Toon, "Stone") { Color = color };
        material.Set("_Shadow", shadow);
        material.Set("_Deep", deep);
        return material;
    }

    /// <summary>An eight-sided stone with a point at each end; every fourth side belongs to the same part.</summary>
    static Mesh CutStone()
    {
        const int sides = 8;
        var builder = new MeshBuilder();
        for (var i = 0; i < sides; i++)
        {
            // Sides 0 and 4, opposite each other, are both part 0. A part number above 3 would
            // have no material in Stone.
            builder.Part = i % 4;
            var (a, b) = (At(i, 0.36f, 0.18f), At(i + 1, 0.36f, 0.18f));
            // These three corners share the height 0.38, so the top is a flat facet; the stone
            // tapers to a point only at -0.5.
            Face(At(i, 0.2f, 0.38f), At(i + 1, 0.2f, 0.38f), new(0, 0.38f, 0));
            Face(a, b, At(i + 1, 0.2f, 0.38f));
            Face(a, At(i + 1, 0.2f, 0.38f), At(i, 0.2f, 0.38f));
            Face(b, a, new(0, -0.5f, 0));
        }
        return builder.Build("Stone");

        static Vector3 At(int side, float radius, float height)
        {
            // Side 0 points along +z and side 2 along +x. Side 8 is a full turn, so the last side
            // meets the first.
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
            return new(sin * radius, height, cos * radius);
        }

        void Face(Vector3 a, Vector3 b, Vector3 c)
        {
            // The side faces outwards, whatever the order of its corners.
            var normal = Vector3.Normalize(Vector3.Cross(b - a, c - a));
            // The sum of the corners points from the origin to the middle of the face, which is
            // outwards only while the stone is convex around the origin. Swapping two corners
            // reverses the winding, so the normal is negated with it.
            if (Vector3.Dot(normal, a + b + c) < 0) (b, c, normal) = (c, b, -normal);
            // Each face adds its own corners with its own normal, which keeps the edges hard.
            builder.Triangle(builder.Corner(a, normal), builder.Corner(b, normal), builder.Corner(c, normal));
        }
    }
}
