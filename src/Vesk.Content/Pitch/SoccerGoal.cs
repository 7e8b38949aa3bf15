using System.Numerics;
using Kiln;

namespace Vesk.Content;

/// <summary>One of the two goals of a match.</summary>
public sealed class SoccerGoal : Component
{
    internal Material? Net { get; init; }

    /// <summary>Pushes the net out where a ball lies in it.</summary>
    /// <param name="metres">0 lets it hang.</param>
    public void PushNet(Vector3 place, float metres) => Net?.Set("_Hit", new Vector4(place, metres));
}
