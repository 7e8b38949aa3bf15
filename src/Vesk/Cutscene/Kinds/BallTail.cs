/*
 * Feeds the ball's position to the ribbon on each frame and empties the ribbon at both ends, so no
 * stretch from an earlier flight is drawn.
 */
namespace Vesk.Cutscene;

/// <summary>Draws a ribbon behind the ball.</summary>
sealed record BallTail(BallRibbon Ribbon) : Act<SoccerBall>
{
    protected override void Begin(Take take, SoccerBall bound) => Ribbon.Clear();

    protected override void Frame(Take take, SoccerBall bound, double time) => Ribbon.Follow(bound.Transform.Position, (float)time);

    protected override void End(Take take, SoccerBall bound) => Ribbon.Clear();
}
