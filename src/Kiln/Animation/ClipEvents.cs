/*
 * Finds the method that a clip event names by reflection and invokes it on the first component
 * that has it, remembering each lookup by type and name.
 */
using System.Reflection;

namespace Kiln;

/// <summary>Calls the methods named by clip events.</summary>
static class ClipEvents
{
    const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly Dictionary<(Type, string), MethodInfo?> methods = [];

    public static void Call(Actor actor, ClipEvent e)
    {
        // Copied because the called method may change the actor's components.
        foreach (var component in actor.Components.ToArray())
        {
            if (component.IsDestroyed || MethodOf(component.GetType(), e.Name) is not { } method) continue;
            // The flag lets a method's own exception through without a TargetInvocationException
            // around it.
            method.Invoke(component, BindingFlags.DoNotWrapExceptions, null, method.GetParameters().Length == 0 ? null : [e.Text], null);
            return;
        }
        Log.Warn($"Nothing on {actor} knows the event \"{e.Name}\".");
    }

    static MethodInfo? MethodOf(Type type, string name)
    {
        if (methods.TryGetValue((type, name), out var known)) return known;
        MethodInfo? method = null;
        // Climbs class by class because reflection doesn't return a base class's private methods.
        // The most derived class wins, and within it the variant that takes text. A miss is
        // remembered too, as null.
        for (var t = type; t != typeof(Component) && method == null; t = t.BaseType!)
            method = t.GetMethod(name, own, [typeof(string)]) ?? t.GetMethod(name, own, []);
        return methods[(type, name)] = method;
    }
}
