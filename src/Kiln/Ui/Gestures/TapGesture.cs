namespace Kiln;

/// <summary>Pressed and released without moving away.</summary>
public sealed class TapGesture : Gesture
{
    public Action? Tapped { get; set; }

    /// <summary>In canvas units.</summary>
    public float MoveLimit { get; set; } = 40;

    /// <summary>In seconds.</summary>
    public double TimeLimit { get; set; } = double.PositiveInfinity;

    /// <summary>If it has only just appeared under the finger: seconds since the last press there before it can be tapped.</summary>
    public double GuardSeconds { get; set; } = DoubleClickGuard.GuardSeconds;

    private protected override void Ended(GestureTouch touch)
    {
        if (Touches.Count == 0 && touch.Reach <= Pixels(MoveLimit) && Time.UnscaledNow - touch.Since <= TimeLimit) Tapped?.Invoke();
    }
}
