/*
 * Solves a pose from the root outwards: Solve sets the trunk, then Arm and Leg add the limbs. Arms
 * follow their joint angles and, by the weight of a reach, bend towards a target given relative to
 * the chest; legs are worked out backwards from the place of the foot. Work holds the state of one
 * call, and its Set reads World and Places of the parent, so a bone must be set after its parent.
 * Both sides use the same numbers, which sign mirrors.
 */
using System.Numerics;

namespace Vesk.Content.People;

/// <summary>Turns a pose into rotations of the bones: feet stay where they stand, hands reach their targets.</summary>
sealed class PoseSolver(Anatomy anatomy)
{
    /// <summary>How many degrees the arms stand off the body at rest.</summary>
    const float RestingArm = 40;

    const float MostBentToes = 55;
    const float HeelBehindAnkle = 0.055f;

    readonly int bones = anatomy.Bones.Count;

    public static PoseSolver Installed { get; } = new(Anatomy.Installed);

    public SolvedPose Solve(Pose pose)
    {
        var work = new Work(anatomy, bones);
        var hips = pose["hips"];
        var shift = new Vector3(hips[0], hips[1], hips[2]);
        work.Set("Root", Quaternion.Identity);
        // The feet are aimed at places in the figure's space, so they stay put while this shift
        // moves the hips.
        work.Set("Hips", Trunk(pose["hipsR"]), shift);
        work.Set("Spine", Trunk(pose["spine"]));
        work.Set("Spine1", Trunk(pose["chest"]));
        work.Set("Neck", Trunk(pose["neck"]));
        work.Set("Head", Trunk(pose["head"]));
        Arm(work, "Right", 1, pose["clavR"], pose["armR"], pose["handR"], pose["reachR"]);
        Arm(work, "Left", -1, pose["clavL"], pose["armL"], pose["handL"], pose["reachL"]);
        Leg(work, "Right", 1, pose["footR"]);
        Leg(work, "Left", -1, pose["footL"]);
        return new(anatomy, work.Turns, shift);
    }

    /// <summary>Nod, turn and tilt.</summary>
    static Quaternion Trunk(ReadOnlySpan<float> r) => Turns.Y(r[1]) * Turns.X(r[0]) * Turns.Z(r[2]);

    static void Arm(Work work, string side, int sign, ReadOnlySpan<float> clavicle, ReadOnlySpan<float> arm, ReadOnlySpan<float> hand, ReadOnlySpan<float> reach)
    {
        // One takes the arm from its resting angle to straight down, the other back. Between the
        // two, forearm and hand turn as if the arm hung down; at zero angles the pair cancels out.
        var (hang, lift) = (Turns.Z(-RestingArm * sign), Turns.Z(RestingArm * sign));
        work.Set(side + "Shoulder", Turns.Y(-clavicle[0] * sign) * Turns.Z(clavicle[1] * sign));
        work.Set(side + "Arm", Turns.X(-arm[0]) * Turns.Z(arm[1] * sign) * Turns.Y(-arm[2] * sign) * hang);
        work.Set(side + "ForeArm", lift * Turns.X(-arm[3]) * hang);
        // Bend blends from the angles set above, and the hand has to wait because it builds on the
        // forearm's new World.
        if (reach[6] > 0)
        {
            var chest = work.Number("Spine1");
            var target = work.Places[chest] + Vector3.Transform(new(reach[0] * sign, reach[1], reach[2]), work.World[chest]);
            var elbow = Vector3.Transform(new(reach[3] * sign, reach[4], reach[5]), work.World[chest]);
            work.Bend(side + "Arm", side + "ForeArm", side + "Hand", target, elbow, 1, reach[6]);
        }
        work.Set(side + "Hand", lift * Turns.Y(-hand[2] * sign) * Turns.Z(-hand[0] * sign) * Turns.X(-hand[1]) * hang);
    }

    void Leg(Work work, string side, int sign, ReadOnlySpan<float> foot)
    {
        var ankle = anatomy.Bones[work.Number(side + "Foot")].Place;
        var ball = anatomy.Bones[work.Number(side + "ToeBase")].Place;
        var heel = ankle with { Y = 0, Z = ankle.Z - HeelBehindAnkle };
        var (yaw, lift) = (Turns.Y(foot[4] * sign), Turns.X(foot[3]));
        // Heels rise about the joint of the toes, which stay where they are; toes rise about the heel.
        var fromBall = foot[3] >= 0 ? Vector3.Transform(ankle - ball, lift) : heel - ball + Vector3.Transform(ankle - heel, lift);
        // Both cases of fromBall give ankle - ball when foot[3] is 0, so the ankle doesn't jump
        // where they meet. The yaw turns about the ball.
        var target = ball + new Vector3(foot[0] * sign, foot[1], foot[2]) + Vector3.Transform(fromBall, yaw);

        var hips = work.World[work.Number("Hips")];
        // The knee follows the hips halfway: hips turned by 40 degrees take it along by 20.
        var knee = Vector3.Transform(Vector3.Transform(Vector3.UnitZ, Turns.Y(foot[5] * sign)), Quaternion.Slerp(Quaternion.Identity, hips, 0.5f));
        work.Bend(side + "UpLeg", side + "Leg", side + "Foot", target, knee, -1, 1);
        // Needs the lower leg's final World, so it comes after Bend.
        work.SetWorld(side + "Foot", yaw * lift);
        // On the ground the toes stay flat while the heel rises.
        var grounded = 1 - Math.Clamp((foot[1] - 0.02f) / 0.06f, 0, 1);
        // The factor is 1 up to a height of 0.02 and 0 from 0.08 on: at 0.05, a foot pitched by 30
        // degrees turns its toes back by 15.
        work.Set(side + "ToeBase", Turns.X(-Math.Clamp(foot[3], 0, MostBentToes) * grounded));
    }

