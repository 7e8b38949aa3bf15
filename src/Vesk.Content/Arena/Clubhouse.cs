/*
 * Builds the clubhouse page from two textured sheets, an upright front at the far end and a floor
 * leading up to it. ArenaView enumerates Parts on a pool thread, which paints the pictures or
 * takes them from the static fields. PaintFront sets three panels side by side, and Wall, Window
 * and Door draw in the pixels of one panel. Sheet then maps the picture onto the world, so sizes
 * in metres and pixels must change together.
 */
using System.Collections.Concurrent;
using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Vesk.Content.Arena;

/// <summary>A painted front with a wall on either side for wide windows, and a wooden floor. Beyond the painting, its edge pixels repeat.</summary>
static class Clubhouse
{
    /// <summary>
    /// Away is both the distance to the front and the depth of the floor. The middle panel is 2 *
    /// 3.7 = 7.4 wide and 5 high, a ratio of 1.48 against 1024 / 694 = 1.476 in pixels, so the
    /// painting is hardly stretched.
    /// </summary>
    const float Away = 14.5f, HalfWidth = 3.7f, Height = 5;

    /// <summary>The size of the painted front in pixels. The wall on each side is just as wide.</summary>
    const float FrontWidth = 1024, FrontHeight = 694;

    /// <summary>Fronts, by the word on their sign.</summary>
    static readonly ConcurrentDictionary<string, Texture> fronts = [];

    static readonly Lazy<Texture> floor = new(PaintFloor);

    public static IEnumerable<ArenaPart> Parts(ArenaLook look)
    {
        var page = ArenaPage.Clubhouse;
        // The page decides which way its ground runs, so both directions come from differences
        // between its points, cut to length one.
        var right = Vector3.Normalize(page.Ground(1, 0) - page.Ground(0, 0));
        var ahead = Vector3.Normalize(page.Ground(0, 1) - page.Ground(0, 0));
        var tint = Color.Lerp(Color.White, look.Tint, 0.6f);
        // The sheet is five panels wide but the picture holds three, so U runs from -1/3 to 4/3
        // and the middle panel is centred. V is 1 at the ground and falls by 1 every 5 metres, to
        // -0.6 at 8. The translated sign is the key, so each wording gets its own picture.
        yield return ArenaPart.Of("Front", new(Shaders.Unlit) { Texture = fronts.GetOrAdd(Words.InGameLanguage("Label_Stadium_Clubhouse").ToUpperInvariant(), PaintFront), Color = tint, Cull = Cull.Nothing }, builder =>
            Sheet(builder, page.Ground(0, Away) - right * HalfWidth * 5, right * HalfWidth * 10, new(0, Height * 1.6f, 0), new(-1 / 3f, 1), new(4 / 3f, -0.6f)));
        // One tile of boards covers 37 / 18 = 2.06 by 14.5 / 3 = 4.83 metres.
        yield return ArenaPart.Of("Floor", new(Shaders.Unlit) { Texture = floor.Value, Color = tint, Cull = Cull.Nothing }, builder =>
            Sheet(builder, page.Ground(0, 0) - right * HalfWidth * 5 + new Vector3(0, 0.006f, 0), right * HalfWidth * 10, ahead * Away, new(0, 3), new(18, 0)));
    }

    static void Sheet(MeshBuilder builder, Vector3 corner, Vector3 across, Vector3 up, Vector2 lowerLeft, Vector2 upperRight)
    {
        // The triangles rely on Corner numbering these four in sequence.
        var first = builder.Corner(corner, Vector3.UnitY, lowerLeft);
        builder.Corner(corner + up, Vector3.UnitY, new(lowerLeft.X, upperRight.Y));
        builder.Corner(corner + up + across, Vector3.UnitY, upperRight);
        builder.Corner(corner + across, Vector3.UnitY, new(upperRight.X, lowerLeft.Y));
        builder.Triangle(first, first + 1, first + 2);
        builder.Triangle(first, first + 2, first + 3);
    }

