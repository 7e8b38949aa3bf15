/*
 * Samples keyframe rows of x, y, z, a turn about the y axis and a fifth value for the crow's own
 * Move, so a row needs five columns.
 */
using Vesk.Content.Cutscenes;

namespace Vesk.Cutscene;

/// <summary>Leads a crow through the scene.</summary>
sealed record CrowMove(Keyframes Path) : Act<Crow>
{
    protected override void Frame(Take take, Crow bound, double time)
    {
        var row = Path.At(time);
        bound.Transform.LocalPosition = new(row[0], row[1], row[2]);
        bound.Transform.LocalRotation = Angles.ToRotation(new(0, row[3], 0));
        bound.Move(time, row[4]);
    }
}
