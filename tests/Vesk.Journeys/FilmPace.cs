/*
 * Draws a scene for a set number of frames, measures each one and writes a table per film scene to
 * the temporary folder. The test first runs frames until the main channel of DemoManager shows
 * something, so that loading isn't measured, and then collects a Frame per drawn frame. Report
 * groups them by that channel's key, Line turns a group into a row, and Share picks the values out
 * of the sorted numbers. The test fails if the median frame is too slow, with the table as its
 * message.
 */
using System.Diagnostics;
using System.Globalization;
using System.Runtime;
using Kiln;
using Vesk.Cutscene;
using Vesk.Desktop;
using Vesk.Duel;
using Vesk.Tests.Duel;

namespace Vesk.Journeys;

/// <summary>
/// Measures films alone or a whole duel, frame by frame, as they are drawn on this computer. VESK_FILMS says how many seconds;
/// the tables are kept in the folder for temporary files. On a busy machine, processor time says more than the clock.
/// </summary>
public sealed class FilmPace : IDisposable
{
    /// <summary>
    /// Without a readable number it is 0, and the tests are skipped.
    /// </summary>
    static readonly int seconds = int.TryParse(Environment.GetEnvironmentVariable("VESK_FILMS"), out var number) ? number : 0;

    /// <summary>
    /// The test class is created anew for each case, so both scenes have an empty data folder and a
    /// list of their own.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("films").FullName;
    readonly List<Frame> frames = [];

    [SkippableFilms]
    [InlineData("FilmRound")]
    [InlineData(SceneNames.Duel)]
    public void Frames_are_drawn_in_time(string scene)
    {
        var hand = new Hand(Temper.Calm);
        using var launch = new Launch(new() { DataFolder = folder, IsVirtual = true, Size = new(540, 960), Scenes = [scene], IsDeveloper = true });
        while (DemoManager.Instance?.KeyOf(DemoManager.MainDemoChannel) == null) launch.Window.RunFrame();
        // Sixty frames count as a second: 10 asks for 600 frames, however long they really take to
        // draw.
        for (var left = seconds * 60; left > 0; left--)
        {
            // The four counters are read just before the frame and subtracted after it, so that
            // what remains belongs to this frame. They must stay on this thread, since two of them
            // are counted per thread.
            var (start, own, compiling, all) = (Stopwatch.GetTimestamp(), ThreadTime(), JitInfo.GetCompilationTime(currentThread: true), Environment.CpuUsage.TotalTime);
            launch.Window.RunFrame();
            // In a duel somebody has to play, or it wouldn't go on. The hand acts before the
            // counters are read again, so its small share is measured too.
            if (Scenes.First<DuelSystem>() != null) hand.Act();
            frames.Add(new(DemoManager.Instance?.KeyOf(DemoManager.MainDemoChannel) ?? "nothing", Stopwatch.GetElapsedTime(start).TotalMilliseconds,
                ThreadTime() - own, (JitInfo.GetCompilationTime(currentThread: true) - compiling).TotalMilliseconds, (Environment.CpuUsage.TotalTime - all).TotalMilliseconds));
        }
        var report = Report();
        File.WriteAllText(Path.Combine(Path.GetTempPath(), $"{scene}.txt"), report);
        // Half of the frames must stay below 12 milliseconds. At 60 frames a second there are
        // about 16.7 for each.
        Assert.True(Share(frames, 0.5, frame => frame.Clock) < 12, report);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>Processor time that the drawing thread has used, in milliseconds; waiting doesn't count. 0 where it isn't known.</summary>
    static double ThreadTime() => File.Exists("/proc/thread-self/schedstat")
        ? double.Parse(File.ReadAllText("/proc/thread-self/schedstat").Split(' ')[0], CultureInfo.InvariantCulture) / 1e6 : 0;

    string Report()
    {
        var lines = new List<string>
        {
            "                                       |         clock          |   the thread that draws         | all",
            "scene                           frames |   half    9/10    most |   half    9/10    most   first3 |   half"
        };
        lines.AddRange(frames.GroupBy(frame => frame.Scene).Select(scene => Line(scene.Key, [.. scene])));
        lines.Add(Line("all", frames));
        lines.Add("The longest:                            clock thread compil all");
        // The 25 frames that took most processor time on the drawing thread, put back into the
        // order in which they were shown.
        lines.AddRange(frames.Index().OrderByDescending(frame => frame.Item.Thread).Take(25).OrderBy(frame => frame.Index)
            .Select(frame => string.Create(CultureInfo.InvariantCulture, $"{frame.Index,6} {frame.Item.Scene,-30} {frame.Item.Clock,6:0.0} {frame.Item.Thread,6:0.0} {frame.Item.Compiling,6:0.0} {frame.Item.Process,6:0.0}")));
        return string.Join('\n', lines) + "\n";
    }

    string Line(string name, IReadOnlyList<Frame> shown)
    {
        // A scene may be played more than once.
        var beginnings = frames.Index().Where(frame => frame.Item.Scene == name && (frame.Index < 3 || frames[frame.Index - 3].Scene != name)).Select(frame => frame.Item);
        double[] numbers =
        [
            Share(shown, 0.5, Clock), Share(shown, 0.9, Clock), Share(shown, 1, Clock), Share(shown, 0.5, Thread), Share(shown, 0.9, Thread), Share(shown, 1, Thread),
            Share(beginnings, 1, Thread), Share(shown, 0.5, frame => frame.Process)
        ];
        // The bars stand before the numbers 0, 3 and 7, where the heading has its groups. A number
        // added above has to move both.
        return $"{name,-30} {shown.Count,7} {string.Concat(numbers.Select((number, i) => (i is 0 or 3 or 7 ? " |" : " ") + number.ToString("0.0", CultureInfo.InvariantCulture).PadLeft(7)))}";

        static double Clock(Frame frame) => frame.Clock;
        static double Thread(Frame frame) => frame.Thread;
    }

    /// <summary>
    /// Sorts the numbers and takes the one at that share of the way, rounded down: of ten values,
    /// 0.5 takes the fifth, 0.9 the ninth and 1 the largest. An empty group gives 0.
    /// </summary>
    static double Share(IEnumerable<Frame> frames, double share, Func<Frame, double> number) =>
        frames.Select(number).Order().ToArray() is { Length: > 0 } all ? all[(int)((all.Length - 1) * share)] : 0;

    /// <param name="Thread">Of the thread that draws, compiling included; <paramref name="Process"/> is all threads together.</param>
    sealed record Frame(string Scene, double Clock, double Thread, double Compiling, double Process);

    sealed class SkippableFilmsAttribute : TheoryAttribute
    {
        public SkippableFilmsAttribute()
        {
            if (seconds == 0) Skip = "Set VESK_FILMS to measure.";
        }
    }
}
