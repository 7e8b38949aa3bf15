/*
 * Builds a page of texts, pictures and controls and checks that a painted snapshot and the capture
 * of a virtual window show the same. PutPage lays down the background and calls ShowTexts,
 * ShowPictures and ShowControls, which place their things through At and Text, counting from the
 * top left with y downwards. Two further tests put up small scenes of their own: one counts the
 * frames a still screen draws, the other reads the middle pixel of a snapshot through Middle. The
 * static pictures are drawn with Skia and shared.
 */
using System.Numerics;
using SkiaSharp;

namespace Kiln.Tests;

/// <summary>A page with everything on it, to be looked at, and a few pixels that must be right.</summary>
public sealed class GalleryTests : UiTest
{
    static readonly Color ink = Color.Hex("0B2620");
    static readonly Color second = Color.Hex("48625A");
    static readonly Color turf = Color.Hex("12C776");
    static readonly Color line = Color.Hex("CFDBD4");
    static readonly TextStyle caption = new("Regular", 28) { Align = TextAlign.Center };
    static readonly TextStyle body = new("Regular", 34) { Wraps = true, Anchor = TextAnchor.Top };

    /// <summary>
    /// The shadow lies 6 lower than the face and its blur spreads further still, so it leaves the
    /// 400 by 200 area. The overhang of 30 is the room for what is drawn outside.
    /// </summary>
    static readonly Picture card = SkiaPictures.Draw(new(400, 200), static (canvas, area) =>
    {
        using var shadow = new SKPaint { Color = new(4, 28, 24, 50), MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 9), IsAntialias = true };
        using var face = new SKPaint { Color = SKColors.White, IsAntialias = true };
        canvas.DrawRoundRect(new SKRect(area.Left, area.Top + 6, area.Right, area.Bottom + 6), 30, 30, shadow);
        canvas.DrawRoundRect(area, 30, 30, face);
    }, overhang: 30);

    static readonly Picture plate = SkiaPictures.Draw(new(300, 98), static (canvas, area) =>
    {
        using var lip = new SKPaint { Color = new(7, 122, 72), IsAntialias = true };
        using var face = new SKPaint { Color = new(18, 199, 118), IsAntialias = true };
        canvas.Save();
        canvas.Translate(0, area.MidY);
        // Between the two translations the skew turns about the middle line: at a height of 98 the
        // top edge moves 0.14 × 49, about 7, to the right and the bottom edge as far to the left.
        // The overhang of 10 covers both.
        canvas.Skew(-0.14f, 0);
        canvas.Translate(0, -area.MidY);
        canvas.DrawRoundRect(area, 18, 18, lip);
        // Ends 8 above the lip's lower edge, so that a strip of the darker green stays visible
        // below it.
        canvas.DrawRoundRect(new SKRect(area.Left, area.Top, area.Right, area.Bottom - 8), 18, 18, face);
        canvas.Restore();
    }, overhang: 10);

    /// <summary>
    /// Turned into an image of 60 by 60 first, so that the page also shows a bitmap being enlarged,
    /// where the other two pictures are drawing code.
    /// </summary>
    static readonly Picture frame = SkiaPictures.Bitmap(SkiaPictures.Draw(new(60, 60), static (canvas, area) =>
    {
        using var stroke = new SKPaint { Color = new(106, 63, 224), Style = SKPaintStyle.Stroke, StrokeWidth = 8, IsAntialias = true };
        // Half of a stroke falls on each side of its path, so drawing the path in by 4 puts the
        // outer edge of the 8 wide line exactly on the picture's edge.
        canvas.DrawRoundRect(SKRect.Inflate(area, -4, -4), 16, 16, stroke);
    }).ToImage(60, 60));

    /// <summary>
    /// Anchors the component to its parent's top left corner and negates y, as the layout counts
    /// upwards: a y of 180 is placed at -180.
    /// </summary>
    T At<T>(T component, float x, float y, float width, float height, Actor? parent = null) where T : Component
    {
        Put(component, width, height, parent: parent).Rect.Place(new(0, 1), new(x, -y), new(width, height));
        return component;
    }

    Label Text(string text, float x, float y, float width, float height, TextStyle style, Color? color = null, bool readsTags = false) =>
        At(new Label { Text = text, Style = style, Color = color ?? second, ReadsTags = readsTags }, x, y, width, height);

    [Fact]
    public void The_processor_and_the_graphics_card_show_the_same_page()
    {
        PutPage();
        var page = UiSnapshot.Take();
        Save(page, "gallery");
        Save(UiSnapshot.Take(1080, 1920), "gallery-large");
        Save(UiSnapshot.Take(960, 600, Color.Hex("041C18")), "gallery-wide");

        _ = new Window(Host, new() { IsVirtual = true, Size = new(540, 960) });
        // Pictures become ready while time passes, not only by stepping, so the 20 steps are
        // spread over at least 200 ms. A capture taken at once could differ for that reason alone.
        for (var i = 0; i < 20; i++)
        {
            Step();
            Thread.Sleep(10);
        }
        var shown = Screen.Capture()!;
        Save(shown, "gallery-card");
        Assert.InRange(DifferenceOf(page, shown), 0, 1.5);
    }

    [Fact]
    public void A_still_screen_is_drawn_until_its_pictures_are_ready_and_then_no_more()
    {
        Put(new Image { Picture = card }, 400, 200);
        Put(new Image { Picture = plate }, 20000, 100);
        var panel = Put(new Image { Picture = plate }, 300, 100, 0, 300);
        _ = new Window(Host, new() { IsVirtual = true, Size = new(270, 480) });

        // Counts by the difference of the display's counter, so each call sees its own steps only.
        // The short sleep gives pictures being prepared elsewhere time to arrive.
        int FramesDrawn(int frames)
        {
            var before = Host.Display.DrawnFrames;
            for (var i = 0; i < frames; i++)
            {
                Step();
                Thread.Sleep(2);
            }
            return Host.Display.DrawnFrames - before;
        }

        // More than one frame shows that the screen was drawn again after the first, and at most
        // 50 in 60 steps that it stopped by itself. The 20 steps after it must then draw nothing.
        Assert.InRange(FramesDrawn(60), 2, 50);
        Assert.Equal(0, FramesDrawn(20));
        // A running tween has to wake the drawing for several frames, and its end has to let the
        // screen rest again.
        panel.Transform.ScaleTo(1.1f, 0.1);
        Assert.InRange(FramesDrawn(60), 6, 50);
        Assert.Equal(0, FramesDrawn(20));
    }

    /// <summary>Of 255, on the average.</summary>
    static double DifferenceOf(Picture a, Picture b)
    {
        var (first, second) = (a.ToPixels(540, 960), b.ToPixels(540, 960));
        // Averages over the values of all channels, so a few edge pixels may differ strongly,
        // while a missing picture lifts the average.
        return first.Zip(second, static (x, y) => Math.Abs(x - y)).Average();
    }

    /// <summary>
    /// What is added later lies in front, so the background has to come first. The closing steps
    /// let the layout settle before anyone takes a snapshot.
    /// </summary>
    void PutPage()
    {
        At(new Image { IsPlain = true, Color = Color.Hex("F2F7F4") }, 0, 0, 1080, 1920);
        Text("Matchday 試合の日", 52, 40, 900, 110, new("Display", 84) { Lean = 0.14f }, ink);
        ShowTexts();
        ShowPictures();
        ShowControls();
        Step(2);
    }

    void ShowTexts()
    {
        At(new Image { Picture = card }, 36, 180, 490, 330);
        Text("Abendspaziergänge: Fußballweltmeister grüßen Übermütige – „größer“ als 1.240 Sprünge", 64, 200, 434, 290, body);
        At(new Image { Picture = card }, 554, 180, 490, 330);
        Text("スタジアムで選手を見つけましょう。「はい！」と言って、ボールを￥1,200で買います。", 582, 200, 434, 290, body);
        Text("<b>Bold</b>, <color=#077A48>turf</color>, <size=140%>large</size>, <font=\"Display\">Display</font>", 52, 520, 980, 60, new("Regular", 38), readsTags: true);
        // Tags are not read here, so the angle brackets must appear as written. The mixed scripts
        // and the star share one label to show that a line can hold them together.
        Text("Literal: <b>Boss</b> محمد صلاح 체육관 ★", 52, 580, 980, 50, new("Regular", 34));
        // One long word has nowhere to wrap, so it has to shrink from 50 towards MinSize to fit
        // into 300. Its neighbour has no MinSize and is cut to one line instead.
        Text("Straßenmannschaftsbearbeitung", 52, 640, 300, 60, new("Display", 50) { MinSize = 28 }, ink);
        Text("An ellipsis ends what is longer", 380, 640, 300, 60, new("Display", 50) { MaxLines = 1 }, ink);
        var effect = Text("Letters", 720, 640, 300, 60, new("Display", 50) { Align = TextAlign.Center }, ink);
        for (var i = 0; i < effect.Letters.Count; i++)
        {
            effect.Letters[i].Offset = new(0, 12 * MathF.Sin(i));
            // The word has seven letters, so i / 6 runs from 0 to 1 and the colour goes from pure
            // ink to pure turf.
            effect.Letters[i].Color = Color.Lerp(ink, turf, i / 6f);
        }
    }

    void ShowPictures()
    {
        // Columns are 170 wide; the image is 150 and starts 10 further in, which centres it above
        // its caption. The cells below that are placed by hand keep to the same grid.
        Image Picture(float x, Image image, string name)
        {
            Text(name, x, 850, 170, 40, caption);
            return At(image, x + 10, 730, 150, 110);
        }
        Picture(36, new() { Picture = plate }, "drawn");
        Picture(376, new() { Picture = frame, KeepsAspect = true }, "aspect");

        var mask = At(new Mask { Radius = 40 }, 46, 910, 150, 110);
        // Reaches from -40 to 190 across a mask 150 wide and from 30 to 140 down one 110 high, so
        // it is cut on the left, the right and the bottom, rounded corners included.
        At(new Image { Picture = plate }, -40, 30, 230, 110, mask.Actor);
        Text("masked", 36, 1030, 170, 40, caption);
        Picture tinted = plate;
        At(new Image { Picture = tinted, Color = Color.Hex("FFC0C0") }, 216, 910, 150, 110);
        Text("tinted", 206, 1030, 170, 40, caption);
        var turned = At(new Image { Picture = plate }, 386, 910, 150, 110);
        turned.Rect.Pivot = new(0.5f);
        // Moving the pivot from the top left to the middle would shift the picture by half its
        // size; adding 75 and -55, half of 150 by 110, puts it back. Only then does the turn by 20
        // degrees leave it centred in its cell.
        turned.Rect.AnchoredPosition += new Vector2(75, -55);
        turned.Transform.LocalAngles = new(0, 0, 20);
        Text("turned", 376, 1030, 170, 40, caption);
        var group = At(new CanvasGroup { Alpha = 0.4f }, 556, 910, 150, 110);
        At(new Image { Picture = plate }, 0, 0, 150, 110, group.Actor);
        At(new Label { Text = "40 %", Style = caption with { Font = "Display", Size = 50 } }, 0, 0, 150, 100, group.Actor);
        Text("group", 546, 1030, 170, 40, caption);
        // The part starts at the right edge and has a width of -1, so the texture is read from
        // right to left.
        At(new RawImage { Texture = Texture.From(plate), Part = new(1, 0, -1, 1) }, 726, 910, 150, 110);
        Text("mirrored", 716, 1030, 170, 40, caption);
        At(new Painting((canvas, area) =>
        {
            using var paint = new SKPaint { Color = new(216, 27, 96), Style = SKPaintStyle.Stroke, StrokeWidth = 16, IsAntialias = true };
            // Skia counts angles clockwise from the right, so the arc starts at the top and ends
            // at 160 degrees, on the left and a little below the middle. The inset of 10 holds the
            // 8 by which the stroke reaches outwards.
            canvas.DrawArc(SKRect.Inflate(area, -10, -10), -90, 250, false, paint);
        }), 906, 910, 110, 110);
        Text("painting", 886, 1030, 170, 40, caption);
    }

    void ShowControls()
    {
        var button = At(new Image { Picture = plate }, 52, 1110, 300, 98).Actor.Add(new Button());
        // 90 high and not 98, which centres the text on the plate's face without the 8 of its lip.
        At(new Label { Text = "Confirm", Color = ink, Style = new("Display", 50) { Lean = 0.14f, Align = TextAlign.Center } }, 0, 0, 300, 90, button.Actor);

        var field = At(new Image { Picture = card }, 390, 1110, 300, 98);
        // Leaves 24 at the sides and 10 above and below, and cuts off text that grows longer than
        // the field.
        var area = At(new Mask(), 24, 10, 252, 78, field.Actor);
        var label = At(new Label { Color = ink, Style = new("Regular", 38) }, 0, 0, 252, 78, area.Actor);
        var input = field.Actor.Add(new TextField { Label = label });
        // The field has to be focused before text is sent, as typed text goes to the focused
        // field. The composition is left unfinished on purpose, so the page shows how text still
        // being composed looks.
        input.Focus();
        Host.Input.Text("Mika ");
        Host.Input.Composition("さくら");
        Step();

        var track = At(new Image { IsPlain = true, Color = line }, 730, 1148, 300, 22);
        var fill = At(new Image { IsPlain = true, Color = turf }, 0, 0, 0, 0, track.Actor);
        // Placed with no size above, since it is stretched over the track here and the slider
        // takes charge of it from its Value.
        fill.Rect.Fill();
        var knob = At(new Image { Picture = card }, 0, 0, 72, 72, track.Actor);
        knob.Rect.Place(new(0.5f), Vector2.Zero, new(72, 72));
        track.Actor.Add(new Slider { Handle = knob.Rect, Fill = fill.Rect, Value = 0.6f, TouchMargin = 30 });

        var content = Actor.WithRect("Content", rect => rect.Place(new(0, 1), Vector2.Zero, new(940, 100)));
        var handle = Actor.WithRect("Handle", rect => rect.Fill());
        handle.Add(new Image { IsPlain = true, Color = second });
        var bar = At(new Image { IsPlain = true, Color = line }, 1020, 1250, 12, 560);
        bar.Actor.With(handle);
        var scrollBar = bar.Actor.Add(new ScrollBar { Handle = handle.Rect });
        var list = At(new ScrollView { Content = content.Rect, VerticalBar = scrollBar }, 40, 1250, 970, 560);
        list.Actor.Add(new Mask());
        list.Actor.With(content);
        // FitsHeight lets the content outgrow its initial height of 100: eight rows of 152 and
        // seven gaps of 16 are 1328 even without the padding, more than twice the 560 in view.
        content.Add(new VerticalLayout { Spacing = 16, Padding = new(16, 8), StretchesChildren = true, FitsHeight = true });
        for (var i = 0; i < 8; i++)
        {
            // The width of 10 does not last, as StretchesChildren widens each row to the content.
            var row = At(new Image { Picture = card }, 0, 0, 10, 152, content);
            At(new Label { Text = $"Leni Falkrath {i + 1}", Color = ink, Style = new("Display", 44) }, 40, 20, 600, 60, row.Actor);
            At(new Label { Text = "Level 24, zuletzt gesehen vor 2 Std.", Color = second, Style = new("Regular", 30) }, 40, 84, 800, 50, row.Actor);
        }
        Step();
        // Comes after the step because a position within the content means something only once the
        // rows have given it its height.
        list.VerticalPosition = 0.7f;
    }

    [Fact]
    public void What_overlaps_fades_as_one_and_what_is_switched_off_is_not_drawn()
    {
        Put(new Image { IsPlain = true, Color = Color.Black }, 1080, 1920);
        var group = Put(new CanvasGroup { Alpha = 0.5f }, 400, 400);
        Put(new Image { IsPlain = true, Color = new(1, 0, 0) }, 400, 400, parent: group.Actor);
        var front = Put(new Image { IsPlain = true, Color = new(0, 1, 0) }, 400, 400, parent: group.Actor);
        // Green hides red first and the result is then halved over black: 255 / 2 rounds to 80 in
        // hex. Were each faded by itself, red would shine through at about 40.
        Assert.Equal("008000FF", Middle());
        front.Actor.ActiveSelf = false;
        Assert.Equal("800000FF", Middle());
        group.Alpha = 0;
        Assert.Equal("000000FF", Middle());
        // A disabled group no longer counts, so red returns at full strength although Alpha is
        // still 0.
        group.Enabled = false;
        Assert.Equal("FF0000FF", Middle());
    }

    static string Middle()
    {
        // 54 by 96 is a twentieth of the page, so a square of 400 still covers 20 pixels and the
        // one at 27, 48 lies well inside it. The string reads red, green, blue, alpha.
        using var image = UiSnapshot.Take(54, 96).ToImage(54, 96);
        using var pixels = image.PeekPixels();
        var color = pixels.GetPixelColor(27, 48);
        return $"{color.Red:X2}{color.Green:X2}{color.Blue:X2}{color.Alpha:X2}";
    }
}
