/*
 * Poses a body that has left its feet, by combining the tumble of its motion with the flight of
 * its role. Falling.Solve solves the pose once to see where the joints would be, lifts the whole
 * body until the trunk and knees clear the ground, then corrects hands and feet in the pose's
 * channels and solves it again. Flight supplies the rotation and shift, and Limbs turns the first
 * solution into joint places.
 */
using System.Numerics;
using Vesk.Content.People;

namespace Vesk.Content.Cutscenes;

/// <summary>Moves and turns a whole figure about its hips, in metres and degrees: nod, turn, tilt.</summary>
readonly record struct Flight(Vector3 Way, Vector3 Turn)
{
    static readonly Vector3 hips = Anatomy.Installed.Bones[Anatomy.Installed["Hips"]].Place;

    /// <summary>
    /// Needs six numbers; a shorter row throws.
    /// </summary>
    public Flight(ReadOnlySpan<float> row) : this(new(row[0], row[1], row[2]), new(row[3], row[4], row[5]))
    {
    }

    public bool IsNone => Way == default && Turn == default;

    /// <summary>
    /// The rightmost factor acts first: tilt, then nod, then turn.
    /// </summary>
    public Quaternion Rotation => Turns.Y(Turn.Y) * Turns.X(Turn.X) * Turns.Z(Turn.Z);

    /// <summary>
    /// Rotating about the origin would swing the hips away; this brings them back, so that only Way
    /// moves them. With hips at height 1, half a turn of nod puts them at -1, and the shift adds 2.
    /// </summary>
    public Vector3 Shift => Way + hips - Vector3.Transform(hips, Rotation);
}

/// <summary>Poses for who falls, lies or flies: the trunk stays above the grass, hands and feet come out of it.</summary>
static class Falling
{
    const float Trunk = 0.12f, Knee = 0.05f, Foot = 0.03f, Hand = 0.05f;

    static readonly (string Bone, float Height)[] joints = [("Hips", Trunk), ("Spine1", Trunk), ("Head", Trunk), ("RightLeg", Knee), ("LeftLeg", Knee)];

    public static BakedPose Solve(Pose pose, Flight tumble, Flight flight, float size)
    {
        var turn = flight.Rotation * tumble.Rotation;
        // The flight comes last and turns what the tumble has moved.
        var shift = flight.Shift / size + Vector3.Transform(tumble.Shift, flight.Rotation);
        var body = new Limbs(PoseSolver.Installed.Solve(pose));
        // The joint that is missing most decides for all: with 0.07 missing at the head and 0.1 at
        // the hips, the body rises by 0.1. A negative result means that he is in the air, where he
        // stays.
        var lift = joints.Max(joint => joint.Height / size - Height(body.Place(joint.Bone)));
        if (lift > 0) shift.Y += lift;
        // The channels are in the figure's own space, before its turn, so the upward direction has
        // to be turned back into it.
        var up = Vector3.Transform(Vector3.UnitY, Quaternion.Conjugate(turn));
        // These come after the lift, as Height reads the shift, and raise only what is still too
        // low.
        RaiseFoot("Right", 1, pose[Channel.Of("footR")]);
        RaiseFoot("Left", -1, pose[Channel.Of("footL")]);
        RaiseHand("Right", 1, pose[Channel.Of("reachR")]);
        RaiseHand("Left", -1, pose[Channel.Of("reachL")]);
        return new(PoseSolver.Installed.Solve(pose), shift, turn);

        float Height(Vector3 place) => (Vector3.Transform(place, turn) + shift).Y;

        void RaiseFoot(string side, int sign, Span<float> foot)
        {
            var missing = Foot / size - MathF.Min(Height(body.Place(side + "ToeBase")), Height(body.Place(side + "Foot")));
            if (missing <= 0) return;
            // Sideways numbers count outwards on both sides, hence the sign.
            foot[0] += up.X * missing * sign;
            foot[1] += up.Y * missing;
            foot[2] += up.Z * missing;
        }

        void RaiseHand(string side, int sign, Span<float> reach)
        {
            var hand = body.Place(side + "Hand");
            var missing = Hand / size - Height(hand);
            if (missing <= 0) return;
            var back = Quaternion.Conjugate(body.Turn("Spine1"));
            var target = Vector3.Transform(hand + up * missing - body.Place("Spine1"), back);
            // The elbow's distance from the middle between shoulder and hand keeps the arm bending
            // the way it did.
            var elbow = Vector3.Transform(body.Place(side + "ForeArm") - (hand + body.Place(side + "Arm")) / 2, back);
            (reach[0], reach[1], reach[2]) = (target.X * sign, target.Y, target.Z);
            (reach[3], reach[4], reach[5]) = (elbow.X * sign, elbow.Y, elbow.Z);
            // Fades the reach in, so that the hand doesn't jump at first contact: 0.01 missing
            // gives a half, 0.02 or more the whole. A stronger reach in the pose stays.
            reach[6] = MathF.Max(reach[6], MathF.Min(1, missing / 0.02f));
        }
    }
}

/// <summary>Where the joints of a solved pose are, in the figure's space.</summary>
sealed class Limbs
{
    readonly Quaternion[] turns;
    readonly Vector3[] places;

    public Limbs(Posture posture)
    {
        var bones = Anatomy.Installed.Bones;
        (turns, places) = (new Quaternion[bones.Count], new Vector3[bones.Count]);
        // Parents have to come before their children in the list, as each bone builds on its
        // parent's finished turn and place.
        for (var i = 0; i < bones.Count; i++)
        {
            var parent = bones[i].Parent;
            turns[i] = parent < 0 ? posture.Turns[i] : turns[parent] * posture.Turns[i];
            places[i] = parent < 0 ? bones[i].Place : places[parent] + Vector3.Transform(bones[i].Place - bones[parent].Place, turns[parent]);
            // Added inside the loop, so that the bones below the hips move along.
            if (bones[i].Name == "Hips") places[i] += posture.Hips;
        }
    }

    public Vector3 Place(string bone) => places[Anatomy.Installed[bone]];

    public Quaternion Turn(string bone) => turns[Anatomy.Installed[bone]];
}
