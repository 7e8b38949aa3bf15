/*
 * Makes the larger illustrations: award medals, the guide, and three scenes that are painted here
 * in code. Medals and the guide come from stored drawings that are found by name, while the pitch,
 * the flat ball and the tactics board are built from shapes and path data. The painters given to
 * Keep work in the units of their nominal size, save the canvas before they clip or move it, and
 * restore it at the end. What is painted later covers what came before, so the order of the calls
 * matters.
 */
using Kiln;
using SkiaSharp;

namespace Vesk.Content;

/// <summary>What the guide does. The first three show him from the side.</summary>
public enum GuidePose
{
    /// <summary>
    /// The values from 0 up are indexes into guides, so a pose that is added or moved here needs
    /// the same change there.
    /// </summary>
    Calm,
    Explains,
    Surprised,
    Waves,
    Cheers,
    Thinks,
    PointsUp,
    Whistles
}

public static partial class Draw
{
    /// <summary>
    /// Waves, for example, has the value 3 and gets guide-3-waves.
    /// </summary>
    static readonly string[] guides = ["guide-0-calm", "guide-1-explains", "guide-2-surprised", "guide-3-waves", "guide-4-cheers", "guide-5-thinks", "guide-6-points-up", "guide-7-whistles"];

    /// <summary>The medal of an award's rank, 1 to 5.</summary>
    public static Picture Award(int rank, float size = 256) => Art($"award-{Math.Clamp(rank, 1, 5)}", size);

    /// <summary>The crow in the coach's jacket.</summary>
    /// <param name="half">Down to the waist, to stand behind a speech card.</param>
    /// <param name="facesLeft">Mirrors him; side views look to the right otherwise.</param>
    public static Picture Guide(GuidePose pose, bool half = false, bool facesLeft = false)
    {
        // The width stays 1200 either way, so the half figure keeps the scale of the whole one and
        // only ends higher.
        var height = half ? 1030 : 1600;
        // The key has to name everything that changes the painting: pose, cut and direction.
        return Keep((pose, half, facesLeft), 1200, height, 0, (canvas, area) =>
        {
            canvas.Save();
            canvas.Fit(area, 1200, height);
            // Cuts the drawing at 1030; otherwise his legs would go on below the picture's lower
            // edge.
            if (half) canvas.ClipRect(new(0, 0, 1200, height), antialias: true);
            // Mirrors about x = 600, the middle of 1200, so that x = 100 lands on 1100 and he
            // stays inside the picture.
            if (facesLeft) canvas.Scale(-1, 1, 600, 0);
            Drawing.Get(guides[(int)pose]).PaintHere(canvas);
            canvas.Restore();
        });
    }

    /// <summary>The mown upper part of a dialog that has a picture instead of a round icon; 460 high.</summary>
    public static Picture DialogPitch() => Keep(0, 940, 460, 0, (canvas, area) =>
    {
        // Clips all that follows, so grass, stripes and chalk end together at the rounded upper
        // corners.
        using var edge = TopRounded(area, 48);
        canvas.Save();
        canvas.ClipRoundRect(edge, antialias: true);
        canvas.Fill(area, 0, Fill.Down(Color.Hex("0C5A44"), Color.Hex("1A8F5F")));
        PaintStripes(canvas, area, 0.05f);
        // The line lies at 62% of the height, about 285 of 460.
        var (chalk, middle) = (Palette.Chalk0.WithAlpha(0.85f), area.Top + area.Height * 0.62f);
        // The two halves of the line stop at the sides of the oval and leave its inside free. At a
        // width of 940 the left one goes from 0 to 116.
        canvas.Fill(new SKRect(area.Left, middle - 4, area.MidX - 354, middle + 4), 0, chalk);
        canvas.Fill(new SKRect(area.MidX + 354, middle - 4, area.Right, middle + 4), 0, chalk);
        using var circle = new SKPathBuilder();
        // Measured in fixed units from the middle, so in a wider area the oval keeps its size and
        // the lines beside it grow.
        circle.AddOval(new(area.MidX - 354, middle - 130, area.MidX + 354, middle + 130), SKPathDirection.Clockwise);
        using var line = circle.Detach();
        canvas.Line(line, 8, chalk);
        canvas.Restore();
    });

