namespace Kiln;

public enum KeyMeaning
{
    /// <summary>Close, no, back: Escape.</summary>
    Leave,

    /// <summary>The main action of a screen or dialog: Enter.</summary>
    Confirm
}

/// <summary>Lets a key press the button on its actor if it is the foremost one of its kind that a touch would reach.</summary>
public sealed class KeyRole(KeyMeaning meaning) : Component
{
    public KeyMeaning Meaning => meaning;

    protected override void OnEnable() => KilnHost.Current.Ui.KeyRoles.Add(this);

    protected override void OnDisable() => KilnHost.Current.Ui.KeyRoles.Remove(this);
}
