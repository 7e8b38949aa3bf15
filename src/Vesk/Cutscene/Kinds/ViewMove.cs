/*
 * Samples rows of eye x, y, z, target x, y, z and field of view, so a row needs at least seven
 * columns.
 */
using Vesk.Content.Cutscenes;

namespace Vesk.Cutscene;

/// <summary>Moves a camera: eye, target, lens and roll.</summary>
sealed record ViewMove(Keyframes View) : Act<VirtualCamera>
{
    protected override void Frame(Take take, VirtualCamera bound, double time)
    {
        var view = View.At(time);
        bound.Transform.LocalPosition = new(view[0], view[1], view[2]);
        bound.Target = new(view[3], view[4], view[5]);
        bound.FieldOfView = view[6];
        // The eighth column is optional; without it the roll is 0.
        bound.Roll = view.ElementAtOrDefault(7);
    }
}
