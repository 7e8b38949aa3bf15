using System.Numerics;

namespace Vesk.Content.People;

/// <summary>Moves and turns a whole figure about its hips, in metres and degrees: nod, turn, tilt.</summary>
readonly record struct Flight(Vector3 Way, Vector3 Turn)
{
    static readonly Vector3 hips = Anatomy.Installed.Bones[Anatomy.Installed["Hips"]].Place;

    public Flight(ReadOnlySpan<float> row) : this(new(row[0], row[1], row[2]), new(row[3], row[4], row[5]))
    {
    }

    public bool IsNone => Way == default && Turn == default;

    public Quaternion Rotation => Turns.Y(Turn.Y) * Turns.X(Turn.X) * Turns.Z(Turn.Z);

    public Vector3 Shift => Way + hips - Vector3.Transform(hips, Rotation);
}
