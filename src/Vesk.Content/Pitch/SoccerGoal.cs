using Kiln;

namespace Vesk.Content;

/// <summary>One of the two goals of a match.</summary>
public sealed class SoccerGoal : Component
{
    /// <summary>1 for a net, 2 for a wall behind it.</summary>
    public int ModelID { get; set; } = 1;
}
