using System.Numerics;
using Kiln;
using Vesk.Content.People;
using Vesk.Contract;

namespace Vesk.Content.Tests.People;

// There is one host at a time.
[Collection("Host")]
public class SoccerPlayerTests : IDisposable
{
    readonly KilnHost host = new();
    readonly Task<Scene> scene;

    public SoccerPlayerTests()
    {
        PeopleAssets.Register();
        Scenes.Learn(new Pitch());
        scene = Scenes.Load("Pitch");
        host.Step();
    }

    public void Dispose() => host.Dispose();

    SoccerPlayer Put()
    {
        var player = SoccerPlayer.Create(detail: Detail.Middle);
        scene.Result.Add(player.Actor);
        return player;
    }

    void StepUntil(Func<bool> done)
    {
        for (var i = 0; i < 6000 && !done(); i++)
        {
            host.Step();
            Thread.Sleep(5);
        }
        Assert.True(done());
    }

    [Fact]
    public void A_footballer_is_dressed_moves_and_freezes()
    {
        var player = Put();
        var told = false;
        var setup = player.Setup2(new AvatarValue { Type = AVATAR_TYPE.User_V1, Gender = GENDER_ID.Female }, POSITION_ID.ST, AnimatorMove.RootMotion.Ignore, MotionMode.AnimationPlayable, false, () => told = true);
        StepUntil(() => setup.IsCompleted);
        Assert.True(setup.IsCompletedSuccessfully && told);
        Assert.All(player.modelObj.AllInChildren<SkinnedMeshRenderer>(alsoInactive: true), part => Assert.Equal(part.Mesh!.Parts.Length, part.Materials.Length));

        var shirt = player.modelObj.Find("Mesh/Tops")!.Get<SkinnedMeshRenderer>()!;
        Assert.Equal(1.4, shirt.Snapshot().Positions.Max(p => p.Y), 0.1);
        player.animator.Play(player.clipList[(int)MotionType.Run], 0);
        Assert.True(Moves());
        player.PauseAnimation(0, 0);
        host.Step();
        Assert.False(Moves());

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
    public void Nothing_is_told_once_the_footballer_is_gone()
    {
        var player = Put();
        var setup = player.Setup2((AvatarValue?)null, POSITION_ID.None, AnimatorMove.RootMotion.Ignore, MotionMode.AnimatorController, false, () => Assert.Fail("Nobody is there."));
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
