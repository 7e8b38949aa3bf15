using Kiln;
using Vesk.Content.Cutscenes;
using Vesk.Cutscene;
using Vesk.Duel;

namespace Vesk.Desktop;

/// <summary>
/// Takes pictures of scenes. Some can be shown by themselves; a screen of the game opens over the map, for a user who owns
/// something, which only a developer's server allows.
/// </summary>
sealed class Shots(Launch launch, string folder)
{
    const double Patience = 60, Settling = 1.5;

    bool isPlaying;
    bool hasFailed;

    /// <summary>Without names, all that stand by themselves. The result is the program's exit code.</summary>
    public int Take(IReadOnlyList<string> names)
    {
        Directory.CreateDirectory(folder);
        RunUntil(() => launch.Content.IsCompleted);
        // A film by its own name is looked at closely.
        foreach (var key in names.Where(CutsceneBook.Has)) Scenes.Learn(new FilmSheet(key, key) { Lines = 7 });
        names = [.. names.SelectMany(Named)];
        var missing = names.Where(name => !Scenes.Knows(name)).ToArray();
        foreach (var name in missing) Console.Error.WriteLine($"There is no scene \"{name}\".");
        var chosen = names.Count > 0 ? names.Except(missing).ToArray() : Scenes.Showcases.Select(scene => scene.Name).ToArray();
        if (chosen.Length == 0) Console.WriteLine($"These can be shown by themselves: {string.Join(", ", Scenes.Showcases.Select(scene => scene.Name))}");
        foreach (var name in chosen)
        {
            if (Scenes.Showcases.FirstOrDefault(scene => scene.Name == name) is { } showcase) Take(showcase);
            else if (name == SceneNames.Title) TakeTitle();
            else TakeScreen(name);
        }
        return missing.Length == 0 && !hasFailed ? 0 : 1;
    }

    /// <summary>"Films*" stands for all that begin so.</summary>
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
        // The letters of its name land first.
        Settle();
        Settle();
        Save(SceneNames.Title);
    }

    void TakeScreen(string name)
    {
        // Some screens leave the map, and none shall find the duel or the stadium of the one before.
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
        // Who is invited shows himself last.
        if (name == SceneNames.Invitation) Run(4);
        var isOverMap = Scenes.IsLoaded(SceneNames.Map);
        if (!isOverMap)
        {
            // A stadium or a duel begins once more, alone, and has much to build.
            RunUntil(() => Scenes.IsLoaded(scene));
            Settle();
            RunUntil(() => VuiUIManager.Instance is { ConnectingUI.IsOpen: false });
            Settle();
        }
        RunUntil(() => LatePictures.AreThere && DuelScreens.IsTold);
        Run(0.3);
        Save(name);
        if (isOverMap && name != SceneNames.Map) KilnSceneManager.Instance.UnloadScene(scene).Forget();
        // What it had to say doesn't belong on the next picture.
        foreach (var kind in Enum.GetValues<Dialogs.Kind>()) Dialogs.Instance?.CloseDialog(kind);
    }

    void Play()
    {
        isPlaying = true;
        var beginning = launch.Waits.Run(() => new DeveloperVisit(launch.Waits).Begin(isForMap: false));
        RunUntil(() => beginning.IsOver);
        Settle();
    }

    void Run(double seconds)
    {
        for (var end = Time.UnscaledNow + seconds; Time.UnscaledNow < end;) launch.Window.RunFrame();
    }

    /// <summary>As long on the clock as in the game, since pictures are made meanwhile.</summary>
    void Settle()
    {
        var end = DateTime.UtcNow.AddSeconds(Settling);
        Run(Settling);
        RunUntil(() => DateTime.UtcNow > end);
    }

    void RunUntil(Func<bool> condition)
    {
        for (var end = DateTime.UtcNow.AddSeconds(Patience); !condition(); launch.Window.RunFrame())
            if (DateTime.UtcNow > end) throw new LaunchException("That took too long. The log tells more.");
    }

    void Save(string name)
    {
        var path = Path.Combine(folder, name + ".png");
        File.WriteAllBytes(path, Screen.Capture()!.ToPng());
        Console.WriteLine(path);
    }
}
