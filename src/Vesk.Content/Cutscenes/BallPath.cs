using System.Numerics;

namespace Vesk.Content.Cutscenes;

/// <summary>The path of a ball: it rolls between two touches on the ground, and flies or falls between all others.</summary>
public sealed class BallPath(IReadOnlyList<BallTouch> touches)
{
    /// <summary>Half the acceleration of gravity.</summary>
    const float Fall = 4.905f;

    const float Radius = 0.125f;

    /// <param name="placeOf">Returns the place of the bone that carries the ball, such as "OFF01/RightHand", plus an offset.</param>
    public Vector3 At(double time, Func<string, Vector3, Vector3> placeOf)
    {
        var next = 0;
        while (next < touches.Count && touches[next].Time <= time) next++;
        if (next == 0) return PlaceOf(touches[0]);
        var from = touches[next - 1];
        if (next == touches.Count || from.Bone != null) return PlaceOf(from);
        var (start, end) = (PlaceOf(from), PlaceOf(touches[next]));
        var length = touches[next].Time - from.Time;
        var share = (float)(time - from.Time) / length;
        var place = Vector3.Lerp(start, end, share);
        var bow = 4 * share * (1 - share);
        place.Y += from.Arc is { } arc ? arc * bow : IsOnGround(start) && IsOnGround(end) ? 0 : Fall * length * length * bow / 4;
        var way = end - start;
        if (from.Bend != 0 && way with { Y = 0 } != default) place += Vector3.Normalize(new(way.Z, 0, -way.X)) * from.Bend * bow;
        return place;

        Vector3 PlaceOf(BallTouch touch) => touch.Bone == null ? touch.Place : placeOf(touch.Bone, touch.Place);
    }

    static bool IsOnGround(Vector3 place) => place.Y <= Radius + 0.001f;
}

/// <param name="Arc">How high it rises above the straight line to the next touch; null lets it roll or fall freely.</param>
/// <param name="Bend">How far it swerves to its right.</param>
/// <param name="Bone">Carries the ball until the next touch.</param>
public readonly record struct BallTouch(float Time, Vector3 Place, float? Arc = null, float Bend = 0, string? Bone = null);
