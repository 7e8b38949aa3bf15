namespace Vesk;

/// <summary>A component that exists once among the open scenes: it is found on first use, and duplicates destroy themselves.</summary>
public abstract class SingletonBehaver<T> : Component where T : SingletonBehaver<T>
{
    static T? instance;

    public static T? Instance => instance.Live() ?? (instance = Scenes.First<T>());

    protected sealed override void Awake()
    {
        if (ReferenceEquals(Instance, this)) OnAwake();
        else Actor.Destroy();
    }

    protected sealed override void Start() => OnStart();

    protected virtual void OnAwake()
    {
    }

    protected virtual void OnStart()
    {
    }
}
