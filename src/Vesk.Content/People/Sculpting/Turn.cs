using System.Numerics;

namespace Vesk.Content.People;

/// <summary>A rotation about x, then y, then z, in degrees.</summary>
readonly struct Turn
{
    readonly Quaternion back;
    readonly bool turns;

    public Turn(Vector3 degrees)
    {
        var q = Turns.Z(degrees.Z) * Turns.Y(degrees.Y) * Turns.X(degrees.X);
        back = Quaternion.Conjugate(q);
        turns = degrees != Vector3.Zero;
    }

    public Vector3 Undo(Vector3 v) => turns ? Vector3.Transform(v, back) : v;
}
