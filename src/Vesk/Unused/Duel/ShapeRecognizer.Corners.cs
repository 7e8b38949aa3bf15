using System.Numerics;

namespace Vesk.Duel;

/// <content>Corners: places where the trail turns sharply or stands still.</content>
public sealed partial class ShapeRecognizer
{
    const float SharpAngle = 110;

    int skippedCalls;

    /// <summary>Points of each arm of a turn.</summary>
    public int SharpAngleJudgePointNum { get; init; } = 6;

    /// <summary>Shorter arms don't count.</summary>
    public float SharpAngleJudgeSideLength { get; init; } = 0.05f;

    /// <summary>Points over which the trail has to stand still.</summary>
    public int StopPointJudgePointNum { get; init; } = 4;

    /// <summary>It stands still when it moves less than this from point to point.</summary>
    public float StopPointMaxVelocity { get; init; } = 10.006f;

    /// <summary>After a corner it finds none for as many calls as an arm has points.</summary>
    public bool DetectSharpAnglePoint()
    {
        var n = SharpAngleJudgePointNum;
        if (--skippedCalls >= 0 || positions.Count < 4 * n) return false;
        var newer = positions[n - 1] - positions[2 * n - 1];
        var older = positions[3 * n - 1] - positions[2 * n];
        if (newer.Length() <= SharpAngleJudgeSideLength || older.Length() <= SharpAngleJudgeSideLength || AngleBetween(newer, older) >= SharpAngle) return false;
        if (!AddVertex(FindSharpestPoint(n))) return false;
        skippedCalls = n;
        return true;
    }

    public bool DetectStopPoint()
    {
        var count = StopPointJudgePointNum;
        if (positions.Count < count) return false;
        var (newest, oldest) = (positions[0], positions[count - 1]);
        return Vector3.Distance(newest, oldest) / count < StopPointMaxVelocity && AddVertex((newest + oldest) / 2);
    }

    Vector3 FindSharpestPoint(int n)
    {
        var (sharpest, corner) = (180f, Vector3.Zero);
        for (var i = 0; i < n - 1; i++)
        {
            var angle = AngleBetween(positions[i] - positions[n + i], positions[2 * n + i + 1] - positions[n + i + 1]);
            if (angle < sharpest) (sharpest, corner) = (angle, (positions[n + i] + positions[n + i + 1]) / 2);
        }
        return corner;
    }
}
