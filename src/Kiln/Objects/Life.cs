using System.Diagnostics.CodeAnalysis;

namespace Kiln;

/// <summary>References often outlive objects in a game: check here before using one.</summary>
public static class Life
{
    public static bool IsAlive([NotNullWhen(true)] this Component? component) => component is { IsDestroyed: false };

    public static bool IsAlive([NotNullWhen(true)] this Actor? actor) => actor is { IsDestroyed: false };

    /// <summary>The component, or null if it is dead: <c>panel.Live()?.Open()</c>.</summary>
    public static T? Live<T>(this T? component) where T : Component => component is { IsDestroyed: false } ? component : null;

    public static Actor? Live(this Actor? actor) => actor is { IsDestroyed: false } ? actor : null;
}
