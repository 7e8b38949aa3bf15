using System.Numerics;

namespace Vesk.Content.People;

/// <summary>A moment in which the ball touches a body or the ground; in between it flies or rolls.</summary>
readonly record struct BallContact(float Time, Vector3 Place)
{
    /// <summary>Half the acceleration of gravity.</summary>
    const float Fall = 4.905f;

    const float Radius = 0.125f;

    public static Vector3 At(ReadOnlySpan<BallContact> contacts, float time)
    {
        var next = 1;
        while (next < contacts.Length - 1 && contacts[next].Time < time) next++;
        var (from, to) = (contacts[next - 1], contacts[next]);
        var length = to.Time - from.Time;
        var share = Math.Clamp((time - from.Time) / length, 0, 1);
        var place = Vector3.Lerp(from.Place, to.Place, share);
        var rolls = from.Place.Y <= Radius && to.Place.Y <= Radius;
        return rolls ? place : place with { Y = place.Y + Fall * length * length * share * (1 - share) };
    }
}
