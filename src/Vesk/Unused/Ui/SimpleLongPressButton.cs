/*
 * Finds or adds a LongPressGesture on its actor in Awake, and lets its LongPressed event reach
 * React only while the button is enabled.
 */
namespace Vesk;

/// <summary>Answers a hold of half a second.</summary>
public class SimpleLongPressButton : GestureButton
{
    public LongPressGesture LongPressGesture { get; private set; } = null!;

    protected override void Awake() => LongPressGesture = Actor.GetOrAdd<LongPressGesture>();

    protected override void OnEnable() => LongPressGesture.LongPressed += React;

    protected override void OnDisable() => LongPressGesture.LongPressed -= React;
}
