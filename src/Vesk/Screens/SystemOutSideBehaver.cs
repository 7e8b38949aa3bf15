namespace Vesk;

/// <summary>A component that starts when the game is ready, and then does its work every frame.</summary>
public abstract class SystemOutSideBehaver : Component
{
    bool isInitialized;

    protected abstract void Initialize();

    protected virtual void OnUpdate()
    {
    }

    protected override void Start() => Run(async () =>
    {
        if (!SystemBuilder.IsInitialized.CurrentValue) await Until(() => SystemBuilder.IsInitialized.CurrentValue);
        isInitialized = true;
        Initialize();
    });

    protected sealed override void Update()
    {
        if (isInitialized) OnUpdate();
    }
}
