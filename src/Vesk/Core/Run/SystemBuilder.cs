using R3;

namespace Vesk;

/// <summary>The root of start and reboot: runs the two boot stages and tells everyone when the game is ready.</summary>
public sealed class SystemBuilder : Component
{
    public const string SceneName = "SystemBuilder";

    static readonly RunScoped<ReactiveProperty<bool>> initialized = new(static () => new(false));
    static readonly RunScoped<ReactiveProperty<bool>> initializeStarted = new(static () => new(false));

    /// <summary>Set by developer scenes that don't want the game around them.</summary>
    public static bool IsTestMode { get; set; }

    public static ReadOnlyReactiveProperty<bool> IsInitialized => initialized.Value;

    public static ReadOnlyReactiveProperty<bool> IsInitializeStarted => initializeStarted.Value;

    /// <summary>
    /// Starts the game beside the scenes that are already open. This is how developers and tests start it: the open scene is their
    /// screen. The program itself begins with <see cref="ForceReboot"/>.
    /// </summary>
    public static void GameInitialize()
    {
        if (IsTestMode || Scenes.Open.Any(scene => scene.Name.Contains("InitTest"))) return;
        if (IsInitializeStarted.CurrentValue || IsInitialized.CurrentValue) return;
        if (Scenes.Find(SceneName) == null) Scenes.Load(SceneName).Forget();
    }

    /// <summary>Drops the whole running game and restarts it from the root scene, which also ends the run's waits and values.</summary>
    public static void ForceReboot()
    {
        initialized.Value.Value = false;
        KilnSceneManager.Instance.End();
        Scenes.LoadAlone(SceneName).Forget();
    }

    /// <summary>The first stage: everything that lives from boot to reboot.</summary>
    public required IGameContext Managers { get; init; }

    /// <summary>The second stage: the game itself.</summary>
    public required IGameContext Game { get; init; }

    protected override void Start()
    {
        if (!IsInitializeStarted.CurrentValue && !IsInitialized.CurrentValue) Initialize(Game);
    }

    public void Initialize(IGameContext context) => Run(async () =>
    {
        initializeStarted.Value.Value = true;
        Managers.Initialize();
        await Until(() => Managers.OnInitialized.CurrentValue);
        context.Initialize();
        await Until(() => context.OnInitialized.CurrentValue);
        FinishBoot();
    });

    static void FinishBoot()
    {
        Log.Info("SystemBuilder初期化できたよ");
        SystemBuilderBG.CloseBG();
        initialized.Value.Value = true;
        initializeStarted.Value.Value = false;
    }
}
