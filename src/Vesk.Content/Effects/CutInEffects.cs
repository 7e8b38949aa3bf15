using Kiln;
using Vesk.Contract;

namespace Vesk.Content.Effects;

/// <summary>
/// A footballer of class A or above comes in: the flag of the country, the mark of the position, then the class. The two particles
/// called "Country" wait for their pictures. Stands in front of a camera of its own and is about two metres wide.
/// </summary>
static class CutInEffects
{
    const float SecondAt = 2.5f, ThirdAt = 5.5f, End = 9;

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
        // One to three letters make it richer.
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
            Act("First", 0, SecondAt, Flag(0, SecondAt)),
            Act("Second", SecondAt, ThirdAt - SecondAt, Flag(SecondAt, ThirdAt - SecondAt)),
            Act("Third", ThirdAt, End - ThirdAt, Show("Class", Mix.Popping(badge, 1.4f, End - ThirdAt, 1.7f, ThirdAt))));

        Actor Act(string name, float at, float seconds, Actor middle) => new Actor(name).With(
            Show("Rays", Mix.Popping(Sprites.Rays, 1.7f, seconds, 0.3f, at) with { Colors = [light.WithAlpha(0.7f)], Spin = 12 }),
            Show("Ring", Mix.Swelling(Sprites.Ring, Palette.Chalk0, 1.4f, 0.4f, at)),
            Show("Paper", Mix.Thrown(Sprites.Paper, 14 + 10 * letters, 1.5f, 0.13f, colors, 1.8f, at)),
            middle);
    }

    /// <summary>Until it gets its picture it is a white disc.</summary>
    static Actor Flag(float at, float seconds) => Show("Country", Mix.Popping(Sprites.Square(128, (canvas, area) => canvas.FillCircle(area.Middle(), 62, Palette.Chalk0)), 1, seconds, 0, at));

    static Actor Show(string name, ParticleEffect particles) => new Layer(particles).Put(new(name));
}
