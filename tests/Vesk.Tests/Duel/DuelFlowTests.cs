using System.Diagnostics;
using Kiln;
using Vesk.Api;
using Vesk.Contract;
using Vesk.Duel;
using Vesk.Tests.Api;

namespace Vesk.Tests.Duel;

/// <summary>Whole duels, from the session's start to the reward and the way back, against the real server.</summary>
public sealed class DuelFlowTests : GameTest
{
    readonly GameServer server = new();
    readonly List<string> failures = [];

    public DuelFlowTests()
    {
        Log.Written += Note;
        (Config.RestOrigin, Config.RestSecret) = (server.Host.Address, GameServer.Secret);
        foreach (var name in new[] { "Experiment", "SnsLink", "StadiumMenu", "Map" }) Scenes.Learn(new Bare(name));
        Scenes.LoadAlone("Experiment");
        Step();
        SystemBuilder.GameInitialize();
        StepUntil(() => ZRConnectionManager.Instance is { IsSNSAuthWaiting: true } && Scenes.IsLoaded("SnsLink"));
        ZRConnectionManager.Instance!.DummySnsAuth(ZRConnectionManager.Instance.LoginUrlInfoList[0].Url!).Forget();
        StepUntil(() => SystemBuilder.IsInitialized.CurrentValue);
        Step(30);
    }

    [Theory]
    [InlineData(Temper.Calm), InlineData(Temper.Hasty), InlineData(Temper.Leaving)]
    public void A_single_duel_ends_in_the_stadium(Temper temper)
    {
        Play(SceneNames.Duel, temper, SceneNames.StadiumMenu);
        var duel = WorldManager.DuelInformation;
        Assert.NotNull(duel.GameResultValue);
        Assert.Equal(duel.GameResultValue.GameResult, duel.MatchResult);
    }

    void Play(string scene, Temper temper, string end)
    {
        var hand = new Hand(temper);
        WorldManager.Instance!.RequestLoadScene(scene);
        var patience = Stopwatch.StartNew();
        var since = Time.Now;
        while (!Scenes.IsLoaded(end))
        {
            Step();
            hand.Act();
            if (Time.Now - since > 600 || patience.Elapsed.TotalSeconds > 120) Assert.Fail($"It got stuck. {string.Join('\n', failures)}");
        }
        // Who arrives lifts the cover.
        VuiUIManager.Instance!.OpenFlickeringPrevention(0, false);
        Step(30);
        Assert.Equal((0, ""), (Locks, string.Join('\n', failures)));
    }

    void Note(LogLine line)
    {
        if (line.IsError) lock (failures) failures.Add(line.Text + "\n" + line.Stack);
    }

    public override void Dispose()
    {
        Log.Written -= Note;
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