    /// <summary>The bones while they are posed, parents before children.</summary>
    sealed class Work(Anatomy anatomy, int bones)
    {
        public Quaternion[] Turns { get; } = [.. Enumerable.Repeat(Quaternion.Identity, bones)];

        /// <summary>The same turns in the figure's space.</summary>
        public Quaternion[] World { get; } = new Quaternion[bones];

        public Vector3[] Places { get; } = new Vector3[bones];

        public int Number(string bone) => anatomy[bone];

        /// <summary>
        /// Bones further down that are already set don't follow; they must be set again. The shift
        /// is added in the figure's axes, not the parent's.
        /// </summary>
        public void Set(string bone, Quaternion turn, Vector3 shift = default)
        {
            var i = anatomy[bone];
            var parent = anatomy.Bones[i].Parent;
            Turns[i] = turn;
            World[i] = parent < 0 ? turn : Quaternion.Normalize(World[parent] * turn);
            Places[i] = parent < 0
                ? anatomy.Bones[i].Place
                : Places[parent] + Vector3.Transform(anatomy.Bones[i].Place - anatomy.Bones[parent].Place, World[parent]) + shift;
        }

        public void SetWorld(string bone, Quaternion turn) => Set(bone, Quaternion.Conjugate(World[anatomy.Bones[anatomy[bone]].Parent]) * turn);

        /// <summary>Turns two bones so that the end of the second one comes to a place, its middle joint on the pole's side.</summary>
        /// <param name="hingeSign">1 for elbows, -1 for knees: they bend the other way.</param>
        public void Bend(string upper, string lower, string end, Vector3 target, Vector3 pole, int hingeSign, float weight)
        {
            var (a, b, c) = (anatomy.Bones[anatomy[upper]].Place, anatomy.Bones[anatomy[lower]].Place, anatomy.Bones[anatomy[end]].Place);
            var (first, second) = ((b - a).Length(), (c - b).Length());
            var (oldUpper, oldLower) = (Turns[anatomy[upper]], Turns[anatomy[lower]]);
            // The upper leg has not been set before, and start needs its place.
            Set(upper, oldUpper);
            var start = Places[anatomy[upper]];
            var way = target - start;
            // Keeps a triangle possible: with two bones of 0.4, a target 1 away is cut to 0.7995,
            // which leaves the limb almost straight.
            var distance = Math.Clamp(way.Length(), MathF.Abs(first - second) + 0.001f, first + second - 0.0005f);
            var direction = Vector3.Normalize(way);
            // For a limb that points down, an elbow behind it and, with the sign of -1, a knee in
            // front both give +X, the hinge that FromTo assumes at rest.
            var hinge = Vector3.Normalize(Vector3.Cross(direction, pole)) * hingeSign;
            var side = Vector3.Normalize(pole - direction * Vector3.Dot(pole, direction));
            // By the law of cosines, two bones of 0.4 and a distance of 0.48 put the joint 0.24
            // along the way and 0.32 to the side.
            var along = (first * first - second * second + distance * distance) / (2 * distance);
            var middle = start + direction * along + side * MathF.Sqrt(MathF.Max(first * first - along * along, 0));

            var upperWorld = FromTo(b - a, middle - start, hinge);
            var lowerWorld = FromTo(c - b, start + direction * distance - middle, hinge);
            var parent = World[anatomy.Bones[anatomy[upper]].Parent];
            // Both local turns are blended separately, so below a weight of 1 the limb lies
            // between its old posture and the solved one.
            Set(upper, Quaternion.Slerp(oldUpper, Quaternion.Conjugate(parent) * upperWorld, weight));
            Set(lower, Quaternion.Slerp(oldLower, Quaternion.Conjugate(upperWorld) * lowerWorld, weight));
        }

        /// <summary>The turn that takes a bone's rest direction and the x axis to a new direction and a hinge.</summary>
        static Quaternion FromTo(Vector3 rest, Vector3 now, Vector3 hinge) =>
            Quaternion.Normalize(Frame(now, hinge) * Quaternion.Conjugate(Frame(rest, Vector3.UnitX)));

        /// <summary>
        /// The axes fill the rows because System.Numerics multiplies row vectors: y runs along the
        /// bone, x along the part of the hinge at right angles to it.
        /// </summary>
        static Quaternion Frame(Vector3 direction, Vector3 hinge)
        {
            var y = Vector3.Normalize(direction);
            var x = Vector3.Normalize(hinge - y * Vector3.Dot(hinge, y));
            var z = Vector3.Cross(x, y);
            return Quaternion.CreateFromRotationMatrix(new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
        }
    }
}
