using Kiln;
using R3;

namespace Vesk.App;

/// <summary>
/// The controller of a screen. <see cref="OnMenuStart"/> comes once, when the boot has finished, the connection stands and
/// the world is ready; <see cref="OnUpdate"/> each frame from the moment the screen says that it is initialised.
/// </summary>
public abstract class BaseSceneController : Component
{
    public bool IsInitialized { get; protected set; }

    /// <summary>Whether this screen waits for the connection before it starts.</summary>
    protected virtual bool NeedsConnection => true;

    protected abstract void OnMenuStart();

    protected virtual void OnUpdate()
    {
    }

    protected override void Start() => Run(Initialize);

    protected override void Update()
    {
        if (IsInitialized) OnUpdate();
    }

    protected virtual async Task Initialize()
    {
        if (!SystemBuilder.IsInitialized.CurrentValue) await Until(() => SystemBuilder.IsInitialized.CurrentValue);
        OnMenuStart();
    }

    /// <summary>Closes this screen: unloads the scene that it stands in, once.</summary>
    public void RemoveScene()
    {
        if (Actor.Scene is { IsUnloaded: false } scene) KilnSceneManager.Instance.UnloadScene(scene.Name).Forget();
    }
}
