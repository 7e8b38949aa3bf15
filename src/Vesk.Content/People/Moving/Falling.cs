using System.Numerics;

namespace Vesk.Content.People;

/// <summary>Solves poses for figures that fall, lie or fly: the trunk stays above the grass, hands and feet are lifted out of it.</summary>
static class Falling
{
    const float Trunk = 0.12f, Knee = 0.05f, Foot = 0.033f, Hand = 0.05f;

    static readonly (string Bone, float Height)[] joints = [("Hips", Trunk), ("Spine1", Trunk), ("Head", Trunk), ("RightLeg", Knee), ("LeftLeg", Knee)];

    /// <summary>Solves a pose together with the tumble that it contains, if any.</summary>
    public static SolvedPose Solve(Pose pose) =>
        new Flight(pose["tumble"]) is { IsNone: false } tumble ? Solve(pose, tumble, default, 1) : PoseSolver.Installed.Solve(pose);

    /// <param name="flight">Comes on top of the tumble.</param>
    /// <param name="size">The scale of the figure.</param>
    public static SolvedPose Solve(Pose pose, Flight tumble, Flight flight, float size)
    {
        var turn = flight.Rotation * tumble.Rotation;
        // The flight comes last and turns what the tumble has moved.
        var shift = flight.Shift / size + Vector3.Transform(tumble.Shift, flight.Rotation);
        var body = new PosedSkeleton(PoseSolver.Installed.Solve(pose));
        var lift = joints.Max(joint => joint.Height / size - Height(body.Place(joint.Bone)));
        if (lift > 0) shift.Y += lift;
        var up = Vector3.Transform(Vector3.UnitY, Quaternion.Conjugate(turn));
        RaiseFoot("Right", 1, pose[Channel.Of("footR")]);
        RaiseFoot("Left", -1, pose[Channel.Of("footL")]);
        RaiseHand("Right", 1, pose[Channel.Of("reachR")]);
        RaiseHand("Left", -1, pose[Channel.Of("reachL")]);
        return PoseSolver.Installed.Solve(pose).Moved(shift, turn);

        float Height(Vector3 place) => (Vector3.Transform(place, turn) + shift).Y;

        void RaiseFoot(string side, int sign, Span<float> foot)
        {
            var missing = Foot / size - MathF.Min(Height(body.Place(side + "ToeBase")), Height(body.Place(side + "Foot")));
            if (missing <= 0) return;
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
            var elbow = Vector3.Transform(body.Place(side + "ForeArm") - (hand + body.Place(side + "Arm")) / 2, back);
            (reach[0], reach[1], reach[2]) = (target.X * sign, target.Y, target.Z);
            (reach[3], reach[4], reach[5]) = (elbow.X * sign, elbow.Y, elbow.Z);
            reach[6] = MathF.Max(reach[6], MathF.Min(1, missing / 0.02f));
        }
    }
}
