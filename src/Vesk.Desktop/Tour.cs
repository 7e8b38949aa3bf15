using Kiln;

namespace Vesk.Desktop;

/// <summary>
/// Goes through the first screens of the real program as a new player would, and saves a screenshot of each. A blank
/// screenshot, a screen that never appears or an error in the log is a failure.
/// </summary>
sealed class Tour(Launch launch, string folder)
{
    readonly Visitor visitor = new(launch.Host);
    readonly List<string> failures = [];
    int passed;

    /// <summary>The path of a new or returning player. Add the screens that come next.</summary>
    async Task Walk()
    {
        await Step("Start", () => visitor.Waits(() => Scenes.Find(FirstPicture.SceneName) != null || SystemBuilder.IsInitializeStarted.CurrentValue));
        await Step("Title", () => visitor.Sees(GameText.GetText("Label_Title_Touch")));
        await visitor.Presses(GameText.GetText("Label_Title_Touch"));
        if (UserConfig.UserKey == default)
        {
            await Step("Terms", "Label_Terms_Accept");
            await Step("Location", "OK");
            await Step("Sign-in", () => visitor.Sees(GameText.GetText("Label_SignIn_Title")));
            // The first button names the last player, if there is one.
            await visitor.Presses(Scenes.Find(SceneNames.SnsLink)?.All<ButtonFace>().First().Text ?? "");
        }
        await Step("Map", "Label_Map_Menu");
        await Step("Menu", "Label_Menu_Options");
        await Step("Options", () => visitor.Sees(GameText.GetText("Label_Options_Music")));
    }

    /// <summary>Returns the program's exit code.</summary>
    public int Run()
    {
        Directory.CreateDirectory(folder);
        // Notices differ from day to day.
        Doors.SkipsNotices = true;
        Log.Written += Judge;
        visitor.Go(Walk).Over.ContinueWith(_ => launch.Window.Close(), TaskScheduler.Default);
        launch.Window.Run();
        Log.Written -= Judge;
        foreach (var failure in failures) Console.WriteLine($"Failed: {failure}");
        Console.WriteLine($"{passed} passed, {failures.Count} failed");
        return failures.Count == 0 && passed > 0 ? 0 : 1;
    }

    /// <summary>Waits for a screen and leaves it by a button.</summary>
    async Task Step(string name, string button)
    {
        await Step(name, () => visitor.Sees(GameText.GetText(button)));
        await visitor.Presses(GameText.GetText(button));
    }

    /// <summary>Waits for a screen to appear and settle, then takes a screenshot.</summary>
    async Task Step(string name, Func<Task<bool>> comes)
    {
        var hasCome = await comes();
        await visitor.Rests();
        var problem = hasCome ? visitor.SaveScreen(Path.Combine(folder, name + ".png")) : "It didn't appear.";
        Console.WriteLine($"{name}: {problem ?? "seen"}");
        if (problem == null) passed++;
        else Fail($"{name}: {problem}");
    }

    void Judge(LogLine line)
    {
        if (line.IsError) Fail($"The log says: {line.Text}");
    }

    /// <summary>Called by other threads as well.</summary>
    void Fail(string what)
    {
        lock (failures) failures.Add(what);
    }
}
