/*
 * Measures frame times from within a game. Join waits on a background thread for the host, then
 * posts Begin to the main thread, which hooks into three phases of the frame. End does the rest
 * frame by frame: it waits for the scene, lets 10 seconds pass, collects samples for 20 more, then
 * prints the median milliseconds and, per sample, processor milliseconds and new pages. Finally it
 * saves a picture and exits the process.
 */
using System.Diagnostics;
using System.Globalization;
using Kiln;

namespace Vesk.Benchmarks.Frames;

/// <summary>Waits in a running game until a scene has settled, measures its frames, prints the results and ends the game.</summary>
sealed class FrameMeter(MeasuredScene scene)
{
    const double Settling = 10, Measuring = 20;

    readonly List<double> milliseconds = [];
    /// <summary>
    /// Infinity means that the scene hasn't been ready yet; the first ready frame sets the time
    /// once.
    /// </summary>
    double readyAt = double.PositiveInfinity;
    TimeSpan processor;
    long begun, pages;
    bool isDrawn;

    public static void Join(string scene)
    {
        var meter = new FrameMeter(MeasuredScene.Named(scene));
        new Thread(() =>
        {
            while (!KilnHost.Exists) Thread.Sleep(500);
            Thread.Sleep(500);
            MainThread.Post(meter.Begin);
        }) { IsBackground = true }.Start();
    }

    void Begin()
    {
        var systems = KilnHost.Current.Systems;
        // Clearing isDrawn here keeps frames that skip the drawing phase out of the samples.
        systems.Add(FramePhase.Input, () => (begun, isDrawn) = (Stopwatch.GetTimestamp(), false));
        systems.Add(FramePhase.Drawing, () => isDrawn = true);
        systems.Add(FramePhase.End, End);
    }

    void End()
    {
        // Taken before IsReady, which may do work of its own that mustn't count as part of the
        // frame.
        var took = Stopwatch.GetElapsedTime(begun).TotalMilliseconds;
        if (!scene.IsReady()) return;
        if (double.IsPositiveInfinity(readyAt)) readyAt = Time.UnscaledNow;
        if (Time.UnscaledNow < readyAt + Settling) return;
        // Renewed until the first sample is stored, so undrawn frames before it don't count.
        if (milliseconds.Count == 0) (pages, processor) = (NewPages(), Environment.CpuUsage.TotalTime);
        if (isDrawn) milliseconds.Add(took);
        if (Time.UnscaledNow < readyAt + Settling + Measuring) return;
        // With an even count this is the upper of the two middle values: of 4 samples, the third
        // smallest.
        var median = milliseconds.Order().ElementAt(milliseconds.Count / 2);
        var ofProcessor = (Environment.CpuUsage.TotalTime - processor).TotalMilliseconds / milliseconds.Count;
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"measured {median:0.0} {ofProcessor:0.0} {(NewPages() - pages) / milliseconds.Count}"));
        File.WriteAllBytes(Environment.GetEnvironmentVariable("FRAMES_PICTURE")!, Screen.Capture()!.ToPng());
        Environment.Exit(0);
    }

    /// <summary>Memory pages that the system has zeroed and handed out since the start.</summary>
    static long NewPages() => long.Parse(File.ReadAllText("/proc/self/stat").Split(' ')[9], CultureInfo.InvariantCulture);
}
