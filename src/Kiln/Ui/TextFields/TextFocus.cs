namespace Kiln;

/// <summary>Tracks which text field receives typed text.</summary>
sealed class TextFocus(HitTester hits)
{
    TextField? current;

    /// <summary>The one that is being edited, if it is still there.</summary>
    public TextField? Field => current is { IsLive: true, IsDestroyed: false } ? current : null;

    public void Set(TextField? next)
    {
        if (current == next || next is { Interactable: false }) return;
        var before = current;
        current = next;
        if (before.IsAlive()) before.FocusIs(false);
        if (current == next) next?.FocusIs(true);
    }

    public void Leave(TextField field)
    {
        if (current == field) Set(null);
    }

    /// <summary>A press outside the field ends the edit.</summary>
    public void PressedOn(Actor? hit)
    {
        if (current != null && hit?.GetInParents<TextField>() != current) Set(null);
    }

    public void Type(string text) => Reachable?.Type(text);

    public void Compose(string text, int caret) => Reachable?.Compose(text, caret);

    /// <summary>False if no field takes the key.</summary>
    public bool Press(Key key, KeyModifiers modifiers) => Reachable is { } reached && reached.Press(key, modifiers);

    public void TellPlace()
    {
        var reached = Reachable;
        TextInputArea.Area = reached?.CaretOnScreen;
        TextInputArea.IsNumeric = reached is { IsNumeric: true };
    }

    TextField? Reachable => Field is { } focused && !hits.IsBlocked(focused.Actor) ? focused : null;
}
