namespace Vesk.Cutscene;

/// <summary>A net gives way to the ball, swings and comes to rest.</summary>
sealed record NetPush(Transform Ball) : Act<SoccerGoal>
{
    protected override void Frame(Take take, SoccerGoal bound, double time) =>
        bound.PushNet(Ball.Position, 0.75f * MathF.Exp(-2.2f * (float)time) * MathF.Abs(MathF.Cos(7 * (float)time - 0.9f)));

    protected override void End(Take take, SoccerGoal bound) => bound.PushNet(default, 0);
}
