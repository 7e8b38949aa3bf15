namespace Vesk;

/// <summary>Makes the manager of one class from its template, once, and registers it.</summary>
public sealed class SystemIniter<T> : Component where T : SystemInBehaver<T>
{
    /// <summary>How the manager and everything it needs is built.</summary>
    public required Mold<T> Mold { get; init; }

    protected override void Awake()
    {
        if (SystemInBehaver<T>.Instance != null) Actor.Destroy();
        else SystemInBehaver<T>.SystemSetup(Scenes.First<T>() ?? Mold.Instantiate(Actor));
    }
}

/// <summary>
/// How one manager of the scene "SystemIniters" is built. Derive a class for each manager and keep it beside the manager:
/// the scene finds it by itself.
/// </summary>
public abstract class ManagerRecipe
{
    internal abstract Actor BuildRegistrar();
}

public abstract class ManagerRecipe<T> : ManagerRecipe where T : SystemInBehaver<T>
{
    /// <summary>Builds the manager on an actor of its own, with all references set.</summary>
    protected abstract T Build();

    internal sealed override Actor BuildRegistrar()
    {
        var actor = new Actor(typeof(T).Name + "Initer");
        actor.Add(new SystemIniter<T> { Mold = new(Build) });
        return actor;
    }
}
