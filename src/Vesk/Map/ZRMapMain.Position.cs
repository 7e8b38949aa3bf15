using System.Globalization;
using System.Numerics;

namespace Vesk.Map;

/// <content>Where the user is: at the device's position, or wherever the joystick leads while a candy works.</content>
sealed partial class ZRMapMain
{
    /// <summary>In metres: farther from its origin the plane gets distorted, and coordinates lose precision.</summary>
    const float FloatingOriginRange = 1000;

    const string StoredPlace = "LatLng";

    readonly Speedometer speedometer = new();

    MapPlane plane;
    bool wasFast;
    double storedAt;

    public bool HasPlace { get; private set; }

    /// <summary>The user's place.</summary>
    public LatLng LatLng { get; private set; }

    /// <summary>Points are valid only until the plane moves, so don't keep them.</summary>
    public Vector3 FromLatLngToVector3(LatLng place) => plane.ToWorld(place);

    public LatLng FromVector3ToLatLng(Vector3 point) => plane.ToPlace(point);

    static LatLng DevicePlace => new(DeviceLocation.Last.Latitude, DeviceLocation.Last.Longitude);

    static MovingCandyState Candy => WorldManager.Instance?.CheckMovingCandyEnable() ?? MovingCandyState.None;

    /// <summary>Keeps the service going; true from the moment when the map knows where to begin.</summary>
    bool FindsPlace()
    {
        KeepServiceRunning();
        if (HasPlace) return true;
        if (Candy == MovingCandyState.None) Preferences.Delete(StoredPlace);
        else if ((TakeWarpTarget() ?? LoadPlace()) is { } place) return BeginAt(place);
        if (DeviceLocation.Status != LocationStatus.Running) return false;
        return BeginAt(DevicePlace);
    }

    bool BeginAt(LatLng place)
    {
        MoveOrigin(place);
        LatLng = place;
        return HasPlace = true;
    }

    void Walk()
    {
        var (walker, candy) = (DeviceLocation.Walker, Candy);
        (walker.TakesKeys, walker.MovesDevice, walker.ViewYaw) = (Hud.IsFree, candy == MovingCandyState.None, MapOrbit.CurrentAngle);
        MapOrbit.HasStick = candy == MovingCandyState.Validity;
        Hud.ShowWalking(candy == MovingCandyState.Validity);
        Hud.CurrentStadium.Show(Gate);
        if (candy == MovingCandyState.None)
        {
            FollowDevice();
            CheckSpeed();
        }
        else if (candy == MovingCandyState.Validity) Steer(walker.Direction);
        WorldManager.Instance?.CurrentUserLocation = LatLng;
        if (!MapOrbit.IsFlying && AvaterController.Position.Length() >= FloatingOriginRange) MoveOrigin(plane.ToPlace(AvaterController.Position));
    }

    void FollowDevice()
    {
        LatLng = DevicePlace;
        var target = plane.ToWorld(LatLng);
        if (Vector3.Distance(target, AvaterController.Position) > FloatingOriginRange) MoveOrigin(LatLng);
        else AvaterController.UpdateGPSMove(target);
    }

    /// <summary>Records, at most once per map and half hour, that the user moves too fast for a walk. Nobody is told.</summary>
    void CheckSpeed()
    {
        if (wasFast || !speedometer.IsTooFast(ToPlace(LatLng), Time.Now)) return;
        wasFast = true;
        WorldManager.LocalHalfAnHourProgressCheck("Map.SpeedWarning.HalfAnHour");
    }

    void Steer(Vector2 keys)
    {
        var direction = Hud.StickDirection != Vector2.Zero ? Hud.StickDirection : keys;
        MapOrbit.IsSteered = Hud.StickDirection != Vector2.Zero;
        AvaterController.MovingCandyMove(direction, MapOrbit.CurrentAngle);
        LatLng = plane.ToPlace(AvaterController.Position);
        // Where the town ends the figure stops as well.
        AvaterController.Position = plane.ToWorld(LatLng);
        if (Time.UnscaledNow >= storedAt + 1) StorePlace();
    }

    /// <summary>Moves the world's origin to a place, where the user then stands.</summary>
    void MoveOrigin(LatLng place)
    {
        var moved = HasPlace ? plane.ToWorld(place) : default;
        plane = new(place);
        AvaterController.Position = default;
        Settle(moved);
    }

    static void KeepServiceRunning()
    {
        if (DeviceLocation.Status is not (LocationStatus.Stopped or LocationStatus.Failed) || !DeviceLocation.IsEnabledByUser) return;
        DeviceLocation.Start();
    }

    void LetGoOfDevice()
    {
        if (HasPlace && Candy != MovingCandyState.None) StorePlace();
        var walker = DeviceLocation.Walker;
        (walker.TakesKeys, walker.MovesDevice) = (false, true);
    }

    /// <summary>Can be taken only once, when the map starts.</summary>
    static LatLng? TakeWarpTarget()
    {
        if (WorldManager.Instance?.MovingCandyInfo is not { LatLng: var target } candy || target == default) return null;
        candy.LatLng = default;
        return target;
    }

    void StorePlace()
    {
        storedAt = Time.UnscaledNow;
        LocalSaveDataManager.SaveValue(StoredPlace, string.Create(CultureInfo.InvariantCulture, $"({LatLng.Latitude}, {LatLng.Longitude})"));
    }

    static LatLng? LoadPlace() => ReadPlace(LocalSaveDataManager.LoadString(StoredPlace));

    /// <summary>"(50.9, 7.04)"; what can't be read counts as absent.</summary>
    internal static LatLng? ReadPlace(string text)
    {
        var parts = text.Trim('(', ')').Split(',');
        return parts.Length == 2 && TryRead(parts[0], 90, out var latitude) && TryRead(parts[1], 180, out var longitude) ? new(latitude, longitude) : null;
    }

    static bool TryRead(string text, double limit, out double degrees) =>
        double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out degrees) && Math.Abs(degrees) <= limit;
}
