using System.Numerics;

namespace Vesk.Duel;

/// <summary>
/// Recognises a shape drawn in one stroke. Give it each new point of the trail, then ask for the shapes that you expect.
/// Lengths are in metres, angles in degrees.
/// </summary>
public sealed partial class ShapeRecognizer : Component
{
    const float LeastCornerDistance = 0.1f;

    // Newest first.
    readonly List<Vector3> positions = [];
    readonly List<Vector3> corners = [];

    public event Action<Shape>? ShapeDetected;
    public event Action<Vector3>? VertexDetected;

    /// <summary>Shapes are reported as seen by this camera.</summary>
    public Camera? MainCamera { get; set; }

    /// <summary>How many points are remembered.</summary>
    public int PositionCacheNum { get; init; } = 180;

    /// <summary>A figure is closed when it comes back this near to its start.</summary>
    public float CloseJudgeDistance { get; init; } = 0.2f;

    public void AddPositionCache(Vector3 position)
    {
        positions.Insert(0, position);
        if (positions.Count > PositionCacheNum) positions.RemoveAt(positions.Count - 1);
    }

    public void Reset()
    {
        positions.Clear();
        corners.Clear();
    }

    /// <summary>False if it lies where the last corner was.</summary>
    public bool AddVertex(Vector3 position)
    {
        if (corners.Count > 0 && Vector3.Distance(corners[0], position) <= LeastCornerDistance) return false;
        VertexDetected?.Invoke(position);
        corners.Insert(0, position);
        return true;
    }

    /// <summary>The direction in a figure's plane that comes closest to upwards; that of a corner if it has any.</summary>
    public static Vector3 FindBestFitUpAxis(int polygon, Vector3 first, Vector3 second, Vector3 normal)
    {
        var guess = Direction(first.Y * first + second.Y * second);
        if (polygon < 1) return guess;
        var turn = Quaternion.CreateFromAxisAngle(Direction(normal), 360 / polygon * MathF.PI / 180);
        var (best, closeness, corner) = (guess, 0f, first);
        for (var i = 0; i < polygon; i++)
        {
            if (Vector3.Dot(corner, guess) is var fit && fit > closeness) (best, closeness) = (corner, fit);
            corner = Vector3.Transform(corner, turn);
        }
        return best;
    }

    void Tell(ShapeType type, int polygon, Vector3 center, Vector3 normal, Vector3 first, Vector3 second, float size, List<Vector3> trail)
    {
        if (Vector3.Dot(normal, MainCamera.Live()?.Transform.Forward ?? Vector3.UnitZ) < 0) normal = -normal;
        var up = FindBestFitUpAxis(polygon, Direction(first), Direction(second), normal);
        ShapeDetected?.Invoke(new(type, center, normal, up, Angles.Looking(normal, up), new(size), trail));
    }

    /// <summary>Of length 1, or nothing where there is no direction.</summary>
    static Vector3 Direction(Vector3 way) => way.Length() is > 1e-5f and var length ? way / length : Vector3.Zero;

    static float AngleBetween(Vector3 a, Vector3 b)
    {
        var size = MathF.Sqrt(a.LengthSquared() * b.LengthSquared());
        return size < 1e-15f ? 0 : MathF.Acos(Math.Clamp(Vector3.Dot(a, b) / size, -1, 1)) * 180 / MathF.PI;
    }

    static Vector3 Mean(IReadOnlyCollection<Vector3> points) => points.Aggregate(Vector3.Zero, static (sum, point) => sum + point) / points.Count;
}
