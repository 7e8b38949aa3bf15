namespace Vesk;

/// <summary>
/// The stack of the game's scenes. Every screen is a scene on top of the boot scenes; one that is loaded "alone" first unloads all
/// others but those. If several ask to be alone, the latest wins: scenes that are still loading never open, and whoever awaits them
/// is cancelled. Closing callbacks belong to the layer that asked for them.
/// </summary>
public sealed class KilnSceneManager : SingletonClass<KilnSceneManager>
{
    public const string RootSceneName = SystemBuilder.SceneName;

    static readonly string[] managerSceneNames = ["StartGame", "StartConnection", "StartMasterDataManage", SystemInitersScene.SceneName];

    readonly List<SceneLayer> sceneStack = [];

    /// <summary>Tells the user to wait until the result is disposed. Set by the overlays.</summary>
    public static Func<IDisposable>? OpenOverlay { get; set; }

    /// <summary>Whether a cover is still closing over the old scenes.</summary>
    public static Func<bool>? IsCovering { get; set; }

    /// <summary>The latest one to ask to be alone.</summary>
    SceneLayer? latestAlone;
    bool isOver;

    /// <summary>One request for a screen. Two for the same screen stay separate.</summary>
    sealed class SceneLayer(string sceneName, Action? onSceneUnloadFinish, Action? onSceneUnloadStart)
    {
        public string SceneName => sceneName;
        public Action? OnSceneUnloadFinish => onSceneUnloadFinish;
        public Action? OnSceneUnloadStart => onSceneUnloadStart;
    }

    /// <summary>Opens a screen, with the connecting overlay and an input lock while it loads.</summary>
    /// <param name="onSceneUnloadFinish">Called when the screen has been closed again.</param>
    /// <param name="isAdditive">False closes all other screens first.</param>
    public void LoadScene(string sceneName, Action? onStart = null, Action? onSceneStart = null, Action? onSceneUnloadFinish = null,
        Action? onSceneUnloadStart = null, bool isAdditive = true) =>
        GameRun.Waits.Run(() => Load(new(sceneName, onSceneUnloadFinish, onSceneUnloadStart), onStart, onSceneStart, isAdditive, withOverlay: true));

    /// <summary>Loads a scene without callbacks or overlay; completes when it has loaded.</summary>
    public Task LoadSceneWithSpindle(string sceneName, bool isAdditive = true) =>
        Load(new(sceneName, null, null), null, null, isAdditive, withOverlay: false);

    /// <summary>Restarts an open screen, above all others. Whoever awaits its closing keeps waiting.</summary>
    public async Task Reload(string sceneName)
    {
        var layer = sceneStack.Find(other => other.SceneName == sceneName)!;
        sceneStack.Remove(layer);
        if (Scenes.Find(sceneName) is { } scene) await Scenes.Unload(scene);
        await Load(new(sceneName, layer.OnSceneUnloadFinish, layer.OnSceneUnloadStart), null, null, isAdditive: true, withOverlay: true);
    }

    /// <summary>Closes a screen. The root and the scenes of managers stay.</summary>
    public Task UnloadScene(string sceneName) => UnloadScenes([sceneName]);

    public Task UnloadAllScene() => UnloadScenes([.. sceneStack.Select(layer => layer.SceneName)]);

    /// <summary>Whether a screen is open or loading.</summary>
    public bool IsOpen(string sceneName) => sceneStack.Exists(layer => layer.SceneName == sceneName);

    /// <summary>The screens that were opened after this one, in order.</summary>
    public string[] Above(string sceneName) => [.. sceneStack.SkipWhile(layer => layer.SceneName != sceneName).Skip(1).Select(layer => layer.SceneName)];

    /// <summary>The latest of the open scenes.</summary>
    public static string GetCurrentSceneName() => Scenes.Open[^1].Name;

    /// <summary>Whether nothing but the root scene and the managers is open, as at a normal start.</summary>
    public static bool OnStartedSystemBuilder() =>
        Scenes.Open.All(scene => scene.Name is RootSceneName or SystemInitersScene.SceneName) && Scenes.Find(RootSceneName) != null;

    /// <summary>Takes over a screen that a developer or a test opened before the game began, so that it closes like all others.</summary>
    public void Adopt(string sceneName) => sceneStack.Insert(0, new(sceneName, null, null));

    /// <summary>Called when the game restarts: whatever is still waiting to load a scene belongs to the old run.</summary>
    internal void End() => isOver = true;

    async Task Load(SceneLayer layer, Action? onStart, Action? onSceneStart, bool isAdditive, bool withOverlay)
    {
        if (!isAdditive) await TakeThePlaceOfAll(layer);
        if (isOver) throw new OperationCanceledException();
        onStart?.Invoke();
        if (IsOpen(layer.SceneName))
            throw new InvalidOperationException("シーン重複ロードエラー:" + layer.SceneName);
        using var overlay = withOverlay ? OpenOverlay?.Invoke() : null;
        sceneStack.Add(layer);
        Scene scene;
        try
        {
            scene = await Scenes.Load(layer.SceneName);
        }
        catch
        {
            sceneStack.Remove(layer);
            throw;
        }
        if (!sceneStack.Contains(layer))
        {
            // All were closed while this one was loading.
            await Scenes.Unload(scene);
            throw new OperationCanceledException();
        }
        onSceneStart?.Invoke();
    }

    async Task TakeThePlaceOfAll(SceneLayer layer)
    {
        latestAlone = layer;
        // Nobody sees the old scenes go.
        await GameRun.Waits.Until(() => latestAlone != layer || IsCovering?.Invoke() != true);
        if (latestAlone == layer) await UnloadAllScene();
        Memory.Tidy();
        if (latestAlone != layer) throw new OperationCanceledException();
    }

    async Task UnloadScenes(IReadOnlyList<string> sceneNames)
    {
        foreach (var name in sceneNames)
            if (name != RootSceneName && !managerSceneNames.Contains(name)) await UnloadSceneProcess(name);
    }

    async Task UnloadSceneProcess(string sceneName)
    {
        var layer = sceneStack.Find(other => other.SceneName == sceneName);
        layer?.OnSceneUnloadStart?.Invoke();
        // A screen may close itself while all are being closed.
        if (layer == null || !sceneStack.Remove(layer)) Log.Warn("シーン削除エラー:" + sceneName);
        if (Scenes.Find(sceneName) is { } scene) await Scenes.Unload(scene);
        layer?.OnSceneUnloadFinish?.Invoke();
    }
}