    static Texture PaintFront(string sign)
    {
        const int width = 3 * (int)FrontWidth, height = (int)FrontHeight;
        return new(width, height, SkiaPictures.Draw(new(width, height), (canvas, _) =>
        {
            // The bands cross all three panels, so no seam shows between them. The grooves below
            // are 16 pixels apart, which divides 1024 evenly, so they fall alike in each panel.
            canvas.Fill(new SKRect(0, 0, width, height), 0, Color.Hex("FBE8CC"));
            canvas.Fill(new SKRect(0, 6, width, 34), 0, Color.Hex("12805A"));
            canvas.Fill(new SKRect(0, 34, width, 56), 0, Color.Hex("D9DDF0"));
            canvas.Fill(new SKRect(0, 500, width, height), 0, Color.Hex("0F6B52"));
            canvas.Fill(new SKRect(0, 500, width, 512), 0, Color.Hex("17835A"));
            for (var x = 0; x < width; x += 16) canvas.Fill(new SKRect(x, 512, x + 2, height), 0, Color.Hex("0C5A48"));
            Wall(canvas);
            // Translations add up: the second wall starts at 2048, and stepping back by 1024
            // leaves the origin at the middle panel for everything that follows.
            canvas.Translate(2 * FrontWidth, 0);
            Wall(canvas);
            canvas.Translate(-FrontWidth, 0);
            Window(canvas, 120, trophies: true);
            Window(canvas, 684, trophies: false);
            Door(canvas);
            // The sign comes after the windows because it covers the inner 24 pixels of each
            // awning, which end at 356 and 668.
            canvas.Fill(new SKRect(332, 120, 692, 236), 10, Color.Hex("062A22"));
            canvas.Fill(new SKRect(332, 228, 692, 238), 0, Palette.Turf500);
            Lettering.Paint(canvas, new(352, 128, 672, 226), sign, 74, Color.White);
        }).ToPixels(width, height));
    }

    /// <summary>Flags on a string, shirts in frames, a bench between two shrubs.</summary>
    static void Wall(SKCanvas canvas)
    {
        const int flags = 16;
        for (var i = 0; i < flags; i++)
        {
            var x = FrontWidth * (i + 0.5f) / flags;
            // Y grows downwards, so the sine makes each string of eight flags sag: the first hangs
            // at about 89, the fourth at about 110.
            var y = 84 + 26 * MathF.Sin(MathF.PI * (i % 8 + 0.5f) / 8);
            using var flag = Strokes.Polygon(new(x - 24, y), new(x + 24, y), new(x, y + 50));
            canvas.Fill(flag, i % 2 == 0 ? Color.Hex("17A96C") : Color.White);
        }
        Color[] shirts = [Color.Hex("17A96C"), Color.Hex("E0A62C"), Color.Hex("3F58F2")];
        for (var i = 0; i < shirts.Length; i++)
        {
            var frame = SKRect.Create(132 + i * 280, 208, 200, 232);
            canvas.Fill(frame, 8, Color.Hex("B5763F"));
            canvas.Fill(frame.Inset(12), 2, Color.Hex("FDF6EA"));
            Draw.PaintIcon(canvas, frame.Inset(34), "shirt", shirts[i], shirts[i]);
        }
        foreach (var x in (ReadOnlySpan<float>)[330, 694]) canvas.Fill(new SKRect(x - 9, 560, x + 9, FrontHeight), 0, Color.Hex("083F34"));
        foreach (var y in (ReadOnlySpan<float>)[548, 578, 622]) canvas.Fill(new SKRect(270, y, 754, y + 20), 5, Color.Hex("C98F4E"));
        foreach (var x in (ReadOnlySpan<float>)[150, 874]) Shrub(canvas, x);
    }

    static void Shrub(SKCanvas canvas, float x)
    {
        canvas.Fill(new SKRect(x - 22, 610, x + 22, FrontHeight), 4, Color.White);
        // The crown reaches down to 574 + 42 = 616 and hides the upper edge of the pot at 610.
        canvas.FillCircle(new(x, 574), 42, Color.Hex("2BAA78"));
    }

