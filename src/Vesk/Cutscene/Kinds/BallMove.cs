using System.Numerics;
using Vesk.Content.Cutscenes;

namespace Vesk.Cutscene;

/// <summary>Moves the ball along its path and rolls it.</summary>
/// <param name="Spins">When it spins differently from how it rolls.</param>
/// <param name="PlaceOf">Gives the position of a bone that carries the ball.</param>
sealed record BallMove(BallPath Path, IReadOnlyList<SpinCue> Spins, Func<string, Vector3, Vector3> PlaceOf, Transform Mount) : Act<SoccerBall>
{
    (double Time, Vector3 Place)? before;

    protected override void Frame(Take take, SoccerBall bound, double time)
    {
        Mount.LocalPosition = Path.At(time, PlaceOf);
        if (before is { } last)
        {
            if (Spins.FirstOrDefault(spin => time >= spin.From && time < spin.To) is { Speed: not 0 } spin) bound.ManualRotation(spin.Tilt, spin.Degrees, spin.Speed * (float)(time - last.Time));
            else bound.Roll(Mount.Position - last.Place);
        }
        before = (time, Mount.Position);
    }
}
