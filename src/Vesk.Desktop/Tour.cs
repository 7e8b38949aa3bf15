using Kiln;

namespace Vesk.Desktop;

/// <summary>
/// Goes through the first screens of the real program as a newcomer would, and keeps a picture of each. An empty picture, a
/// screen that never comes or an error line in the log is a failure.
/// </summary>
sealed class Tour(Launch launch, string folder)
{
    readonly Visitor visitor = new(launch.Host);
    readonly List<string> failures = [];
    int passed;

    /// <summary>The way. Add what a newcomer meets next.</summary>
    async Task Walk()
    {
        await Step("First picture", () => visitor.Sees(GameName.Read()));
    }

    /// <summary>The result is the program's exit code.</summary>
    public int Run()
    {
        Directory.CreateDirectory(folder);
        Log.Written += Judge;
        visitor.Go(Walk).Over.ContinueWith(_ => launch.Window.Close(), TaskScheduler.Default);
        launch.Window.Run();
        Log.Written -= Judge;
        foreach (var failure in failures) Console.WriteLine($"Failed: {failure}");
        Console.WriteLine($"{passed} passed, {failures.Count} failed");
        return failures.Count == 0 && passed > 0 ? 0 : 1;
    }

    /// <summary>Waits for a screen and looks at it.</summary>
    async Task Step(string name, Func<Task<bool>> comes)
    {
        var problem = await comes() ? visitor.SaveScreen(Path.Combine(folder, name + ".png")) : "It did not come.";
        Console.WriteLine($"{name}: {problem ?? "seen"}");
        if (problem == null) passed++;
        else failures.Add($"{name}: {problem}");
    }

    void Judge(LogLine line)
    {
        if (line.IsError) lock (failures) failures.Add($"The log says: {line.Text}");
    }
}