    static void Window(SKCanvas canvas, float x, bool trophies)
    {
        canvas.Fill(new SKRect(x - 8, 180, x + 228, 470), 6, Color.White);
        canvas.Fill(new SKRect(x, 188, x + 220, 462), 0, Color.Hex("F9CF86"));
        if (trophies)
            for (var row = 0; row < 3; row++)
            {
                // Shelves lie at 282, 358 and 434; the 76 pixels between them leave room for a
                // trophy of about 60.
                var shelf = 282 + row * 76;
                canvas.Fill(new SKRect(x, shelf, x + 220, shelf + 7), 0, Color.Hex("B5763F"));
                for (var i = 0; i < 3; i++) Trophy(canvas, x + 40 + i * 70, shelf, i == 1 ? Color.Hex("C98A6E") : Color.Hex("E0A62C"));
            }
        else
            for (var i = 0; i < 4; i++)
            {
                canvas.FillCircle(new(x + 34 + i * 50, 396), 17, Color.Hex("C98F4E"));
                canvas.Fill(new SKRect(x + 10 + i * 50, 414, x + 58 + i * 50, 462), 16, Color.Hex("C98F4E"));
            }
        // Ten stripes of 25.2 make 252, the pane's 220 plus 16 on either side. The awning is drawn
        // last, as it hangs over the pane and the tops of the highest trophies.
        for (var i = 0; i < 10; i++)
        {
            var left = x - 16 + i * 25.2f;
            canvas.Fill(new SKRect(left, 150, left + 25.2f, 226), 0, i % 2 == 0 ? Color.Hex("17A96C") : Color.White);
            canvas.FillCircle(new(left + 12.6f, 226), 12.6f, i % 2 == 0 ? Color.Hex("17A96C") : Color.White);
        }
    }

    static void Trophy(SKCanvas canvas, float x, float foot, Color color)
    {
        canvas.Fill(new SKRect(x - 12, foot - 8, x + 12, foot), 2, color);
        canvas.Fill(new SKRect(x - 3, foot - 22, x + 3, foot - 6), 0, color);
        canvas.Fill(new SKRect(x - 15, foot - 50, x + 15, foot - 18), 12, color);
        // With a radius of 20 against the cup's half width of 15, the ring shows on both sides as
        // handles.
        canvas.RingCircle(new(x, foot - 38), 20, 4, color);
    }

    static void Door(SKCanvas canvas)
    {
        canvas.Fill(new SKRect(408, 262, 616, FrontHeight), 0, Color.White);
        canvas.Fill(new SKRect(420, 274, 604, FrontHeight), 0, Color.Hex("0C5A48"));
        foreach (var left in (ReadOnlySpan<float>)[436, 520])
        {
            canvas.Fill(new SKRect(left, 292, left + 68, 520), 4, Color.Hex("FBDDA2"));
            // The handles mirror each other about the door's middle at 512: 500 to 506 and 518 to
            // 524.
            canvas.Fill(new SKRect(left == 436 ? 500 : 518, 440, left == 436 ? 506 : 524, 510), 3, Color.Hex("E0A62C"));
        }
        foreach (var middle in (ReadOnlySpan<float>)[372, 652]) Shrub(canvas, middle);
    }

    static Texture PaintFloor()
    {
        const int size = 512;
        // The fixed seed gives the same floor in each run. Each board takes one number, so
        // changing the loops shifts the shades that follow.
        var dice = new SeededDice(4);
        // The texture has to repeat, because Parts uses coordinates up to 18.
        return new(size, size, SkiaPictures.Draw(new(size), (canvas, _) =>
        {
            canvas.Fill(new SKRect(0, 0, size, size), 0, Color.Hex("C98A55"));
            for (var column = 0; column < 4; column++)
                for (var board = -1; board < 3; board++)
                {
                    // The columns are offset by 0, 97, 194 and 35 pixels, so their joints do not
                    // line up. Board -1 fills the gap this leaves at the top; in column 1 it spans
                    // -159 to 97.
                    var (x, y) = (column * 128, board * 256 + column * 97 % 256);
                    canvas.Fill(new SKRect(x, y, x + 128, y + 256), 0, Color.Lerp(Color.Hex("BE7E4B"), Color.Hex("D29763"), dice.Next()));
                    canvas.Fill(new SKRect(x, y, x + 128, y + 4), 0, Color.Hex("9A6136"));
                    canvas.Fill(new SKRect(x, y, x + 4, y + 256), 0, Color.Hex("9A6136"));
                }
        }).ToPixels(size, size))
        { Repeats = true };
    }
}
