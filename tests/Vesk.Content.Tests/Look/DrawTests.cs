/*
 * Checks the drawn parts of the interface: equal requests share one Picture, each argument makes a
 * difference, and nothing is painted beyond the stated overhang. Reflection finds the methods of
 * Draw and calls them with values from Samples, so new parts are tested for their arguments
 * without an entry here. The overhang is checked just for the parts in the table further down, so
 * a new part has to be added there by hand.
 */
using System.Reflection;
using Kiln;
using SkiaSharp;
using Vesk.Contract;

namespace Vesk.Content.Tests;

public class DrawTests
{
    /// <summary>The engine keeps the pixels of a picture; equal parts must not need pixels of their own.</summary>
    [Fact]
    public void A_part_asked_for_twice_is_one_picture()
    {
        Assert.Same(Draw.Button(ButtonKind.Primary), Draw.Button(ButtonKind.Primary));
        // The two fills are built separately, so the key must compare them by value and not by
        // reference.
        Assert.Same(Draw.Plate(Fill.Down(Palette.Turf400, Palette.Turf500)), Draw.Plate(Fill.Down(Palette.Turf400, Palette.Turf500)));
        Assert.NotSame(Draw.Button(ButtonKind.Primary), Draw.Button(ButtonKind.Primary, held: true));
        Assert.NotSame(Draw.Plate(Palette.Turf400), Draw.Chip());
    }

    /// <summary>A part that leaves an argument out of its key would show what somebody else asked for.</summary>
    [Fact]
    public void Another_argument_gives_another_picture()
    {
        // Private methods are taken too; Keep and Make are left out although they return a
        // Picture.
        var parts = typeof(Draw).GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
            .Where(method => method.ReturnType == typeof(Picture) && method.Name is not ("Keep" or "Make"));
        // One argument is varied at a time while the others keep their first sample. If all its
        // values give the same picture, the argument is reported by part and name. Of Button's
        // held, for instance, false and true must give two pictures.
        Assert.Empty(
            from part in parts
            let usual = part.GetParameters().Select(parameter => Samples(parameter.ParameterType)[0]).ToArray()
            from changed in part.GetParameters()
            let pictures = Samples(changed.ParameterType).Select(value => part.Invoke(null, [.. usual[..changed.Position], value, .. usual[(changed.Position + 1)..]]))
            where pictures.Distinct().Count() == 1
            select $"{part.Name}: {changed.Name}");
    }

    /// <summary>
    /// Each type needs at least two values: with a single one there is just one picture, and the
    /// argument would be reported as ignored.
    /// </summary>
    static object[] Samples(Type type)
    {
        // A nullable parameter accepts the boxed plain value, so both kinds share their samples.
        type = Nullable.GetUnderlyingType(type) ?? type;
        // The first value of the enum is left out, so an enum needs three values to give two
        // samples.
        if (type.IsEnum) return [.. Enum.GetValues(type).Cast<object>().Skip(1)];
        if (type == typeof(bool)) return [false, true];
        if (type == typeof(int)) return [1, 2, -1];
        if (type == typeof(float)) return [0.5f, 0.6f];
        if (type == typeof(string)) return ["ball", "star"];
        if (type == typeof(Color)) return [Color.White, Color.Black];
        // Invoke applies no conversion operators, so the colours must be turned into fills before
        // they are boxed.
        if (type == typeof(Fill)) return [(Fill)Color.White, (Fill)Color.Black];
        if (type == typeof(Picture)) return [Draw.Badge(), Draw.Chip()];
        // Whatever is left counts as an array of pictures. A parameter of another new type would
        // make Invoke throw until it gets a case above.
        return [new[] { Draw.Badge() }, new[] { Draw.Chip() }];
    }

    /// <summary>Japanese and Chinese write some words with the same characters, but draw them differently.</summary>
    [Fact]
    public void A_word_is_set_anew_in_another_language()
    {
        var before = Fonts.Language;
        try
        {
            Fonts.Language = "ja";
            var japanese = Draw.Banner("勝利");
            Fonts.Language = "zh-TW";
            // Both pictures are turned into pixels while the language is zh-TW, so the first must
            // have kept the language it was made in. The second must not be the kept Japanese one,
            // though the text is the same.
            Assert.NotEqual(japanese.ToPixels(400, 200), Draw.Banner("勝利").ToPixels(400, 200));
        }
        finally
        {
            // The language is static and would otherwise carry over into other tests.
            Fonts.Language = before;
        }
    }

