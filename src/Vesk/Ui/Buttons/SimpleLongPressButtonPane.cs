/*
 * Update counts the time from pointer down until release or sliding off and reports once per hold,
 * while a click runs the base class's ActionAsync.
 */
namespace Vesk;

/// <summary>Reports a long press while it is held, and on release an ordinary press as well.</summary>
public sealed class SimpleLongPressButtonPane : SimpleButtonBase
{
    float pressTime;
    bool isPress;

    public float TimeToPress { get; set; } = 0.5f;

    public Action? OnLongPress { get; set; }

    protected override void OnEnable()
    {
        OnDown = () => isPress = true;
        OnExit = () => isPress = false;
        OnUp = () => (isPress, pressTime) = (false, 0);
        OnClick += Press;
    }

    protected override void OnDisable()
    {
        // OnEnable adds Press each time, so without this the handlers would pile up.
        OnClick -= Press;
        (isPress, pressTime) = (false, 0);
        base.OnDisable();
    }

    protected override void Update()
    {
        if (!isPress) return;
        pressTime += Time.Delta;
        // Exactly TimeToPress is not yet enough. While an earlier press is being answered, time
        // counts on but the report waits.
        if (pressTime <= TimeToPress || IsAction) return;
        (isPress, pressTime) = (false, 0);
        UiSound.Play(SEName);
        OnLongPress?.Invoke();
    }

    void Press() => Run(ActionAsync);
}
