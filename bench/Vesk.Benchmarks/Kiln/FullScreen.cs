/*
 * Measures the processor's share of a frame by stepping the host and painting one canvas. Prepare
 * fills the canvas with 150 pictures, each with a label as its child. The other two benchmarks
 * change something and then call Still, so their distance from this baseline is the cost of the
 * change.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using BenchmarkDotNet.Attributes;
using Kiln;
using SkiaSharp;

namespace Vesk.Benchmarks.Kiln;

/// <summary>
/// Whole frames of a screen with 150 pictures and 150 labels, not counting the graphics card. The
/// target discards whatever is painted on it.
/// </summary>
[MemoryDiagnoser]
public class FullScreen
{
    readonly List<RectTransform> rects = [];
    readonly List<Label> labels = [];
    readonly SKNoDrawCanvas target = new(540, 960);
    KilnHost host = null!;
    Canvas canvas = null!;
    int frames;

    [GlobalSetup]
    public void Prepare()
    {
        host = new();
        AddFont();
        canvas = Scenes.Kept.Add(Actor.WithRect("Canvas")).Add(new Canvas());
        // All 150 images share this one picture.
        var plate = SkiaPictures.Draw(new(100, 60), static (canvas, area) =>
        {
            using var paint = new SKPaint { Color = SKColors.Green, IsAntialias = true };
            canvas.DrawRoundRect(area, 20, 20, paint);
        });
        for (var i = 0; i < 150; i++) Add(plate, i);
        // Runs sixty frames beforehand so that the costs of the first ones stay out of the
        // results.
        for (var i = 0; i < 60; i++)
        {
            Still();
            Thread.Sleep(5);
        }
    }

    [GlobalCleanup]
    public void End() => host.Dispose();

    [Benchmark(Baseline = true)]
    public void Still()
    {
        host.Step();
        // The value is discarded; reading it is part of the measured frame.
        _ = ((ICanvasPainter)canvas).Version;
        canvas.Paint(target, new(540, 960), usesRasters: true);
    }

    [Benchmark]
    public void EverythingMoves()
    {
        // Alternates between -1 and 1, so positions don't drift away however often this runs. A
        // label moves with its parent as well as by itself.
        var way = new Vector2(frames++ % 2 * 2 - 1, 0);
        foreach (var rect in rects) rect.AnchoredPosition += way;
        Still();
    }

    /// <summary>Each text is new: none has been shown before.</summary>
    [Benchmark]
    public void EveryTextChanges()
    {
        frames++;
        // Steps of 150 keep the numbers of successive calls apart: 150 to 299 first, then 300 to
        // 449.
        for (var i = 0; i < labels.Count; i++) labels[i].Text = $"{frames * 150 + i}";
        Still();
    }

    void Add(Picture plate, int number)
    {
        // Ten columns and fifteen rows: number 0 lies at (-450, -800), number 149 at (450, 740).
        var place = new Vector2(number % 10 * 100 - 450, number / 10 * 110 - 800);
        var picture = Actor.WithRect("Picture", rect => rect.Place(new(0.5f), place, new(100, 60)));
        picture.Add(new Image { Picture = plate });
        var text = Actor.WithRect("Text", rect => rect.Place(new(0.5f), Vector2.Zero, new(100, 40)));
        labels.Add(text.Add(new Label { Text = $"Label {number}", Style = new("Regular", 28) }));
        canvas.Actor.With(picture.With(text));
        rects.AddRange(picture.Rect, text.Rect);
    }

    /// <summary>
    /// The compiler fills in the path of this source file, and three folders above its own is the
    /// root that holds the fonts. The sources must therefore still be where they were built.
    /// </summary>
    static void AddFont([CallerFilePath] string here = "")
    {
        var root = Path.GetFullPath(Path.Combine(Path.GetDirectoryName(here)!, "..", "..", ".."));
        Fonts.Add("Regular", Path.Combine(root, "data", "look", "fonts", "Text-Regular.ttf"), 1.34f);
    }
}
