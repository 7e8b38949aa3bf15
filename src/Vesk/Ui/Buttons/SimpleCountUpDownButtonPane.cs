namespace Vesk;

/// <summary>A plus or minus button: one step at once, and more while it is held. Sliding off ends the hold.</summary>
public class SimpleCountUpDownButtonPane : SimpleButtonBase
{
    float pressTime;

    /// <summary>One step.</summary>
    public Action? OnPress { get; set; }

    /// <summary>One step of a hold.</summary>
    public Action? OnLongPress { get; set; }

    public float LongPressDetectTime { get; set; } = 0.5f;
    public float LongPressEventIntervalTime { get; set; } = 0.05f;

    public PressState State { get; private set; }

    protected override void OnEnable()
    {
        OnDown = Begin;
        OnExit = End;
        OnUp = End;
    }

    protected override void OnDisable()
    {
        End();
        base.OnDisable();
    }

    protected override void Update()
    {
        if (State == PressState.None) return;
        pressTime += Time.Delta;
        if (State == PressState.Pressing)
        {
            if (pressTime >= LongPressDetectTime) (State, pressTime) = (PressState.LongPressing, 0);
            return;
        }
        if (pressTime < LongPressEventIntervalTime) return;
        pressTime = 0;
        OnLongPress?.Invoke();
    }

    void Begin()
    {
        (State, pressTime) = (PressState.Pressing, 0);
        UiSound.Play(SEName);
        OnPress?.Invoke();
    }

    void End() => (State, pressTime) = (PressState.None, 0);
}
