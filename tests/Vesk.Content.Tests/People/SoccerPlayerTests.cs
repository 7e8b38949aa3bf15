/*
 * Tests a SoccerPlayer in a running host: dressing, motions, gaze, face, ball tricks and what
 * happens when changes overlap or the player is destroyed. The constructor starts a host and loads
 * an empty scene, Put adds a player to it, and StepUntil drives the frames until a task has ended.
 * Nothing moves by itself, so a test has to step the host before it measures. Dispose ends the
 * host after each test.
 */
using System.Numerics;
using Kiln;
using Vesk.Content.People;
using Vesk.Contract;

namespace Vesk.Content.Tests.People;

// There is one host at a time.
[Collection("Host")]
public class SoccerPlayerTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test case, so each one gets a fresh host
    /// and scene.
    /// </summary>
    readonly KilnHost host = new();
    readonly Task<Scene> scene;

    public SoccerPlayerTests()
    {
        PeopleAssets.Register();
        Scenes.Learn(new Pitch());
        scene = Scenes.Load("Pitch");
        // One step lets the load finish, so that Put can read the scene's Result without blocking
        // the thread that steps.
        host.Step();
    }

    public void Dispose() => host.Dispose();

    SoccerPlayer Put(Detail detail = Detail.Middle)
    {
        var player = SoccerPlayer.Create(detail: detail);
        scene.Result.Add(player.Actor);
        return player;
    }

    /// <summary>
    /// Waits for up to 6000 rounds, at least 30 seconds with the sleeps, and then fails. The sleep
    /// leaves time for work in the background.
    /// </summary>
    void StepUntil(Func<bool> done)
    {
        for (var i = 0; i < 6000 && !done(); i++)
        {
            host.Step();
            Thread.Sleep(5);
        }
        Assert.True(done());
    }

    [Theory]
    [InlineData(Detail.Middle, 8, 1.4)]
    [InlineData(Detail.Far, 1, 1.8)]
    public void A_footballer_is_dressed_moves_and_freezes(Detail detail, int meshes, double top)
    {
        var player = Put(detail);
        var told = false;
        var setup = player.Setup2(new AvatarValue { Type = AVATAR_TYPE.User_V1, Gender = GENDER_ID.Female }, POSITION_ID.ST, AnimatorMove.RootMotion.Ignore, MotionMode.AnimationPlayable, false, () => told = true);
        StepUntil(() => setup.IsCompleted);
        // A task that failed or was cancelled also counts as completed, so success is checked
        // separately, together with the callback.
        Assert.True(setup.IsCompletedSuccessfully && told);
        // A renderer needs one material for each part of its mesh, and none if it has no mesh.
        Assert.All(player.modelObj.AllInChildren<SkinnedMeshRenderer>(alsoInactive: true), part => Assert.Equal(part.Mesh?.Parts.Length ?? 0, part.Materials.Length));
        Assert.Equal(meshes, player.modelObj.AllInChildren<SkinnedMeshRenderer>(alsoInactive: false).Count(part => part.Mesh != null));

        var shirt = player.modelObj.Find("Mesh/Tops")!.Get<SkinnedMeshRenderer>()!;
        // In the far grade the single mesh hangs at Mesh/Tops and reaches up to 1.8, so it holds
        // more than the shirt, which ends at about 1.4 in the middle grade.
        Assert.Equal(top, shirt.Snapshot().Positions.Max(p => p.Y), 0.1);
        player.animator.Play(player.clipList[(int)MotionType.Run], 0);
        Assert.True(Moves());
        player.PauseAnimation(0, 0);
        // Lets the pause take effect before the hand is measured.
        host.Step();
        Assert.False(Moves());

        // Takes the place of the right hand after one step and again ten steps later; a centimetre
        // or less counts as standing still.
        bool Moves()
        {
            host.Step();
            var before = Hand();
            for (var i = 0; i < 10; i++) host.Step();
            return Vector3.Distance(before, Hand()) > 0.01f;
        }

        Vector3 Hand() => player.modelObj.Get<Skeleton>()!["RightHand"]!.Position;
    }

    [Fact]
    public void He_looks_at_a_point_and_keeps_his_face_while_he_moves()
    {
        var player = Put();
        var setup = player.Setup2((AvatarValue?)null, POSITION_ID.None, AnimatorMove.RootMotion.Ignore, MotionMode.AnimatorController, true);
        StepUntil(() => setup.IsCompleted);
        var head = player.modelObj.Get<Skeleton>()!["Head"]!;
        player.FaceController.Change(FaceType.Sad);
        player.PlayAnimation("Cheer");

        // The point lies about 81 degrees aside, from an X of 3 and a Z of 0.5. The head is
        // expected between 50 and 75, so it turns most of the way but not all of it.
        player.HeadLookController.target = new(3, 1.5f, 0.5f);
        Assert.InRange(Aside(), 50, 75);
        Assert.True(player.FaceController.Sad!.ActiveSelf);

        // Nothing puts the head back while he stands still, and yet it doesn't go on turning.
        player.StopAnimation();
        Assert.InRange(Aside(), 50, 75);
        // With the animator off, no clip writes the bones any more, and the gaze must still hold.
        player.animator.Enabled = false;
        Assert.InRange(Aside(), 50, 75);
        player.HeadLookController.target = null;
        Assert.InRange(Aside(), -15, 15);

        // Steps 120 frames so that the head can settle, then gives the angle of its forward axis:
        // 0 is straight ahead and positive is towards positive X.
        float Aside()
        {
            for (var i = 0; i < 120; i++) host.Step(draws: false);
            var way = Vector3.Transform(Vector3.UnitZ, head.Rotation);
            return float.RadiansToDegrees(MathF.Atan2(way.X, way.Z));
        }
    }

    [Fact]
    public void Standing_about_brings_other_poses_that_find_their_way_back()
    {
        var player = Put();
        var setup = player.Setup2((AvatarValue?)null, POSITION_ID.None, AnimatorMove.RootMotion.Ignore, MotionMode.AnimatorController, true);
        StepUntil(() => setup.IsCompleted);
        Assert.True(Reaches(state => state != "Idle"));
        Assert.True(Reaches(state => state == "Idle"));

        BallModel.Register();
        player.AddBall();
        var ball = player.soccerBall!.Transform;
        // Some grow out of nothing.
        player.Transform.LocalScale = default;
        // One step at scale zero and one at full size. A NaN left behind by the zero would fail
        // the check below, which expects the ball on the ground, its centre one radius high.
        host.Step(draws: false);
        player.Transform.LocalScale = new(1);
        host.Step(draws: false);
        Assert.Equal(0.125, ball.Position.Y, 0.001);
        var tricks = new HashSet<string>();
        var highest = 0f;
        // Goes on while fewer than three different tricks were seen or the player isn't back in
        // Idle, for at most 3600 steps. The single bar binds more tightly than the double
        // ampersand, so the limit holds for both conditions.
        for (var i = 0; i < 60 * 60 && tricks.Count < 3 | player.animator.State()!.Name != "Idle"; i++)
        {
            host.Step(draws: false);
            highest = MathF.Max(highest, ball.Position.Y);
            if (player.animator.State()!.Name.StartsWith("LiftingTrick", StringComparison.Ordinal)) tricks.Add(player.animator.State()!.Name);
        }
        Assert.Equal((3, "Idle"), (tricks.Count, player.animator.State()!.Name));
        Assert.True(highest > 1.2f);

        // Steps for at most 660 frames until the state fits, and reports whether it does.
        bool Reaches(Func<string, bool> state)
        {
            for (var i = 0; i < 11 * 60 && !state(player.animator.State()!.Name); i++) host.Step(draws: false);
            return state(player.animator.State()!.Name);
        }
    }

    [Fact]
    public void Of_two_changes_the_later_one_stays_though_it_is_ready_first()
    {
        var player = Put();
        var (known, other) = (FootballerLook.Of((AvatarValue?)null), FootballerLook.Of(new AvatarValue { Type = AVATAR_TYPE.Player, HeadModel = "Head_Nobody" }));
        // Wearing this look once before the race means it can be ready sooner the second time.
        var first = player.Wear(known);
        StepUntil(() => first.IsCompleted);
        var dress = player.modelObj.Find("Mesh/Hair")!.Get<SkinnedMeshRenderer>()!;
        var usual = dress.Mesh;
        // The unfamiliar look is asked for first and the familiar one second. If the first ends
        // later, it must not replace what the second has put on.
        Task[] changes = [player.Wear(other), player.Wear(known)];
        StepUntil(() => changes.All(change => change.IsCompleted));
        // Same compares the instance, so putting on a known look again must also reuse its mesh.
        Assert.Same(usual, dress.Mesh);
    }

    [Fact]
    public void Nothing_is_told_once_the_footballer_is_gone()
    {
        var player = Put();
        var setup = player.Setup2((AvatarValue?)null, POSITION_ID.None, AnimatorMove.RootMotion.Ignore, MotionMode.AnimatorController, false, () => Assert.Fail("Nobody is there."));
        // The player is destroyed before the host has stepped again, while the setup is still
        // under way. It must end as cancelled and leave the callback uncalled.
        player.Actor.Destroy();
        StepUntil(() => setup.IsCompleted);
        Assert.True(setup.IsCanceled);
    }

    sealed class Pitch : SceneRecipe
    {
        public override string Name => "Pitch";

        public override void Build(Scene scene)
        {
        }
    }
}
