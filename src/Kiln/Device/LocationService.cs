/*
 * Each Step moves the walker first, even while the service is stopped, and then decides whether to
 * publish the shared place as a new fix. Start sets the status to initialising or failed; Step
 * turns initialising into running after the delay and publishes the first fix at once, whatever
 * the distance.
 */
namespace Kiln;

/// <summary>Reports the walker's position as a phone's service would: takes a moment to start, then delivers a fix every frame.</summary>
sealed class LocationService(DeviceState state)
{
    const double SecondsToStart = 0.2;
    const float Accuracy = 5;

    double startedAt;
    float updateDistance;

    public Walker Walker { get; } = new(state);

    public bool IsEnabledByUser { get; set; } = true;

    public bool IsPhoneLike { get; set; }

    public LocationStatus Status { get; private set; }

    public LocationFix Last { get; private set; }

    public void Start(float distance)
    {
        updateDistance = distance;
        // A repeated start changes just the distance and doesn't restart the delay.
        if (Status is LocationStatus.Initialising or LocationStatus.Running) return;
        Status = IsEnabledByUser ? LocationStatus.Initialising : LocationStatus.Failed;
        startedAt = Time.UnscaledNow;
    }

    public void Stop() => Status = LocationStatus.Stopped;

    public void Step()
    {
        Walker.Step(Time.UnscaledDelta, WalkingKeys.Now);
        if (Status == LocationStatus.Initialising && Time.UnscaledNow >= startedAt + SecondsToStart)
        {
            Status = LocationStatus.Running;
            Tell();
        }
        else if (Status == LocationStatus.Running && HasGoneFarEnough()) Tell();
    }

    /// <summary>The last fix, or the remembered place before the first one: never "nowhere".</summary>
    public LocationFix LastOrRemembered() => Last == default ? FixNow() : Last;

    void Tell() => Last = FixNow();

    LocationFix FixNow()
    {
        var now = (Time.UtcNow - DateTime.UnixEpoch).TotalSeconds;
        // Keeps timestamps growing if the clock stands still or goes back: last 100 and now 99
        // give 100.001.
        return new(state.Place.Latitude, state.Place.Longitude, 0, Accuracy, Accuracy, Math.Max(now, Last.Timestamp + 0.001));
    }

    bool HasGoneFarEnough()
    {
        if (!IsPhoneLike) return true;
        // Measured from the last fix, so short steps add up: 3 m east and 4 m north make 5 m.
        var (east, north) = new EarthPlace(Last.Latitude, Last.Longitude).To(state.Place);
        return Math.Sqrt(east * east + north * north) >= updateDistance;
    }
}
