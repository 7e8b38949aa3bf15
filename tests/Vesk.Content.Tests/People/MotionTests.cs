/*
 * Checks the body clips by solving them to poses and measuring where the bones carry the feet. One
 * test samples each named clip for valid turns and for shoes above the ground, one checks that a
 * standing foot doesn't slide, and one compares the two kicks.
 */
using System.Numerics;
using Vesk.Content.People;

namespace Vesk.Content.Tests.People;

public class MotionTests
{
    public static TheoryData<string> Clips() => [.. BodyMotions.Names];

    [Theory, MemberData(nameof(Clips))]
    public void No_clip_breaks_a_joint_or_sinks_into_the_grass(string name)
    {
        var clip = BodyClip.Installed[name];
        var sole = PartStore.Installed.Get("Shoes_Nrm", detail: Detail.Far).SelectMany(piece => piece.Positions.Zip(piece.Weights)).ToArray();
        // Thirty samples are taken per second of the clip.
        for (var time = 0f; time <= clip.Length; time += 1 / 30f)
        {
            var solved = Falling.Solve(clip.At(time));
            Assert.All(solved.Turns, turn => Assert.Equal(1, turn.Length(), 0.001));
            var skin = solved.Skin(Anatomy.Installed.Builds["M"]);
            // Each corner is moved by its Bone0 alone, without blending in its other bones.
            var lowest = sole.Min(corner => Vector3.Transform(corner.First, skin[corner.Second.Bone0]).Y);
            Assert.True(lowest > -0.03f, $"At {time:0.00} s a shoe is {-lowest:0.000} m under the ground.");
        }
    }

    [Theory]
    [InlineData("Walk", 0.15f, 0.28f)]
    [InlineData("Run", 0.07f, 0.15f)]
    public void Feet_stand_still_on_the_ground_that_passes_below(string name, float from, float to)
    {
        var clip = BodyClip.Installed[name];
        var (start, end) = (ToeAt(from), ToeAt(to));
        Assert.Equal(start.Z, end.Z, 0.003);
        Assert.Equal(start.X, end.X, 0.003);

        // The right foot stands in this time; the root runs on.
        Vector3 ToeAt(float time)
        {
            var toe = Anatomy.Installed["RightToeBase"];
            var skin = PoseSolver.Installed.Solve(clip.At(time)).Skin(Anatomy.Installed.Builds["M"])[toe];
            // The clip moves the foot backwards under the body, and Speed times time adds the way
            // the root has gone forward. For a foot that stands, both cancel out: in Walk the root
            // covers 0.13 s of its speed between the two samples, and the toe must stay within
            // 0.003.
            return Vector3.Transform(Anatomy.Installed.Bones[toe].Place with { Y = 0 }, skin) + new Vector3(0, 0, clip.Speed * time);
        }
    }

    [Fact]
    public void A_kick_with_the_other_foot_is_its_mirror_image()
    {
        var (right, left) = (BodyClip.Installed["Kick"].At(0.5f), BodyClip.Installed["KickLeft"].At(0.5f));
        Assert.Equal(right["footR"].ToArray(), left["footL"].ToArray());
        // Mirroring swaps the channels of left and right, and this component also changes its
        // sign.
        Assert.Equal(right["hipsR"][1], -left["hipsR"][1]);
        Assert.Null(BodyMotions.Find("Kick "));
    }
}
