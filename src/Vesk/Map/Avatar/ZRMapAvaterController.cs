using System.Numerics;

namespace Vesk.Map;

/// <summary>Moves the user over the map, following the device or the joystick.</summary>
sealed class ZRMapAvaterController : Component
{
    /// <summary>Metres a second with a candy: 250 km/h.</summary>
    const float CandySpeed = 250 / 3.6f;

    public required MoveAvatar MoveAvatar { get; init; }

    public Vector3 Position
    {
        get => Transform.Position;
        set => Transform.Position = value;
    }

    public void UpdateGPSMove(Vector3 position) => MoveAvatar.GlideTo(position);

    /// <param name="direction">On the screen: x right, y up, at most 1 long.</param>
    /// <param name="yaw">Of the view, clockwise from north.</param>
    public void MovingCandyMove(Vector2 direction, float yaw)
    {
        var (sin, cos) = MathF.SinCos(yaw * MathF.PI / 180);
        MoveAvatar.Step(new Vector3(direction.X * cos + direction.Y * sin, 0, direction.Y * cos - direction.X * sin) * CandySpeed * Time.Delta);
    }

    public bool IsSelectablePoint(Vector3 point, float radius) => Vector3.Distance(point, Position) <= radius;
}
