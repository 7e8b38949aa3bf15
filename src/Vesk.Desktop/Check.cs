/*
 * Plays the API tests inside the running game and turns the outcome into an exit code.
 * WithoutTrace gives a Launch a temporary data folder. Run starts Play and then stays in the
 * window's loop until the window closes, which the end of Play brings about.
 */
using Vesk.DevTools;

namespace Vesk.Desktop;

/// <summary>Runs the categories of <see cref="APITest"/> in turn, each up to its first failure.</summary>
sealed class Check(Launch launch)
{
    int passed, failed;

    /// <summary>Runs on temporary data.</summary>
    public static int WithoutTrace(LaunchOptions options)
    {
        var folder = Directory.CreateTempSubdirectory("vesk-check-").FullName;
        try
        {
            // The using disposes launch before the finally block deletes the folder it was given.
            using var launch = new Launch(options with { DataFolder = folder });
            return launch.Run();
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <param name="names">All if empty.</param>
    /// <returns>The program's exit code.</returns>
    public int Run(IReadOnlyList<string> names)
    {
        var categories = names.Count == 0 ? Enum.GetValues<APITest.Category>() : [.. names.Select(name => Enum.Parse<APITest.Category>(name, ignoreCase: true))];
        // Counts each category as failed until Play sees it pass, so a failed sign-in or a window
        // closed early still gives exit code 1: with 2 of 3 passed, 1 is left.
        failed = categories.Length;
        // The continuation also runs when Play throws, so the window doesn't stay open after a
        // failure.
        launch.Waits.Run(() => Play(categories)).Over.ContinueWith(_ => launch.Window.Close(), TaskScheduler.Default);
        launch.Window.Run();
        return failed == 0 ? 0 : 1;
    }

    async Task Play(IEnumerable<APITest.Category> categories)
    {
        await launch.Waits.Own(launch.Content);
        await new DeveloperVisit(launch.Waits).SignIn(nameof(APITest));
        var test = Kiln.Scenes.First<APITest>()!;
        foreach (var category in categories)
        {
            var watch = System.Diagnostics.Stopwatch.StartNew();
            var problem = await launch.Waits.Own(test.Run(category));
            Console.WriteLine($"{category,-30} {test.Judge.Passed,4} passed {watch.Elapsed.TotalSeconds,6:0.0} s{(problem == null ? "" : $"\n  {problem}")}");
            passed += test.Judge.Passed;
            if (problem == null) failed--;
        }
        Console.WriteLine($"{passed} passed, {failed} failed");
    }
}
