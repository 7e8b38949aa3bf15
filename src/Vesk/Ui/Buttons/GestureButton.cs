namespace Vesk;

/// <summary>A button that works by gestures: the screen's action runs when the reaction has ended.</summary>
public abstract class GestureButton : Component, IFocusable
{
    bool isAction;

    /// <summary>The screen's action, called with the button's own object.</summary>
    public Action<Actor>? OnReactionComplete { get; set; }

    public ButtonMotion Motion { get; } = new();

    /// <summary>The sound of a press, by its name in <see cref="UiSound"/>; none if empty.</summary>
    public string SEName { get; set; } = UiSound.Press;

    bool IFocusable.IsFocusable => Enabled;

    protected void React()
    {
        if (Enabled && !isAction) Run(ReactAsync);
    }

    async Task ReactAsync()
    {
        isAction = true;
        UiSound.Play(SEName);
        try
        {
            await Own(Motion.Play(this));
        }
        finally
        {
            isAction = false;
        }
        OnReactionComplete?.Invoke(Actor);
    }
}
