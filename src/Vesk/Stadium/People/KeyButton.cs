namespace Vesk.Stadium;

/// <summary>Answers keys alone, for who has no finger to rest on what it stands for.</summary>
public sealed class KeyButton : SimpleButtonBase
{
    public override void OnPointerClick(PointerEvent e)
    {
        // A touch takes the mark away before it presses.
        if (KeyFocus.Button == this) Run(ActionAsync);
    }
}