    /// <summary>A flat ball: the connection is lost.</summary>
    public static Picture FlatBall() => Keep(0, 660, 500, 0, (canvas, area) =>
    {
        canvas.Save();
        canvas.Fit(area, 660, 500);
        // Makes room for the air above the ball: its highest stroke starts at y = -48 and lands on
        // 6.
        canvas.Translate(20, 54);
        canvas.FillOval(new(-30, 372, 660, 452), Palette.Ink950.WithAlpha(0.35f));
        using var outline = SKPath.ParseSvgPathData("M196 12C228 6 262 26 300 44C400 96 490 160 556 218C584 242 580 262 572 292C562 340 552 372 530 388C500 406 400 424 290 424C200 424 110 412 60 392C24 360 12 300 16 250C22 170 60 110 120 50C150 20 170 14 196 12Z");
        // A second save inside the first: its restore ends the clip but keeps the scale and the
        // shift for the strokes that follow.
        canvas.Save();
        // Shade, seams and patches run past the outline in places, and the clip trims them to the
        // ball.
        canvas.ClipPath(outline, antialias: true);
        canvas.Fill(outline, Color.Hex("FBFCFA"));
        using var shade = SKPath.ParseSvgPathData("M380 430C440 400 500 360 580 240V430Z");
        canvas.Fill(shade, Color.Hex("9A97C8"));
        using var seams = SKPath.ParseSvgPathData("M60 100C110 80 160 86 196 92M196 92L234 248L112 364M234 248L416 292L470 224M416 292L436 430M112 364L150 430M112 364C70 340 40 310 16 280M196 92C220 76 250 70 274 76M274 76L300 96C350 110 400 124 430 140M300 96L262 46");
        canvas.Line(seams, 7, Color.Hex("B4C1BB"));
        using var patches = SKPath.ParseSvgPathData("M110 130C150 126 172 156 168 206C164 262 132 300 92 298C58 296 42 262 46 214C50 166 76 134 110 130ZM120 62C150 20 224 6 244 34C262 58 256 72 250 78C220 44 170 42 120 62ZM272 104C258 140 268 190 312 216C352 240 410 232 430 206L354 156ZM354 148C410 146 480 182 492 216C470 232 430 212 400 192ZM186 396C182 340 220 312 280 312C340 312 384 344 382 400C382 420 370 430 360 430H210C196 424 188 412 186 396ZM520 246C548 244 572 256 574 290C572 340 548 392 508 392C478 388 470 350 476 308C482 270 498 248 520 246ZM16 330L92 410H20Z");
        canvas.Fill(patches, Color.Hex("163C34"));
        canvas.Restore();
        using var fold = SKPath.ParseSvgPathData("M246 62C250 90 290 128 344 154C390 176 440 208 488 222");
        canvas.Line(fold, 11, Color.Hex("1B2A27"));
        // Drawn after the clip has ended, since the clip would take away the outer half of this
        // stroke. It also covers the cut edges of the patches.
        canvas.Line(outline, 11, Color.Hex("1B2A27"));
        using var air = SKPath.ParseSvgPathData("M410 -48C424 -20 396 10 416 50M494 -10C506 18 478 48 488 88M566 58C578 86 550 100 558 136");
        canvas.Line(air, 12, Palette.Chalk0);
        canvas.Restore();
    });

    /// <summary>A move on a tactics board, for the menu tile of the teams.</summary>
    public static Picture Tactics() => Keep(0, 480, 250, 0, (canvas, area) =>
    {
        canvas.Save();
        canvas.ClipRect(area, antialias: true);
        canvas.Translate(area.Left, area.Top);
        // Each axis has its own scale, so the board fills any area, and its circles turn into
        // ovals if the proportions differ from 480 x 250.
        canvas.Scale(area.Width / 480, area.Height / 250);
        // Each stripe is 61 wide at steps of 60, so the next one overlaps it and no seam shows
        // between them. The last ends at 481 and is clipped.
        for (var i = 0; i < 8; i++) canvas.Fill(new SKRect(i * 60, 0, i * 60 + 61, 250), 0, i % 2 == 0 ? lightGrass : darkGrass);
        // The open ends lie 10 outside the board, where the clip hides them.
        using var lines = SKPath.ParseSvgPathData("M240 -10V260M180 125A60 60 0 0 0 300 125A60 60 0 0 0 180 125M-10 52H52V198H-10M490 52H428V198H490");
        canvas.Line(lines, 5, chalkOnGrass);
        using var way = SKPath.ParseSvgPathData("M110 178C176 190 190 120 226 96C262 74 300 78 348 66");
        // Dashes of almost no length become dots through the round caps: each is about 9 across,
        // and the next follows after 19.1.
        using var dots = SKPathEffect.CreateDash([0.1f, 19], 0);
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 9, StrokeCap = SKStrokeCap.Round, Color = SKColors.White, PathEffect = dots };
        canvas.DrawPath(way, paint);
        using var tip = SKPath.ParseSvgPathData("M344 46L378 60L354 86");
        canvas.Line(tip, 9, Palette.Chalk0);
        // Players come last, so they lie over the lines and the dotted way.
        foreach (var (x, y, color) in (ReadOnlySpan<(float, float, Color)>)[
            (60, 76, Palette.Position(Contract.POSITION_ID.CB)), (60, 180, Palette.Position(Contract.POSITION_ID.CB)), (140, 126, Palette.Position(Contract.POSITION_ID.CB)),
            (230, 62, Palette.Position(Contract.POSITION_ID.CM)), (262, 188, Palette.Position(Contract.POSITION_ID.CM)), (392, 118, Palette.Position(Contract.POSITION_ID.ST))])
        {
            // The smaller disc on top leaves a white rim 5 wide.
            canvas.FillCircle(new(x, y), 26, Palette.Chalk0);
            canvas.FillCircle(new(x, y), 21, color);
        }
        canvas.Restore();
    });
}
