namespace Kiln;

/// <summary>Finds an event's handlers and calls them.</summary>
static class Handling
{
    /// <summary>The nearest actor, upwards, with a handler of this kind.</summary>
    public static Actor? HandlerOf<T>(this Actor? actor) where T : class
    {
        for (; actor != null; actor = actor.Parent)
            if (Handles<T>(actor)) return actor;
        return null;
    }

    public static bool Handles<T>(Actor actor) where T : class
    {
        var components = actor.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is T && components[i] is { IsLive: true, IsDestroyed: false }) return true;
        return false;
    }

    /// <summary>Calls all handlers of this kind on one actor.</summary>
    /// <param name="evenIfOff">Includes disabled handlers: what began must end.</param>
    public static void Tell<T>(this Actor? actor, PointerEvent e, Action<T, PointerEvent> call, bool evenIfOff = false) where T : class
    {
        if (!actor.IsAlive() || !evenIfOff && !IsInteractable(actor)) return;
        var components = actor.Components;
        for (var i = 0; i < components.Count && !actor.IsDestroyed; i++)
        {
            if (components[i] is not T handler || components[i] is not { IsLive: true, IsDestroyed: false }) continue;
            if (!evenIfOff && handler is IInteractable { Interactable: false }) continue;
            Do(components[i], () => call(handler, e));
        }
    }

    /// <summary>Whether this is the other actor or hangs somewhere below it.</summary>
    public static bool IsWithin(this Actor? actor, Actor other)
    {
        for (; actor != null; actor = actor.Parent)
            if (actor == other) return true;
        return false;
    }

    public static bool IsInteractable(Actor actor)
    {
        for (var above = actor; above != null; above = above.Parent)
            if (above.OwnGroup is { IsLive: true, Interactable: false }) return false;
        return true;
    }

    /// <summary>A handler's failure is logged and doesn't stop the others.</summary>
    public static void Do(Component component, Action action)
    {
        try
        {
            action();
        }
        catch (OperationCanceledException)
        {
            // A wait ended with its owner: nothing went wrong.
        }
        catch (Exception e)
        {
            Log.Error(e, $"Input to {component} failed");
        }
    }
}
