namespace Kiln;

/// <summary>The buttons that keys can press.</summary>
sealed class KeyRoles(HitTester hits)
{
    readonly List<KeyRole> roles = [];

    public void Add(KeyRole role) => roles.Add(role);

    public void Remove(KeyRole role) => roles.Remove(role);

    /// <summary>The foremost button with this meaning that a touch would reach.</summary>
    /// <param name="seesThrough">Or would reach if nothing blocked input.</param>
    public KeyRole? Find(KeyMeaning meaning, bool seesThrough = false)
    {
        KeyRole? foremost = null;
        foreach (var role in roles)
            if (role.Meaning == meaning && IsReachable(role, seesThrough) && (foremost == null || hits.IsInFront(role.Actor, foremost.Actor))) foremost = role;
        return foremost;
    }

    bool IsReachable(KeyRole role, bool seesThrough)
    {
        if (!Handling.IsInteractable(role.Actor) || role.Get<IInteractable>() is { Interactable: false }) return false;
        return hits.First(role.Rect.ScreenCenter(), seesThrough).IsWithin(role.Actor);
    }
}
