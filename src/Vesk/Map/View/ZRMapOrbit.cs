using System.Numerics;

namespace Vesk.Map;

/// <summary>The map's camera. It turns round the user, who stands below the middle; the farther it is, the steeper it looks down.</summary>
sealed partial class ZRMapOrbit : Component
{
    const float Nearest = 150, Farthest = 640;
    const float FlattestPitch = 14, SteepestPitch = 60;

    /// <summary>How far above the user it looks, in degrees: normally, and while the joystick needs room at the bottom.</summary>
    const float Tilt = 7.5f, TiltWithStick = 2;

    const float VerticalPitch = 70, VerticalDistance = 300;

    /// <summary>A notch of the wheel, or the most that a pinch changes in a frame, as a share of the whole range.</summary>
    const float ZoomStep = 1 / 25f;

    ControlMode mode = ControlMode.Orbit;
    float shownDistance = 345;
    float shownTilt = Tilt;

    /// <summary>From this pitch on the upper edge of the view lies below the horizon.</summary>
    const float NoSky = 28;

    public required Transform Target { get; init; }

    public Actor? Horizon { get; set; }

    public Camera MainCamera => field ??= Get<Camera>()!;

    public float Distance { get; private set; } = 345;

    /// <summary>Clockwise from north.</summary>
    public float CurrentAngle { get; private set; }

    /// <summary>0 at its nearest, 1 at its farthest.</summary>
    public float Zoom => (shownDistance - Nearest) / (Farthest - Nearest);

    /// <summary>There is a joystick.</summary>
    public bool HasStick { get; set; }

    /// <summary>The joystick is held: drags don't turn the view.</summary>
    public bool IsSteered { get; set; }

    public enum ControlMode
    {
        /// <summary>Follows the user's fingers.</summary>
        Orbit,

        /// <summary>Keeps its angle and distance.</summary>
        Follow,

        /// <summary>Looks down, to choose a place.</summary>
        Vertical
    }

    /// <summary>Glides back if the view was looking down.</summary>
    public void SetOrbitMode()
    {
        var isHigh = mode == ControlMode.Vertical && !IsFlying;
        SetMode(ControlMode.Orbit);
        if (isHigh) FocusOut().Forget();
    }

    public void SetFollowMode() => SetMode(ControlMode.Follow);

    public void SetVerticalMode() => SetMode(ControlMode.Vertical);

    /// <summary>Turns it as a finger goes round the user on the screen. Places are pixels.</summary>
    public void Drag(Vector2 from, Vector2 to)
    {
        if (mode != ControlMode.Orbit || IsFlying || IsSteered) return;
        var middle = MainCamera.WorldToScreen(Target.Position);
        CurrentAngle = Wrap(CurrentAngle + Angles.Between(AngleOf(from), AngleOf(to)));

        float AngleOf(Vector2 place) => MathF.Atan2(place.Y - middle.Y, place.X - middle.X) * 180 / MathF.PI;
    }

    /// <param name="scale">By which factor two fingers have moved apart.</param>
    public void Pinch(float scale)
    {
        var limit = ZoomStep * (Farthest - Nearest);
        ZoomBy(Math.Clamp(Distance / MathF.Max(scale, 0.1f) - Distance, -limit, limit));
    }

    /// <param name="notches">Forwards brings it closer.</param>
    public void Wheel(float notches) => ZoomBy(-notches * ZoomStep * (Farthest - Nearest));

    /// <summary>Turns the view once to where the device points.</summary>
    public void ChangeMapCompassMode() => CurrentAngle = Compass.TrueHeading;

    protected override void Start() => Place(UsualPose());

    protected override void LateUpdate()
    {
        shownDistance += (Distance - shownDistance) * 0.25f;
        shownTilt += ((HasStick ? TiltWithStick : Tilt) - shownTilt) * 0.08f;
        Place(flight == null ? UsualPose() : Fly());
        Horizon?.ActiveSelf = IsFlying || mode != ControlMode.Vertical && Pitch < NoSky;
    }

    void SetMode(ControlMode next)
    {
        EndFlight();
        mode = next;
    }

    void ZoomBy(float metres)
    {
        if (mode == ControlMode.Orbit && !IsFlying) Distance = Math.Clamp(Distance + metres, Nearest, Farthest);
    }

    float Pitch => FlattestPitch + MathF.Pow(Math.Clamp(Zoom, 0, 1), 0.75f) * (SteepestPitch - FlattestPitch);

    Pose UsualPose() => mode == ControlMode.Vertical ? Around(VerticalPitch, VerticalDistance, 0) : Around(Pitch, shownDistance, shownTilt);

    Pose Around(float pitch, float distance, float tilt)
    {
        var turn = Angles.ToRotation(new(pitch, CurrentAngle, 0));
        return new(Target.Position + Vector3.Transform(new(0, 0, -distance), turn), turn * Angles.ToRotation(new(-tilt, 0, 0)));
    }

    void Place(Pose pose) => (Transform.Position, Transform.Rotation) = (pose.Position, pose.Rotation);

    static float Wrap(float degrees) => (degrees % 360 + 360) % 360;
}
