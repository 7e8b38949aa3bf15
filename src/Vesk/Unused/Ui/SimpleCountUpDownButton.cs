namespace Vesk;

/// <summary>The same for dialogs: sliding off only pauses the steps until the finger is back.</summary>
public sealed class SimpleCountUpDownButton : SimpleCountUpDownButtonPane
{
    protected override void OnEnable()
    {
        base.OnEnable();
        OnExit = null;
    }

    protected override void Update()
    {
        if (IsHeld) base.Update();
    }
}
