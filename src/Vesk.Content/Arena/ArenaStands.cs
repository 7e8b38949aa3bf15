/*
 * Turns an ArenaLook into the meshes and materials of a stadium, yielded lazily part by part. Rows
 * is the backbone: it walks through the tiers and says where each row stands, and Top and Gaps
 * derive the upper edge and the spaces between tiers from it. Crowd, boards, walls, roof, masts
 * and lamps take their places from these three, so a change in Rows moves them together. Distances
 * called Out are counted outwards from the edge of the pitch, heights from the ground. The only
 * shared state is the two texture caches.
 */
using System.Collections.Concurrent;
using System.Numerics;
using Kiln;

namespace Vesk.Content.Arena;

/// <summary>Grass, boards, tiers, roof and masts of a stadium.</summary>
static class ArenaStands
{
    const float Seat = 0.62f, RowDepth = 0.8f, FirstRow = 1.4f, Low = 1f;

    /// <summary>
    /// Rise per row for each tier, so upper tiers are steeper: over a depth of 0.8 these are about
    /// 30, 36 and 42 degrees. Rows indexes it by tier, so a level with a fourth tier needs a fourth
    /// entry.
    /// </summary>
    static readonly float[] rises = [0.46f, 0.59f, 0.72f];
    /// <summary>
    /// Keyed by everything the pictures are drawn from, so stadiums of different areas share them.
    /// Concurrent, because parts are built on worker threads.
    /// </summary>
    static readonly ConcurrentDictionary<(TimeOfDay, float), Texture> crowds = new(), seats = new();

    /// <summary>The large ones come first.</summary>
    public static IEnumerable<ArenaPart> Parts(ArenaLook look)
    {
        var stage = look.Stage;
        yield return Grass(look);
        var (chalk, paint) = PitchModel.Chalk(stage);
        yield return new("Chalk", chalk, paint);
        var crowd = Crowd(look);
        yield return crowd;
        // Reuses the crowd's mesh with another material, so the empty seats lie exactly where the
        // people do.
        if (look.IsPlayedIn) yield return crowd with { Name = "Seats", Material = Stand(look, seats.GetOrAdd((look.Stage.Time, look.Calm), _ => StandPictures.EmptySeats(look.Stage, look.Calm))) };
        yield return ArenaPart.Of("Boards", new(Shaders.Unlit) { Texture = StandModel.Writing, Color = look.Tint, Cull = Cull.Nothing }, builder => Boards(builder, look));
        yield return ArenaPart.Of("Walls", new(Shaders.Unlit) { Color = look.Tint, Cull = Cull.Nothing }, builder => Walls(builder, look));
        if (look.Roof > 0) yield return Roof(look);
        if (look.Masts > 0) yield return ArenaPart.Of("Masts", new(Shaders.Unlit) { Color = look.Tint, Cull = Cull.Nothing }, builder => Masts(builder, look));
        if (stage.Time != TimeOfDay.Day) yield return ArenaPart.Of("Lamps", new(ArenaShaders.Halo), builder => Lamps(builder, look));
    }

    static float AtLine => StageLook.Boards("atLine");

    /// <summary>
    /// Each row starts where the one before it ended, both outwards and upwards. With tiers of 2
    /// and 1 rows, the rows start at heights 1 and 1.46, and the third at 1.92 plus the gap of
    /// bandHeight + 0.35. The gap goes straight up, without moving outwards; Walls fills its lower
    /// 0.35 and Boards the rest, so the three must agree.
    /// </summary>
    static IEnumerable<(int Tier, float Out, float Low, float Rise)> Rows(ArenaLook look)
    {
        var (outwards, low) = (AtLine + FirstRow, Low);
        for (var tier = 0; tier < look.Tiers.Length; tier++)
        {
            for (var row = 0; row < look.Tiers[tier]; row++)
            {
                yield return (tier, outwards, low, rises[tier]);
                (outwards, low) = (outwards + RowDepth, low + rises[tier]);
            }
            low += StageLook.Boards("bandHeight") + 0.35f;
        }
    }

    /// <summary>The upper edge of the last row.</summary>
    static (float Out, float Height) Top(ArenaLook look) => Rows(look).Last() is var last ? (last.Out + RowDepth, last.Low + last.Rise) : default;

