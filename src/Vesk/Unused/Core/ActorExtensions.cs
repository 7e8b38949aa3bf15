namespace Vesk;

public static class ActorExtensions
{
    /// <summary>Sets all labels on it and below in another font, hidden ones too.</summary>
    public static void SetFontAll(this Actor actor, string font)
    {
        foreach (var label in actor.AllInChildren<Label>(alsoInactive: true)) label.Style = label.Style with { Font = font };
    }

    /// <summary>All of a type below it that are active, without its own.</summary>
    public static T[] GetComponentsInChildrenWithoutSelf<T>(this Actor actor) where T : class =>
        actor.ActiveSelf ? [.. actor.Children.SelectMany(child => child.AllInChildren<T>())] : [];
}
