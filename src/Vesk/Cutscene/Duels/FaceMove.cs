using System.Numerics;

namespace Vesk.Cutscene;

/// <summary>A short motion of two footballers facing each other, between lanes or on the spot. Moves follow each other without a gap.</summary>
/// <param name="Offset">Where the scene is placed, as seen by the attacker.</param>
public sealed record FaceMove(string Key, float Offset, int NextLane)
{
    /// <param name="lane">1 in front, 3 the middle, 5 behind, 2 and 4 to the left and right.</param>
    public static FaceMove Next(int lane, Random random)
    {
        FaceMove[] moves = lane switch
        {
            1 => [new("DemoFace_Keep", 2, 1), new("DemoFace_Back", 0, 3)],
            2 => [new("DemoFace_KeepLeft", 0, 2), new("DemoFace_FromLeft", 0, 3)],
            4 => [new("DemoFace_KeepRight", 0, 4), new("DemoFace_FromRight", 0, 3)],
            5 => [new("DemoFace_Keep", -2, 5), new("DemoFace_Forward", -2, 3)],
            _ =>
            [
                new("DemoFace_Keep", 0, 3), new("DemoFace_Keep", 0, 3), new("DemoFace_Forward", 0, 1), new("DemoFace_Back", -2, 5),
                new("DemoFace_ToLeft", 0, 2), new("DemoFace_ToRight", 0, 4)
            ]
        };
        return moves[random.Next(moves.Length)];
    }

    /// <summary>All possible moves, to be loaded in advance.</summary>
    public static IEnumerable<string> Keys { get; } =
        [.. new[] { "Keep", "KeepLeft", "KeepRight", "Forward", "Back", "ToLeft", "ToRight", "FromLeft", "FromRight" }.Select(move => "DemoFace_" + move)];

    /// <summary>The middle of a lane, as seen by the attacker.</summary>
    public static Vector3 MiddleOf(int lane) => lane switch
    {
        1 => new(0, 0, 2),
        2 => new(-2.5f, 0, 0),
        4 => new(2.5f, 0, 0),
        5 => new(0, 0, -2),
        _ => Vector3.Zero
    };
}
