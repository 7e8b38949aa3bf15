/*
 * Checks how a key leads to a cutscene, how a left scene mirrors the right one, and where a ball
 * is at a given time. An unknown key falls back to a scene of the same kind, and one of no known
 * kind gives null.
 */
using System.Numerics;
using Vesk.Content.Cutscenes;

namespace Vesk.Content.Tests.Cutscenes;

public sealed class CutsceneBookTests
{
    [Theory]
    [InlineData("DemoTussle_Def_Red_Low", "DemoTussle_Def_Red_Low")]
    [InlineData("DemoTussle_Def_Green_7", "DemoTussle_Def_Blue_Low")]
    [InlineData("Demo_StageView_Somewhere", "Demo_StageView_*")]
    [InlineData("DemoCelebration_99", "DemoCelebration_02")]
    [InlineData("DemoShoot_Rocket_L", "DemoShoot_Placed_L")]
    [InlineData("DemoSkill_Teleport", "DemoSkill_Shoot_R")]
    [InlineData("DemoRetry_9_Pre", "DemoRetry_1045_Pre")]
    [InlineData("../../etc/passwd", null)]
    [InlineData("", null)]
    public void What_nobody_wrote_is_the_usual_scene_of_its_kind(string key, string? found) => Assert.Equal(found, CutsceneBook.Find(key)?.Name);

    [Fact]
    public void A_mirrored_scene_happens_on_the_other_side()
    {
        var (right, left) = (CutsceneBook.Find("DemoShoot_Red_R")!, CutsceneBook.Find("DemoShoot_Red_L")!);
        var (there, here) = (right.Ball!.At(1.3, Nowhere), left.Ball!.At(1.3, Nowhere));
        // A ball on the middle line would equal its own mirror image and prove nothing.
        Assert.True(there.X > 0.1f);
        Assert.Equal(new(-there.X, there.Y, there.Z), here);
        Assert.Equal("-Kick", left.Offence[0].Motions[^1].Clip);

        // Returns the offset unchanged, as if each bone were at the origin.
        static Vector3 Nowhere(string bone, Vector3 way) => way;
    }

    [Fact]
    public void A_ball_falls_freely_unless_it_is_told_otherwise()
    {
        var ball = new BallPath([new(0, new(0, 1, 0)), new(1, new(0, 1, 10), Arc: 0), new(2, new(0, 1, 20), Arc: 0.5f, Bend: 1), new(3, new(0, 1, 30))]);
        // Half of 9.81 is 4.905, and halfway through one second the ball is 4.905 * 0.5 * 0.5
        // above the straight line. Arc and Bend replace that in the later stretches, and after the
        // last key the ball stays.
        Assert.Equal(new(0, 1 + 4.905f / 4, 5), ball.At(0.5, null!), new Near());
        Assert.Equal(new(0, 1, 15), ball.At(1.5, null!), new Near());
        Assert.Equal(new(1, 1.5f, 25), ball.At(2.5, null!), new Near());
        Assert.Equal(new(0, 1, 30), ball.At(9, null!), new Near());
    }

    sealed class Near : IEqualityComparer<Vector3>
    {
        public bool Equals(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < 0.001f;

        /// <summary>
        /// Places that are merely close count as equal, so they must share a hash.
        /// </summary>
        public int GetHashCode(Vector3 place) => 0;
    }
}