    /// <summary>An exception would reach the screen as the end of the game.</summary>
    [Fact]
    public void Where_a_drawing_is_missing_something_is_painted()
    {
        using var surface = SKSurface.Create(new SKImageInfo(20, 20));
        Drawing.Get("nobody drew this").Paint(surface.Canvas, SKRect.Create(20, 20));
        using var pixels = surface.PeekPixels();
        Assert.Equal(255, pixels.GetPixelColor(10, 10).Alpha);
    }

    /// <summary>What a part paints beyond its overhang would be cut off on the screen.</summary>
    [Theory]
    [MemberData(nameof(Parts))]
    public void Nothing_reaches_further_than_the_overhang(string part, float width, float height)
    {
        var picture = parts[part];
        // 40 pixels more than the overhang, so that paint which goes too far lands on the surface
        // and is found instead of being clipped.
        var margin = (int)picture.Overhang + 40;
        using var surface = SKSurface.Create(new SKImageInfo((int)width + 2 * margin, (int)height + 2 * margin));
        surface.Canvas.Clear(SKColors.Transparent);
        picture.PaintOn(surface.Canvas, SKRect.Create(margin, margin, width, height));

        using var pixels = surface.PeekPixels();
        var allowed = SKRect.Create(margin, margin, width, height);
        // One pixel beyond the overhang is let pass.
        allowed.Inflate(picture.Overhang + 1, picture.Overhang + 1);
        // Pixels are tested at their centre, hence the half. The message takes the margin off
        // again, so 0, 0 is the upper left corner of the part.
        for (var y = 0; y < pixels.Height; y++)
            for (var x = 0; x < pixels.Width; x++)
                // The last traces of a shadow can't be seen.
                if (!allowed.Contains(x + 0.5f, y + 0.5f) && pixels.GetPixelColor(x, y).Alpha > 3) Assert.Fail($"{part} paints at {x - margin}, {y - margin}.");
    }

    /// <summary>
    /// The cases of the theory carry only a name and a size; the test looks the picture up here by
    /// that name.
    /// </summary>
    static readonly Dictionary<string, Picture> parts = new()
    {
        ["button"] = Draw.Button(ButtonKind.Primary),
        ["held button"] = Draw.Button(ButtonKind.Danger, ButtonSize.Small, held: true),
        ["price button"] = Draw.Button(ButtonKind.Secondary),
        ["menu tile"] = Draw.MenuTile(),
        ["round button"] = Draw.RoundButton(RoundButtonKind.Turf),
        ["plate"] = Draw.Plate(Palette.Turf400, ring: 8),
        ["chip"] = Draw.Chip(),
        ["badge"] = Draw.Badge(),
        ["tab"] = Draw.Tab(true),
        ["card"] = Draw.Card(chosen: true),
        ["dark card"] = Draw.DarkCard(),
        ["dialog"] = Draw.Dialog(),
        ["dialog icon"] = Draw.DialogIcon("card"),
        ["sheet"] = Draw.Sheet(),
        ["slider"] = Draw.Slider(1),
        ["tug gauge"] = Draw.TugGauge(0.5f),
        ["held card"] = Draw.EnergyCard(POWER_TYPE.Red, 4, CardState.Held),
        ["held card's glow"] = Draw.CardGlow(POWER_TYPE.Red),
        ["held card's rim"] = Draw.CardRim(8),
        ["held card's ring"] = Draw.HoldRing(0.6f),
        ["card number"] = Draw.CardNumber(3),
        ["pulled card"] = Pulled(),
        ["timing circle"] = Draw.TimingCircle(1),
        ["timing clock"] = Draw.TimingClock(0.7f),
        ["rank"] = Draw.Rank(ABILITY_ID.SSS),
        ["disc"] = Draw.Disc("lock", Palette.Ink800, Palette.Chalk0),
        ["banner"] = Draw.Banner("WIN!"),
        ["bubble"] = Draw.Bubble(true)
    };

    static Picture Pulled()
    {
        var disc = new RubberDisc();
        // Follow moves the disc by one frame, so it gets 40 of them to stretch towards a point
        // about 248 away.
        for (var frame = 0; frame < 40; frame++) disc.Follow(new(190, -160));
        return disc.Face(POWER_TYPE.Yellow, 5, lit: true);
    }

    public static TheoryData<string, float, float> Parts()
    {
        var data = new TheoryData<string, float, float>();
        // Sizes come from the picture itself, except for the price button, which is tried at a
        // height of 190.
        foreach (var (name, picture) in parts)
            data.Add(name, picture.Width, name == "price button" ? 190 : picture.Height);
        return data;
    }
}
