/*
 * Chains the local turns of a solved pose from the root down to place each joint, which needs
 * parents before children in the bone list.
 */
using System.Numerics;

namespace Vesk.Content.People;

/// <summary>Where the joints of a solved pose are, in the figure's space.</summary>
sealed class PosedSkeleton
{
    readonly Quaternion[] turns;
    readonly Vector3[] places;

    public PosedSkeleton(SolvedPose solved)
    {
        var bones = Anatomy.Installed.Bones;
        (turns, places) = (new Quaternion[bones.Count], new Vector3[bones.Count]);
        for (var i = 0; i < bones.Count; i++)
        {
            var parent = bones[i].Parent;
            turns[i] = parent < 0 ? solved.Turns[i] : turns[parent] * solved.Turns[i];
            places[i] = parent < 0 ? bones[i].Place : places[parent] + Vector3.Transform(bones[i].Place - bones[parent].Place, turns[parent]);
            // The root's turn isn't applied here and Shift is left out: Falling.Solve passes the
            // pose before Moved and applies its own turn and shift.
            if (bones[i].Name == "Hips") places[i] += solved.Hips;
        }
    }

    public Vector3 Place(string bone) => places[Anatomy.Installed[bone]];

    public Quaternion Turn(string bone) => turns[Anatomy.Installed[bone]];
}
