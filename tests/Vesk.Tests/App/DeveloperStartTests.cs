using Kiln;
using Vesk.Api;
using Vesk.Tests.Api;

namespace Vesk.Tests;

/// <summary>A screen that is opened by itself finds a connected user who owns something.</summary>
public sealed class DeveloperStartTests : GameTest
{
    readonly GameServer server = new();

    [Fact]
    public void The_open_scene_is_the_screen()
    {
        (Config.RestOrigin, Config.RestSecret) = (server.Host.Address, GameServer.Secret);
        foreach (var name in new[] { "Experiment", "SnsLink" }) Scenes.Learn(new Bare(name));
        Scenes.LoadAlone("Experiment");
        Step();
        SystemBuilder.GameInitialize();
        StepUntil(() => ZRConnectionManager.Instance is { IsSNSAuthWaiting: true } && Scenes.IsLoaded("SnsLink"));
        ZRConnectionManager.Instance!.DummySnsAuth(ZRConnectionManager.Instance.LoginUrlInfoList[0].Url!).Forget();
        StepUntil(() => SystemBuilder.IsInitialized.CurrentValue);
        Step(30);

        Assert.False(Scenes.IsLoaded(SceneNames.Title));
        Assert.Equal(ZRConnectionManager.Instance.GetUserKey(), WorldManager.Instance!.UserDetail!.Key);
        Assert.Empty(Errors);
        Assert.Empty(server.Errors);
    }

    public override void Dispose()
    {
        base.Dispose();
        server.Dispose();
    }

    sealed class Bare(string name) : SceneRecipe
    {
        public override string Name => name;

        public override void Build(Scene scene)
        {
        }
    }
}
