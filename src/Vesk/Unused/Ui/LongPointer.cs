/*
 * A press sets a deadline that Update compares with unscaled time. Reaching it clears it, so one
 * press reports at most one hold. A release before then cancels the hold but still calls
 * OnEndLongPointer.
 */
namespace Vesk;

/// <summary>Reports when it has been held for a while, and every release.</summary>
public sealed class LongPointer : Component, IPointerDown, IPointerUp
{
    double? raiseTime;

    /// <summary>Of real time.</summary>
    public float IntervalSecond { get; set; } = 1;

    public Action? OnStartLongPointer { get; set; }
    public Action? OnEndLongPointer { get; set; }

    void IPointerDown.OnPointerDown(PointerEvent e) => raiseTime = Time.UnscaledNow + IntervalSecond;

    void IPointerUp.OnPointerUp(PointerEvent e)
    {
        raiseTime = null;
        OnEndLongPointer?.Invoke();
    }

    protected override void Update()
    {
        if (raiseTime == null || Time.UnscaledNow < raiseTime) return;
        raiseTime = null;
        OnStartLongPointer?.Invoke();
    }

    /// <summary>
    /// Otherwise a deadline that passed while disabled would report a hold upon enabling.
    /// </summary>
    protected override void OnDisable() => raiseTime = null;
}
