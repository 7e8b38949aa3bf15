using Kiln;
using Vesk.Contract;

namespace Vesk.Content.Effects;

/// <summary>
/// The entrance of a footballer of class A or above: the flag of the country, the mark of the position, then the class. The two particle
/// systems called "Country" are given their pictures later. Has a camera of its own and is about two metres wide.
/// </summary>
static class CutInEffects
{
    const float SecondAt = 2.5f, ThirdAt = 5.5f, End = 9;

    /// <summary>The width of what happens around the middle; only wide windows show all of it.</summary>
    const float Width = 5.6f;

    /// <summary>Light that spreads in all directions and fades into the dark.</summary>
    static readonly Picture beams = Sprites.Square(512, (canvas, area) =>
    {
        var light = Fill.Glow(0.5f, 0.5f, 0.5f, [Color.White, Color.White.WithAlpha(0.55f), Color.Clear], [0, 0.3f, 1]);
        for (var angle = 0; angle < 360; angle += 30)
        {
            using var beam = Strokes.Polygon(area.Middle(), Strokes.On(area.Middle(), 256, angle - 6), Strokes.On(area.Middle(), 256, angle + 6));
            canvas.Fill(beam, light, area);
        }
    });

    public static IEnumerable<KeyValuePair<string, Mold>> All()
    {
        for (var rank = ABILITY_ID.A; rank <= ABILITY_ID.SSS; rank++)
        {
            var own = rank;
            yield return new($"Appearance_{own}", new(() => Build(own)));
        }
    }

    static Actor Build(ABILITY_ID rank)
    {
        // More letters (one to three) make it richer.
        var letters = rank.ToString().Length;
        var isTop = rank >= ABILITY_ID.S;
        Color[] colors = isTop ? [Palette.Turf400, Palette.Rival400, Palette.Flare300, Palette.Gold400, Palette.Chalk0] : [Palette.Gold400, Palette.Gold200, Palette.Chalk0];
        var light = isTop ? Palette.Turf300 : Palette.Gold200;
        var badge = Sprites.Square(256, (canvas, area) =>
        {
            var plate = area.Inset(24);
            plate.Inflate(0, -50);
            Draw.PaintLetterPlate(canvas, plate, rank.ToString(), 0.78f, Palette.Rank(rank), Palette.TextOnRank(rank), Color.White);
        });
        return new Actor("Appearance").With(
            Show("Beams", Mix.Popping(beams, 6.4f, End, 0.6f) with { Colors = [light.WithAlpha(0.2f)], Spin = -7 }),
            Show("Flashes", Flashes(10 + 8 * letters)),
            Act("First", 0, SecondAt, Flag(0, SecondAt)),
            Act("Second", SecondAt, ThirdAt - SecondAt, Flag(SecondAt, ThirdAt - SecondAt)),
            Rain(10 * letters, colors),
            Act("Third", ThirdAt, End - ThirdAt, Show("Class", Mix.Popping(badge, 1.4f, End - ThirdAt, 1.7f, ThirdAt))));

        Actor Act(string name, float at, float seconds, Actor middle) => new Actor(name).With(
            Show("Rays", Mix.Popping(Sprites.Rays, 1.7f, seconds, 0.3f, at) with { Colors = [light.WithAlpha(0.7f)], Spin = 12 }),
            Show("Ring", Mix.Swelling(Sprites.Ring, Palette.Chalk0, 1.4f, 0.4f, at)),
            Show("Paper", Mix.Thrown(Sprites.Paper, 14 + 10 * letters, 1.5f, 0.13f, colors, 1.8f, at)),
            middle);
    }

    /// <summary>Camera flashes in the stands, most of them when something new is shown.</summary>
    static ParticleEffect Flashes(float rate) => Mix.Glints(rate, new(Width, 3.4f, 0), 0.24f, [Palette.Chalk0, Palette.Turf100]).ForSeconds(End - 0.5f) with
    {
        Life = (0.2f, 0.45f),
        Bursts = [new(0, 8), new(SecondAt, 12), new(ThirdAt, 24)]
    };

    /// <summary>Paper that falls from above while the class is shown.</summary>
    static Actor Rain(float rate, Color[] colors)
    {
        var rain = Show("Rain", new ParticleEffect
        {
            Delay = ThirdAt,
            Duration = End - ThirdAt - 0.6f,
            Rate = rate,
            Shape = ParticleShape.Box,
            BoxSize = new(Width, 0, 0),
            Speed = 0,
            Gravity = new(0, -1.1f, 0),
            Drag = 0.8f,
            Life = (2.6f, 3.2f),
            Size = (0.06f, 0.11f),
            Turn = (0, 360),
            Spin = (-260, 260),
            Picture = Sprites.Paper,
            Colors = colors
        });
        rain.Transform.LocalPosition = new(0, 2, 0);
        return rain;
    }

    /// <summary>Until it gets its picture it is a white disc.</summary>
    static Actor Flag(float at, float seconds) => Show("Country", Mix.Popping(Sprites.Square(128, (canvas, area) => canvas.FillCircle(area.Middle(), 62, Palette.Chalk0)), 1, seconds, 0, at));

    static Actor Show(string name, ParticleEffect particles) => new Layer(particles).Put(new(name));
}
