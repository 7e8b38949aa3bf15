/*
 * Swings the goal along x and z with two sines of different rates that fade with the square of the
 * time left: halfway through, a quarter of Metres remains. End puts it back at its local origin.
 */
using System.Numerics;

namespace Vesk.Cutscene;

/// <summary>Shakes the goal after the ball has hit its frame.</summary>
sealed record GoalShake(float Metres, double Length) : Act<SoccerGoal>
{
    protected override void Frame(Take take, SoccerGoal bound, double time)
    {
        var rest = MathF.Max(0, 1 - (float)(time / Length));
        bound.Transform.LocalPosition = new Vector3(MathF.Sin(83 * (float)time), 0, MathF.Sin(71 * (float)time)) * Metres * rest * rest;
    }

    protected override void End(Take take, SoccerGoal bound) => bound.Transform.LocalPosition = Vector3.Zero;
}