    static ArenaPart Grass(ArenaLook look)
    {
        var colors = look.Stage.Colors("pitch");
        var grass = new Material(ArenaShaders.Grass) { Color = colors[0] };
        grass.Set("_Stripe", colors[1]);
        // The alpha isn't transparency: the shader reads it as the largest share of haze, here
        // half, reached 60 metres from the camera.
        grass.Set("_Haze", Color.Lerp(colors[1], look.Horizon, 0.5f).WithAlpha(0.5f));
        grass.Set("_Pool", look.Pool);
        return ArenaPart.Of("Grass", grass, builder =>
        {
            // The ground covers -60 to 60 metres both ways. It is cut into squares because the
            // shader works out the haze at the corners only, and one big quad would lose the
            // gradual fade.
            const int squares = 10;
            const float size = 12;
            for (var x = 0; x < squares; x++)
                for (var z = 0; z < squares; z++)
                {
                    var corner = new Vector3((x - squares / 2) * size, -0.02f, (z - squares / 2) * size);
                    builder.Quad(corner, corner + new Vector3(0, 0, size), corner + new Vector3(size, 0, size), corner + new Vector3(size, 0, 0));
                }
        });
    }

    static Material Stand(ArenaLook look, Texture rows)
    {
        var stand = new Material(ArenaShaders.Crowd) { Texture = rows };
        stand.Set("_Haze", look.Horizon.WithAlpha(look.Share("haze")));
        return stand;
    }

    static ArenaPart Crowd(ArenaLook look)
    {
        var people = Stand(look, crowds.GetOrAdd((look.Stage.Time, look.Calm), _ => StandPictures.Crowd(look.Stage, look.Calm)));
        people.Set("_Hop", 0.011f);
        return ArenaPart.Of("Crowd", people, builder =>
        {
            var all = Rows(look).ToArray();
            // How many rows the roof covers, and how bright the rows deep below it remain.
            var (shaded, edge) = (look.Roof / RowDepth, look.Stage.Time == TimeOfDay.Day ? 0.62f : 0.78f);
            for (var i = 0; i < all.Length; i++)
            {
                var (_, outwards, low, rise) = all[i];
                // The picture holds a limited number of rows, which are used again in turn further
                // up. Each band takes 97% of its slice, so that its edge stays short of the next
                // row.
                var v = (float)(i % StandPictures.Rows) / StandPictures.Rows;
                builder.Extra = new(i, 0, 0, 0);
                // Darkens over the first five rows under the roof. With 30 rows and a roof of 8
                // metres, 10 are covered: row 20 is still white, row 22 is 0.4 of the way, and
                // from row 25 on the shade is full, 38% black by day. Without a roof the value
                // stays below zero and is clamped to none.
                builder.Color = Color.Lerp(Color.White, Color.Black, (1 - edge) * Math.Clamp((i - (all.Length - shaded)) / 5, 0, 1));
                StandModel.Band(builder, outwards, low, outwards + RowDepth, low + rise, Seat * StandPictures.Seats, v, v + 0.97f / StandPictures.Rows, i * 7.37f / StandPictures.Seats);
            }
        });
    }

    static void Boards(MeshBuilder builder, ArenaLook look)
    {
        StandModel.Band(builder, AtLine, 0, AtLine + 0.12f, StageLook.Boards("height"), StageLook.Boards("textRepeat"), 0, 1);
        foreach (var (outwards, low) in Gaps(look))
            StandModel.Band(builder, outwards - 0.1f, low + 0.35f, outwards - 0.1f, low + 0.35f + StageLook.Boards("bandHeight"), StageLook.Boards("bandRepeat") * 1.4f, 0, 1);
    }

    /// <summary>The gaps between tiers: how far out they are, and where the lower tier ends.</summary>
    static IEnumerable<(float Out, float Low)> Gaps(ArenaLook look) =>
        Rows(look).GroupBy(row => row.Tier).SkipLast(1).Select(tier => tier.Last()).Select(last => (last.Out + RowDepth, last.Low + last.Rise));

