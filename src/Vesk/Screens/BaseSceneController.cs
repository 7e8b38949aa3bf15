namespace Vesk;

/// <summary>
/// The controller of a screen. <see cref="OnMenuStart"/> is called once, when the boot has finished, the connection is up and the
/// world is ready; <see cref="OnUpdate"/> every frame once the screen has set <see cref="IsInitialized"/>.
/// </summary>
public abstract class BaseSceneController : Component
{
    bool isClosing;

    /// <summary>Runs what the user starts on this screen. Buttons and taps go through it.</summary>
    public Errand Errand => field ??= new(this);

    /// <summary>Whether another screen lies over this one.</summary>
    public bool IsCovered => Scenes.Open[^1] != Actor.Scene;

    public bool IsInitialized { get; protected set; }

    /// <summary>False for screens that can be opened from the title, where nothing is connected yet.</summary>
    protected virtual bool NeedsConnection => true;

    protected abstract void OnMenuStart();

    protected virtual void OnUpdate()
    {
    }

    protected override void Start()
    {
        Scenes.First<TestUICanvas>()?.Actor.ActiveSelf = false;
        Run(Initialize);
    }

    protected override void Update()
    {
        if (IsInitialized) OnUpdate();
    }

    protected virtual async Task Initialize()
    {
        if (!IsReady()) await Until(IsReady);
        OnMenuStart();
    }

    /// <summary>Closes this screen by unloading its scene. Further calls do nothing.</summary>
    public void RemoveScene()
    {
        if (isClosing || Actor.Scene is not { IsUnloaded: false } scene) return;
        isClosing = true;
        KilnSceneManager.Instance.UnloadScene(scene.Name).Forget();
    }

    bool IsReady() =>
        SystemBuilder.IsInitialized.CurrentValue
        && (!NeedsConnection || ZRConnectionManager.Instance is { IsInitialized: true })
        && WorldManager.IsReady();
}
