/*
 * Measures how long a frame takes and how much it allocates, as a whole and part by part, on a
 * canvas of 150 icons with labels. Speed builds the scene and hands each piece of work to Measure,
 * which runs it many times and writes the averages to the test output; nothing is asserted. The
 * scene is shared, so later measurements start from what earlier ones left behind.
 */
using System.Diagnostics;
using System.Numerics;
using SkiaSharp;
using Xunit.Abstractions;

namespace Kiln.Tests;

public sealed class Tmp(ITestOutputHelper output) : UiTest
{
    [Fact]
    public void Speed()
    {
        var icon = SkiaPictures.Draw(new(100, 100), static (canvas, area) =>
        {
            using var paint = new SKPaint { Color = SKColors.Green, IsAntialias = true };
            canvas.DrawRoundRect(area, 20, 20, paint);
        });
        var rects = new List<RectTransform>();
        for (var i = 0; i < 150; i++)
        {
            var image = Put(new Image { Picture = icon }, 100, 60, i % 10 * 100 - 450, i / 10 * 110 - 800);
            var label = Put(new Label { Text = $"Label {i}", Style = new("Regular", 28) }, 100, 40, 0, 0, image.Actor);
            rects.Add(image.Rect);
            rects.Add(label.Rect);
        }
        // Throws away what is drawn, so the paint figures hold the canvas's own work and not that
        // of filling pixels.
        using var target = new SKNoDrawCanvas(540, 960);
        void Frame()
        {
            Host.Step();
            _ = ((ICanvasPainter)Canvas).Version;
            Canvas.Paint(target, new(540, 960), true);
        }
        // Warms up first, so that compiled code and caches have settled before anything is timed.
        for (var i = 0; i < 500; i++) Frame();
        Measure("still", Frame);
        Measure("step", () => Host.Step());
        // Shutdown is left out because the measurements after it still need a running host.
        foreach (var phase in Enum.GetValues<FramePhase>().Where(phase => phase != FramePhase.Shutdown)) Measure($"phase {phase}", () => Host.Systems.Run(phase));
        Measure("late", () => { Host.Objects.RunLateUpdates(); Host.Objects.RunFixedUpdates(); });
        Measure("input", Host.Ui.TakeInput);
        Measure("arrange", Host.Ui.Arrange);
        Measure("version", () => _ = ((ICanvasPainter)Canvas).Version);
        Measure("paint", () => Canvas.Paint(target, new(540, 960), true));
        Measure("objects", () => { Host.Objects.RunStarts(); Host.Objects.RunUpdates(); Host.Objects.BuryTheDead(); });
        Measure("tweens", () => Host.Tweens.Step(0.1, 0.1));
        Measure("waits", () => Host.Waits.Step());
        Measure("main", () => Host.MainThread.Drain());
        Measure("clock", () => R3Clock.Step());
        Measure("scenes", () => { Host.Scenes.Serve(); Host.Scenes.ReportLoaded(); });
        var n = 0;
        void Move()
        {
            n++;
            // Alternates between -1 and 1, so everything moves in each frame yet stays where it
            // was over an even number of calls.
            foreach (var rect in rects) rect.AnchoredPosition += new Vector2(n % 2 == 0 ? 1 : -1, 0);
            Frame();
        }
        for (var i = 0; i < 500; i++) Move();
        Measure("moving", Move);
        var labels = Scene.All<Label>().ToArray();
        void Run()
        {
            n++;
            // Every text changes with each call, but the numbers move on by 7 only, so most of
            // them stood on another label one frame earlier.
            for (var i = 0; i < labels.Length; i++) labels[i].Text = $"{n * 7 + i}";
            Frame();
        }
        for (var i = 0; i < 500; i++) Run();
        Measure("all texts changing", Run);
        var touch = new TestPointer();
        Measure("hover", () =>
        {
            // Moves by one each time and jumps back after 50, so the pointer is never still.
            touch.MoveTo(new Vector2(200 + n++ % 50, 300));
            Frame();
        });
    }

    void Measure(string name, Action frame)
    {
        for (var i = 0; i < 300; i++) frame();
        GC.Collect();
        // Counts this thread only; what workers allocate does not appear.
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        var watch = Stopwatch.StartNew();
        for (var i = 0; i < 1000; i++) frame();
        // Dividing the total milliseconds by the 1000 runs gives the time of one. The bytes are
        // divided as integers, so less than one byte per run shows as 0.
        output.WriteLine($"{name}: {watch.Elapsed.TotalMilliseconds / 1000:0.0000} ms, {(GC.GetAllocatedBytesForCurrentThread() - bytes) / 1000} bytes");
    }
}
