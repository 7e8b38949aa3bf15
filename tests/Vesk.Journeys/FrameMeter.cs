/*
 * Measures frames between Begin and End and appends one line of figures per stretch to a text
 * file. Begin clears the list and notes the starting times, Measure runs a frame and adds its two
 * durations, and End sums up. At least one frame has to be measured before End, because Spread
 * reads the last element of the list.
 */
using System.Diagnostics;
using System.Globalization;

namespace Vesk.Journeys;

/// <summary>Times frames one by one and writes a line about them.</summary>
sealed class FrameMeter
{
    static readonly TimeSpan frameLength = TimeSpan.FromSeconds(1 / 60.0);

    readonly List<(double Wall, double Thread)> frames = [];
    readonly string file;
    TimeSpan processor;
    long begunAt;
    bool isSteady;

    public FrameMeter(string file)
    {
        this.file = file;
        // AppendAllText makes the file but not its folder.
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        Write($"{DateTime.Now:yyyy-MM-dd HH:mm}, load {Load()}");
        Write("                     seconds frames | wall ms: median    99%  worst | main thread ms: median    99%  worst | all threads ms");
    }

    public bool IsOn { get; private set; }

    /// <param name="steady">Sixty frames a second and no more, so that workers have the time that they have in play.</param>
    public void Begin(bool steady)
    {
        frames.Clear();
        (IsOn, isSteady, begunAt, processor) = (true, steady, Stopwatch.GetTimestamp(), Environment.CpuUsage.TotalTime);
    }

    public void Measure(Action frame)
    {
        var (start, thread) = (Stopwatch.GetTimestamp(), ThreadTime());
        frame();
        // Taken before the sleep, so the pause counts in the seconds of the line but not in the
        // frame's own time.
        var wall = Stopwatch.GetElapsedTime(start);
        frames.Add((wall.TotalMilliseconds, ThreadTime() - thread));
        // A steady frame that took 6 ms sleeps for about 10.7 ms more.
        if (isSteady && wall < frameLength) Thread.Sleep(frameLength - wall);
    }

    public void End(string name)
    {
        IsOn = false;
        // Processor time of the whole process shared out over the frames: 600 ms in 300 frames
        // gives 2.0.
        var all = (Environment.CpuUsage.TotalTime - processor).TotalMilliseconds / frames.Count;
        var seconds = Stopwatch.GetElapsedTime(begunAt).TotalSeconds;
        Write(string.Create(CultureInfo.InvariantCulture, $"{name,-20} {seconds,7:0.0} {frames.Count,6} |           {Spread(frame => frame.Wall)} |                  {Spread(frame => frame.Thread)} | {all,14:0.0}"));
    }

    void Write(string line) => File.AppendAllText(file, line + "\n");

    string Spread(Func<(double Wall, double Thread), double> valueOf)
    {
        // Sorted, so a place in the array is a rank. Of 200 values the median is at index 100, the
        // 99% at 198 and the worst at 199. Up to 100 values, the 99% and the worst are the same
        // one.
        var values = frames.Select(valueOf).Order().ToArray();
        return string.Create(CultureInfo.InvariantCulture, $"{values[values.Length / 2],6:0.0} {values[values.Length * 99 / 100],6:0.0} {values[^1],6:0.0}");
    }

    static string Load() => OperatingSystem.IsLinux() ? File.ReadAllText("/proc/loadavg").Split(' ')[0] : "unknown";

    /// <summary>Milliseconds that this thread has used the processor; 0 where it isn't known.</summary>
    static double ThreadTime() =>
        OperatingSystem.IsLinux() ? double.Parse(File.ReadAllText("/proc/thread-self/schedstat").Split(' ')[0], CultureInfo.InvariantCulture) / 1e6 : 0;
}
