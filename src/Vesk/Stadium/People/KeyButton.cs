namespace Vesk.Stadium;

/// <summary>A button for keys only, for users who can't rest a finger on what it stands for.</summary>
public sealed class KeyButton : SimpleButtonBase
{
    public override void OnPointerClick(PointerEvent e)
    {
        // A touch removes the key focus before it presses.
        if (KeyFocus.Button == this) Run(ActionAsync);
    }
}
