/*
 * Provides two effects for each of the five timing grades, a burst and a word on a plate, and a
 * word alone for running out of time. All counts the grades from 1 and hands the number to Burst,
 * which picks the particles, and to Word, which picks the label. Word puts off its drawing until
 * an effect is created, then has Plate paint the text and keeps the result for the next time.
 */
using System.Numerics;
using Kiln;

namespace Vesk.Content.Effects;

/// <summary>Shows how well a throw was timed: a burst where it was released, and its grade as a word.</summary>
static class TimingEffects
{
    const float WordTime = 1.1f;

    /// <summary>
    /// From worst to best; the position plus one is the grade that Burst and Plate switch on.
    /// </summary>
    static readonly string[] grades = ["bad", "good", "great", "excellent", "perfect"];
    /// <summary>
    /// The size of the painted plate alone, without the margin that Plate adds.
    /// </summary>
    static readonly Vector2 plate = new(440, 132);

    public static IEnumerable<KeyValuePair<string, Mold>> All()
    {
        // Runs from 1 to 5, so grade 1 is "bad" and grade 5 is "perfect".
        for (var grade = 1; grade <= grades.Length; grade++)
        {
            var name = grades[grade - 1];
            yield return new(name + "_tapeff_vui", Burst(grade));
            yield return new(name + "_moji_vui", Word(name, grade));
        }
        // Has no burst, and borrows the plate and the smaller size of grade 1.
        yield return new("timeOver_moji_vui", Word("timeOver", 1));
    }

    /// <summary>
    /// The last arm takes 5 and would also take a number outside the range.
    /// </summary>
    static Mold Burst(int grade) => grade switch
    {
        1 => Layer.OnCanvas(
            Grains(7, 260, Palette.Chalk300) with { Gravity = new(0, -500, 0) },
            Mix.Thrown(Sprites.Paper, 9, 200, 40, [Palette.Flare500, Palette.Chalk300], 0.8f)),
        2 => Layer.OnCanvas(
            Mix.Swelling(Sprites.Ring, Palette.Chalk200, 420),
            Grains(8, 260, Palette.Chalk200)),
        3 => Layer.OnCanvas(
            Mix.Swelling(Sprites.Ring, Palette.Chalk0, 500),
            Grains(10, 300, Palette.Chalk0),
            Mix.Thrown(Sprites.Grass, 14, 280, 54, [Palette.Turf400, Palette.Turf500])),
        4 => Layer.OnCanvas(
            Mix.Swelling(Sprites.Ring, Palette.Chalk0, 540),
            Mix.Thrown(Sprites.Grass, 16, 320, 56, [Palette.Turf400, Palette.Turf500]),
            Mix.Thrown(Sprites.Paper, 12, 320, 50, [Palette.Turf300, Palette.Chalk0])),
        _ => Layer.OnCanvas(
            Mix.Swelling(Sprites.Rays, Palette.Gold200, 1000, 0.6f) with { Spin = 25 },
            Mix.Swelling(Sprites.Ring, Palette.Turf300, 760, 0.55f),
            Mix.Swelling(Sprites.Ring, Palette.Chalk0, 540),
            Mix.Thrown(Sprites.Paper, 26, 380, 50, [Palette.Gold400, Palette.Turf400, Palette.Chalk0]),
            Mix.Thrown(Sprites.Star, 10, 360, 76, [Palette.Gold400]))
    };

    /// <summary>At this size, a cloud of dust would look like noise.</summary>
    static ParticleEffect Grains(int count, float reach, Color color) => Mix.Dust(count, reach, 40, [color]) with { Picture = Sprites.Grain };

    /// <summary>In the language that is set when the effect is created.</summary>
    static Mold Word(string name, int grade)
    {
        // Only the first letter changes: "timeOver" becomes Label_Grade_TimeOver.
        var id = "Label_Grade_" + char.ToUpperInvariant(name[0]) + name[1..];
        // Belongs to this one word and lives as long as its mold. The key is the translated text,
        // so a change of language draws a new plate and a change back finds the old one.
        var inLanguage = new Dictionary<string, Mold>();
        return new(() =>
        {
            var word = Words.InGameLanguage(id);
            if (!inLanguage.TryGetValue(word, out var mold)) inLanguage[word] = mold = Plate(word, grade);
            return mold.Instantiate(null);
        });
    }

    static Mold Plate(string word, int grade)
    {
        // A particle's picture is cut off at its edge, so leave room for the lean and the shadow.
        var picture = SkiaPictures.Draw(plate + new Vector2(60), (canvas, area) =>
        {
            // Takes the added 60 off again, 30 on each side: 500 x 192 becomes 440 x 132.
            var face = area.Inset(30);
            Draw.GradePlate(grade).PaintOn(canvas, face);
            Lettering.Paint(canvas, face.Inset(16), word, 96, Draw.TextOnGrade(grade));
        });
        // Scales the width with its margin, so the best grade pops up largest.
        var size = grade switch { 1 => 0.85f, 5 => 1.3f, _ => 1 };
        return Layer.OnCanvas(Mix.Popping(picture, picture.Width * size, WordTime, from: 1.7f));
    }
}
