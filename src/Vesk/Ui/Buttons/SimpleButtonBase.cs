namespace Vesk;

/// <summary>
/// A button that works by pointer events. A press first sounds and pops, and only then runs the screen's action. Further
/// presses do nothing until 0.3 seconds after that.
/// </summary>
public abstract class SimpleButtonBase : Button
{
    const double Guard = 0.3;

    /// <summary>The screen's action, called with the button's own object.</summary>
    public Action<Actor>? OnReactionComplete { get; set; }

    public Action? OnEnter { get; set; }
    public Action? OnExit { get; set; }
    public Action? OnDown { get; set; }
    public Action? OnUp { get; set; }
    public Action? OnClick { get; set; }

    public ButtonMotion Motion { get; } = new();

    /// <summary>The sound of a press, by its name in <see cref="UiSound"/>; none if empty.</summary>
    public string SEName { get; set; } = UiSound.Press;

    /// <summary>A press is being answered.</summary>
    protected bool IsAction { get; private set; }

    public override void OnPointerEnter(PointerEvent e)
    {
        base.OnPointerEnter(e);
        OnEnter?.Invoke();
    }

    public override void OnPointerExit(PointerEvent e)
    {
        base.OnPointerExit(e);
        OnExit?.Invoke();
    }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        OnDown?.Invoke();
    }

    public override void OnPointerUp(PointerEvent e)
    {
        base.OnPointerUp(e);
        OnUp?.Invoke();
    }

    public override void OnPointerClick(PointerEvent e)
    {
        base.OnPointerClick(e);
        OnClick?.Invoke();
    }

    public async Task ActionAsync()
    {
        if (IsAction) return;
        IsAction = true;
        try
        {
            UiSound.Play(SEName);
            await Own(Motion.Play(this));
            OnReactionComplete?.Invoke(Actor);
        }
        finally
        {
            Run(Release);
        }
    }

    async Task Release()
    {
        await Seconds(Guard);
        IsAction = false;
    }
}
