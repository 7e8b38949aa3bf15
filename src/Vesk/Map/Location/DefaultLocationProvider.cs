namespace Vesk.Map;

/// <summary>
/// Asks once a second where the device is, and works out from the last places which way it is going. That is enough to display a
/// position; the map itself follows the device every frame.
/// </summary>
sealed class DefaultLocationProvider : Component
{
    const float DesiredAccuracy = 1, UpdateDistance = 0;

    /// <summary>In seconds: between questions, and for the service to start.</summary>
    const double Interval = 1, Patience = 120;

    const int MaxLastPositions = 5;

    /// <summary>In metres: places closer together count as the same, and places at least this far apart give a direction.</summary>
    const double SamePlace = 1, WayToTell = 1.5;

    readonly AngleSmoothing headingSmoothing = new(), orientationSmoothing = new();
    readonly CircularBuffer<LatLng> lastPositions = new(MaxLastPositions);

    public ILocationService Service { get; init; } = new LocationServiceKiln();

    public MyLocationInfo CurrentLocation { get; private set; } = new(default, false, 0, 0);

    /// <summary>Where the device was first.</summary>
    public LatLng? BaseLocation { get; private set; }

    /// <summary>Set this to stop asking.</summary>
    public bool Finish { get; set; }

    public event Action<MyLocationInfo>? OnLocationUpdated;

    public event Action? OnLocationFailure;

    protected override void Start() => Run(Loop);

    async Task Loop()
    {
        if (!Service.IsEnabledByUser)
        {
            Log.Info("Location is disbled by user!");
            return;
        }
        while (!Finish)
        {
            if (Service.Status is LocationStatus.Stopped or LocationStatus.Failed) Service.Start(DesiredAccuracy, UpdateDistance);
            await Seconds(Interval);
            var end = Time.Now + Patience;
            await Until(() => Service.Status != LocationStatus.Initialising || Time.Now > end);
            if (Service.Status == LocationStatus.Running) Take(Service.LastData);
            else Fail();
        }
    }

    void Fail()
    {
        Log.Info(Service.Status == LocationStatus.Initialising ? "Timed Out!!" : "Unable to determine device location!!");
        OnLocationFailure?.Invoke();
    }

    void Take(LocationFix fix)
    {
        var (last, place) = (CurrentLocation, new LatLng(fix.Latitude, fix.Longitude));
        var isNew = fix.Timestamp > last.Fix.Timestamp || place != last.Place;
        if (isNew) Remember(place);
        orientationSmoothing.Add(Compass.TrueHeading);
        var orientation = (float)orientationSmoothing.Calculate();
        CurrentLocation = new(fix, isNew, HeadingAfter(last.UserHeading, orientation), orientation);
        OnLocationUpdated?.Invoke(CurrentLocation);
    }

    void Remember(LatLng place)
    {
        BaseLocation ??= place;
        if (lastPositions.Count == 0 || LocationUtility.GetDistance(lastPositions[0], place) > SamePlace) lastPositions.Add(place);
    }

    float HeadingAfter(float last, float orientation)
    {
        if (lastPositions.Count < MaxLastPositions) return orientation;
        if (LocationUtility.GetDistance(lastPositions[0], lastPositions[^1]) < WayToTell) return last;
        headingSmoothing.Add(LocationUtility.GetDirection(lastPositions[1], lastPositions[0]));
        return (float)headingSmoothing.Calculate();
    }
}