    static void Walls(MeshBuilder builder, ArenaLook look)
    {
        builder.Color = Tokens.Color("scene3d.stadium.board");
        StandModel.Band(builder, AtLine + 0.12f, StageLook.Boards("height"), AtLine + FirstRow, Low, 1, 0, 1);
        builder.Color = look.Accent;
        foreach (var (outwards, low) in Gaps(look)) StandModel.Band(builder, outwards - 0.1f, low, outwards - 0.1f, low + 0.35f, 1, 0, 1);
        var (top, height) = Top(look);
        StandModel.Band(builder, top, height, top, height + 0.7f, 1, 0, 1);
        if (look.Roof <= 0) return;
        // The wall behind the last row, and the roof's edge.
        builder.Color = Color.Lerp(Tokens.Color("scene3d.stadium.seat"), Color.Black, 0.25f);
        // Reaches slightly above the roof's underside, so no sky shows between them: with a roof
        // of 8 metres the underside is about 4.03 above the last row here, the wall 4.2.
        StandModel.Band(builder, top + 0.6f, height, top + 0.6f, height + 4.2f, 1, 0, 1);
        builder.Color = Color.Hex("F7FAF8");
        StandModel.Band(builder, top - look.Roof, height + 4.6f, top - look.Roof, height + 5.5f, 1, 0, 1);
    }

    static ArenaPart Roof(ArenaLook look)
    {
        var below = new Material(ArenaShaders.Roof) { Color = look.Stage.Color("shade") };
        below.Set("_Deep", look.Stage.Color("deep"));
        var (top, height) = Top(look);
        return ArenaPart.Of("Roof", below, builder => StandModel.Band(builder, top - look.Roof, height + 4.6f, top + 1, height + 4f, 1, 0, 1));
    }

    /// <summary>The masts stand aside, where no button hides their lamps.</summary>
    static IEnumerable<Vector3> MastFeet(ArenaLook look)
    {
        var behind = StageLook.Pitch("halfLength") + Top(look).Out + ArenaLook.Number("masts", "behindStand");
        // Masts decides only between two and four: up to 2 gives a pair at the +z end, more gives
        // a pair at each end.
        int[] ends = look.Masts > 2 ? [1, -1] : [1];
        foreach (var end in ends)
            for (var side = -1; side <= 1; side += 2) yield return new(side * ArenaLook.Number("masts", "x"), 0, end * behind);
    }

    static float MastHeight(ArenaLook look) => MathF.Max(ArenaLook.Number("masts", "height"), Top(look).Height + ArenaLook.Number("masts", "aboveStand"));

    static void Masts(MeshBuilder builder, ArenaLook look)
    {
        var height = MastHeight(look);
        foreach (var foot in MastFeet(look))
        {
            builder.Color = Color.Hex("B9C7CC");
            builder.Cylinder(foot, 0.34f, 0.2f, height, 8);
            builder.Color = Color.Hex("8FA1A8");
            builder.Box(foot + new Vector3(0, height, 0), new(4.2f, 2.4f, 0.4f));
            builder.Color = Color.Hex("FFFDF0");
            // Three by two lamps, shifted against the sign of foot.Z so that they sit on the side
            // of the panel facing the pitch.
            for (var x = -1; x <= 1; x++)
                for (var y = 0; y < 2; y++) builder.Box(foot + new Vector3(x * 1.3f, height - 0.55f + y * 1.1f, -MathF.Sign(foot.Z) * 0.25f), new(1, 0.8f, 0.1f));
        }
    }

    static void Lamps(MeshBuilder builder, ArenaLook look)
    {
        builder.Color = Color.Hex("FFFDF0").WithAlpha(look.Stage.Time == TimeOfDay.Night ? 0.75f : 0.5f);
        if (look.Masts > 0)
            foreach (var foot in MastFeet(look)) Halo(foot + new Vector3(0, MastHeight(look), 0), 9);
        if (look.Roof <= 0) return;
        var (top, height) = Top(look);
        // A chain of 17 lights from x = -32 to 32, just in front of the roof's inner edge and only
        // at the +z end.
        var z = StageLook.Pitch("halfLength") + top - look.Roof - 0.3f;
        for (var i = -8; i <= 8; i++) Halo(new(i * 4, height + 4.4f, z), 3.2f);

        void Halo(Vector3 at, float size)
        {
            var (x, y) = (new Vector3(size / 2, 0, 0), new Vector3(0, size / 2, 0));
            builder.Quad(at - x - y, at - x + y, at + x + y, at + x - y);
        }
    }
}
