using System.Numerics;
using Vesk.Content.Cutscenes;

namespace Vesk.Cutscene;

/// <summary>Leads the ball along its way and lets it roll.</summary>
/// <param name="PlaceOf">Where the bones are that may carry it.</param>
sealed record BallMove(BallPath Path, Func<string, Vector3, Vector3> PlaceOf, Transform Mount) : Act<SoccerBall>
{
    Vector3? before;

    protected override void Frame(Take take, SoccerBall bound, double time)
    {
        Mount.LocalPosition = Path.At(time, PlaceOf);
        if (before is { } place) bound.Roll(Mount.Position - place);
        before = Mount.Position;
    }
}
