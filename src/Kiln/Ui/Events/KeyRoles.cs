namespace Kiln;

/// <summary>Presses buttons by keys.</summary>
sealed class KeyRoles(HitTester hits)
{
    readonly List<KeyRole> roles = [];

    public void Add(KeyRole role) => roles.Add(role);

    public void Remove(KeyRole role) => roles.Remove(role);

    public bool Press(KeyMeaning meaning)
    {
        KeyRole? foremost = null;
        foreach (var role in roles)
            if (role.Meaning == meaning && IsReachable(role) && (foremost == null || hits.IsInFront(role.Actor, foremost.Actor))) foremost = role;
        if (foremost == null) return false;
        PointerRouter.Click(foremost.Actor);
        return true;
    }

    bool IsReachable(KeyRole role)
    {
        var button = role.Actor.HandlerOf<IPointerClick>();
        if (button == null || !Handling.IsInteractable(button) || button.Get<IInteractable>() is { Interactable: false }) return false;
        return hits.First(role.Rect.ScreenCenter()).HandlerOf<IPointerClick>() == button;
    }
}
