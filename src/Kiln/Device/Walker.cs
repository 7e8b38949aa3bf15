using System.Numerics;

namespace Kiln;

/// <summary>
/// Moves an imaginary device, since a desktop computer stays put: W, A, S, D or the arrows walk relative to the view, Shift runs, Q
/// and E turn the compass. The game can send it to a place, but otherwise only sees the resulting position.
/// </summary>
public sealed class Walker
{
    const float DegreesPerSecond = 120;

    readonly DeviceState state;
    TrackPoint[] track = [];
    double trackTime;
    EarthPlace? goal;

    internal Walker(DeviceState state) => this.state = state;

    public double Latitude => state.Place.Latitude;
    public double Longitude => state.Place.Longitude;

    /// <summary>Where the device points: degrees clockwise from north, from 0 to below 360.</summary>
    public float Heading { get; private set; }

    /// <summary>The direction that is up on the screen, clockwise from north. The game sets it as its camera turns.</summary>
    public float ViewYaw { get; set; }

    /// <summary>Metres a second.</summary>
    public float WalkingSpeed { get; set; } = 4;

    public float RunningSpeed { get; set; } = 10;

    /// <summary>On while the map is shown uncovered; elsewhere these keys do other things. While the user is typing, keys never walk.</summary>
    public bool TakesKeys { get; set; }

    /// <summary>Off while the game uses <see cref="Direction"/> to move something else.</summary>
    public bool MovesDevice { get; set; } = true;

    /// <summary>The direction the keys ask for, on the screen: x right, y up, length at most 1.</summary>
    public Vector2 Direction { get; private set; }

    /// <summary>Jumps to a place.</summary>
    public void MoveTo(double latitude, double longitude)
    {
        (track, goal) = ([], null);
        state.Place = new(latitude, longitude);
    }

    /// <summary>Follows a scripted route from now on, and stays at its end.</summary>
    public void Follow(params TrackPoint[] points) => (track, trackTime) = (points, 0);

    /// <summary>Runs straight there, unless keys lead elsewhere or stop being accepted.</summary>
    public void RunTo(double latitude, double longitude) => goal = new(latitude, longitude);

    internal void Step(float seconds, WalkingKeys keys)
    {
        Direction = TakesKeys ? keys.Direction : Vector2.Zero;
        if (track.Length > 0)
        {
            trackTime += seconds;
            WalkTo(PlaceOnTrack());
            return;
        }
        if (TakesKeys) Heading = Wrap(Heading + keys.Turn * DegreesPerSecond * seconds);
        if (!TakesKeys || !MovesDevice || Direction != Vector2.Zero) goal = null;
        if (goal is { } place)
        {
            var (east, north) = state.Place.To(place);
            var share = RunningSpeed * seconds / Math.Sqrt(east * east + north * north);
            if (share >= 1) goal = null;
            WalkTo(share >= 1 ? place : state.Place.Moved(east * share, north * share));
            return;
        }
        if (Direction == Vector2.Zero || !MovesDevice) return;
        var (sin, cos) = MathF.SinCos(ViewYaw * MathF.PI / 180);
        var way = Direction * (keys.Runs ? RunningSpeed : WalkingSpeed) * seconds;
        WalkTo(state.Place.Moved(way.X * cos + way.Y * sin, way.Y * cos - way.X * sin));
    }

    void WalkTo(EarthPlace place)
    {
        var (east, north) = state.Place.To(place);
        if (east * east + north * north > 1e-8) Heading = Wrap((float)(Math.Atan2(east, north) * 180 / Math.PI));
        state.Place = place;
    }

    EarthPlace PlaceOnTrack()
    {
        var next = Array.FindIndex(track, point => point.Seconds > trackTime);
        if (next <= 0) return Place(next < 0 ? track[^1] : track[0]);
        var (from, to) = (track[next - 1], track[next]);
        var share = (trackTime - from.Seconds) / (to.Seconds - from.Seconds);
        var (east, north) = Place(from).To(Place(to));
        return Place(from).Moved(east * share, north * share);

        static EarthPlace Place(TrackPoint point) => new(point.Latitude, point.Longitude);
    }

    static float Wrap(float degrees) => (degrees % 360 + 360) % 360;
}
