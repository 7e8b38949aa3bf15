namespace Vesk;

/// <summary>Plus or minus in dialogs: one step at once, and one after another while it is held. Sliding off pauses the steps.</summary>
public sealed class SimpleCountUpDownButton : Component
{
    PressGesture press = null!;
    ReleaseGesture release = null!;
    float pressTime;

    /// <summary>One step.</summary>
    public Action? OnPress { get; set; }

    /// <summary>One step of a hold.</summary>
    public Action? OnLongPress { get; set; }

    public float LongPressDetectTime { get; set; } = 0.5f;
    public float LongPressEventIntervalTime { get; set; } = 0.05f;

    public PressState State { get; private set; }

    protected override void Awake()
    {
        press = Actor.GetOrAdd<PressGesture>();
        release = Actor.GetOrAdd<ReleaseGesture>();
    }

    protected override void OnEnable()
    {
        press.Pressed += Begin;
        release.Released += End;
    }

    protected override void OnDisable()
    {
        press.Pressed -= Begin;
        release.Released -= End;
        End();
    }

    protected override void Update()
    {
        switch (State)
        {
            case PressState.PressDetect:
                (State, pressTime) = (PressState.Pressing, 0);
                OnPress?.Invoke();
                break;
            case PressState.Pressing when Counts(LongPressDetectTime):
                State = PressState.LongPressing;
                break;
            case PressState.LongPressing when Counts(LongPressEventIntervalTime):
                OnLongPress?.Invoke();
                break;
        }
    }

    void Begin() => State = PressState.PressDetect;

    void End() => State = PressState.None;

    /// <summary>True when the finger has been on the button for so long, then it begins anew.</summary>
    bool Counts(float seconds)
    {
        pressTime = IsUnderFinger ? pressTime + Time.Delta : 0;
        if (pressTime < seconds) return false;
        pressTime = 0;
        return true;
    }

    bool IsUnderFinger
    {
        get
        {
            foreach (var hit in HitTest.All(Input.Place))
                if (hit == Actor) return true;
            return false;
        }
    }
}
