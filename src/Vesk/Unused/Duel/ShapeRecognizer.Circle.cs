using System.Numerics;

namespace Vesk.Duel;

/// <content>Circles: the trail comes back to its newest point and keeps its distance to its middle.</content>
public sealed partial class ShapeRecognizer
{
    /// <summary>How much the distance may differ on average, in relation to the radius.</summary>
    public float MinCircleError { get; init; } = 0.07f;

    /// <summary>Smaller circles don't count.</summary>
    public float MinCircleRadius { get; init; } = 0.12f;

    /// <summary>Where the trail closes, it must have moved at least this far in one step.</summary>
    public float AdjacentDistanceThreshold { get; init; } = 0.05f;

    public bool DetectCircleGesture()
    {
        var sum = Vector3.Zero;
        for (var i = 0; i < positions.Count; i++)
        {
            sum += positions[i];
            var gap = Vector3.Distance(positions[i], positions[0]);
            if (i == 0 || gap > CloseJudgeDistance || Vector3.Distance(positions[i], positions[i - 1]) < AdjacentDistanceThreshold) continue;
            var center = sum / (i + 1);
            var lap = positions.GetRange(0, i);
            var radius = lap.Average(point => Vector3.Distance(point, center));
            var error = lap.Average(point => MathF.Abs(Vector3.Distance(point, center) - radius) / radius);
            if (!(error < MinCircleError) || radius <= MinCircleRadius) continue;
            Log.Info($"{error}  {radius}  {gap}");
            TellCircle(center, radius, lap, positions[i / 4]);
            return true;
        }
        return false;
    }

    void TellCircle(Vector3 center, float radius, List<Vector3> lap, Vector3 quarter)
    {
        var normal = Vector3.Zero;
        for (var i = 2; i < lap.Count; i++) normal += Direction(Vector3.Cross(lap[i] - lap[i - 1], lap[i - 1] - lap[i - 2]));
        var newest = lap[0];
        lap.Reverse();
        Tell(ShapeType.Circle, 0, center, Direction(normal), newest - center, quarter - center, radius * 2, lap);
        Reset();
    }
}
