using Kiln;
using Vesk.Content.Cutscenes;
using Vesk.Cutscene;
using Vesk.Duel;

namespace Vesk.Desktop;

/// <summary>
/// Takes screenshots of scenes. Some stand alone; a screen of the game opens over the map, for a user with some belongings,
/// which only a server in developer mode allows.
/// </summary>
sealed class Screenshots(Launch launch, string folder)
{
    const double Patience = 60, Settling = 1.5;

    bool isPlaying;
    bool hasFailed;

    /// <summary>Takes the named scenes, or all standalone ones. Returns the program's exit code.</summary>
    public int Take(IReadOnlyList<string> names)
    {
        Directory.CreateDirectory(folder);
        RunUntil(() => launch.Content.IsCompleted);
        // A film named by itself gets more strips.
        foreach (var key in names.Where(CutsceneBook.Has)) Scenes.Learn(new FilmSheet(key, key) { Lines = 7 });
        names = [.. names.SelectMany(Named)];
        var missing = names.Where(name => !Scenes.Knows(name)).ToArray();
        foreach (var name in missing) Console.Error.WriteLine($"There is no scene \"{name}\".");
        var chosen = names.Count > 0 ? names.Except(missing).ToArray() : Scenes.Showcases.Select(scene => scene.Name).ToArray();
        if (chosen.Length == 0) Console.WriteLine($"These can be shown on their own: {string.Join(", ", Scenes.Showcases.Select(scene => scene.Name))}");
        foreach (var name in chosen)
        {
            if (Scenes.Showcases.FirstOrDefault(scene => scene.Name == name) is { } showcase) Take(showcase);
            else if (name == SceneNames.Title) TakeTitle();
            else TakeScreen(name);
        }
        return missing.Length == 0 && !hasFailed ? 0 : 1;
    }

    /// <summary>Expands "Films*" to all names with that prefix.</summary>
    static IEnumerable<string> Named(string name) =>
        name.EndsWith('*') && !Scenes.Knows(name) ? Scenes.Showcases.Select(scene => scene.Name).Where(known => known.StartsWith(name[..^1], StringComparison.Ordinal)) : [name];

    void Take(Showcase scene)
    {
        isPlaying = false;
        var loading = Scenes.LoadAlone(scene.Name);
        launch.Window.RunFrame();
        if (loading.Exception is { } failure)
        {
            hasFailed = true;
            Log.Error(failure.GetBaseException(), $"The scene {scene.Name} could not be built");
            return;
        }
        RunUntil(() => scene.IsReady);
        Run(scene.Seconds);
        Save(scene.Name);
    }

    void TakeTitle()
    {
        isPlaying = false;
        SystemBuilder.ForceReboot();
        launch.Window.RunFrame();
        RunUntil(() => SystemBuilder.IsInitialized.CurrentValue);
        // Waits for the title's letters to land.
        Settle();
        Settle();
        Save(SceneNames.Title);
    }

    void TakeScreen(string name)
    {
        // Some screens leave the map, and none may start with the duel or stadium of the one before.
        if (!isPlaying || !Scenes.IsLoaded(SceneNames.Map)) Play();
        WorldManager.BeginDuel(DuelMode.Invalid);
        WorldManager.SetCurrentStadiumInfo(new());
        var scene = DuelScreens.Prepared(name);
        if (name != SceneNames.Map)
        {
            KilnSceneManager.Instance.LoadScene(scene);
            RunUntil(() => Scenes.IsLoaded(scene));
        }
        Settle();
        // The invited player appears last.
        if (name == SceneNames.Invitation) Run(4);
        var isOverMap = Scenes.IsLoaded(SceneNames.Map);
        if (!isOverMap)
        {
            // A stadium or duel reloads as the only scene, and takes a while to build.
            RunUntil(() => Scenes.IsLoaded(scene));
            Settle();
            RunUntil(() => VuiUIManager.Instance is { ConnectingUI.IsOpen: false });
            Settle();
        }
        RunUntil(() => LatePictures.AreThere && DuelScreens.HasShownAll);
        Run(0.3);
        Save(name);
        if (isOverMap && name != SceneNames.Map) KilnSceneManager.Instance.UnloadScene(scene).Forget();
        // Its dialogs don't belong in the next screenshot.
        foreach (var kind in Enum.GetValues<Dialogs.Kind>()) Dialogs.Instance?.CloseDialog(kind);
    }

    void Play()
    {
        isPlaying = Doors.SkipsCheckInBonus = true;
        var beginning = launch.Waits.Run(() => new DeveloperVisit(launch.Waits).Begin(isForMap: false));
        RunUntil(() => beginning.IsOver);
        Settle();
    }

    void Run(double seconds)
    {
        for (var end = Time.UnscaledNow + seconds; Time.UnscaledNow < end;) launch.Window.RunFrame();
    }

    /// <summary>Waits in game time and in real time, since images are made in the background.</summary>
    void Settle()
    {
        var end = DateTime.UtcNow.AddSeconds(Settling);
        Run(Settling);
        RunUntil(() => DateTime.UtcNow > end);
    }

    void RunUntil(Func<bool> condition)
    {
        for (var end = DateTime.UtcNow.AddSeconds(Patience); !condition(); launch.Window.RunFrame())
            if (DateTime.UtcNow > end) throw new LaunchException("That took too long. See the log for details.");
    }

    void Save(string name)
    {
        var path = Path.Combine(folder, name + ".png");
        File.WriteAllBytes(path, Screen.Capture()!.ToPng());
        Console.WriteLine(path);
    }
}
