/*
 * Sets the stage for cut-scene tests: a manager with a camera, and two players and a ball under
 * one parent, Home. Load steps the game until scenes are ready, and Play returns a task that tells
 * how a scene ended. Somebody whose parent is not Home is in the hands of a scene.
 */
using Kiln;
using Vesk.Content;
using Vesk.Content.People;
using Vesk.Cutscene;

namespace Vesk.Tests.Cutscene;

/// <summary>A player of cut-scenes, two footballers without clothes, a ball and a camera.</summary>
public abstract class DemoTest : UiTest
{
    readonly DemoManager demos;

    protected DemoTest()
    {
        demos = Scene.Add(new Actor("Demos")).Add(new DemoManager());
        demos.SetCamera(Scene.Add(new Actor("Camera")).Add(new Camera()));
        (User, Opponent) = (Man("User"), Man("Opponent"));
        Ball = Assets.Load<Mold>("SoccerBallModel/ZantorBall")!.Instantiate(Home).Get<SoccerBall>()!;
        Step();
    }

    protected DemoManager Demos => InGame(demos);
    /// <summary>
    /// Made on first use, which is already in the constructor, when the first man gets his parent.
    /// </summary>
    protected Actor Home => field ??= Scene.Add(new Actor("Home"));
    protected SoccerPlayer User { get; }
    protected SoccerPlayer Opponent { get; }
    protected SoccerBall Ball { get; }

    /// <summary>
    /// Each call makes a new PlayInfo, so a test can vary its own by "with".
    /// </summary>
    protected PlayInfo Lend(string key) => new(key) { offenseMember = [User], defenseMember = [Opponent], ball = Ball };

    protected Task<DemoEnd> Play(string key, int channel = DemoManager.MainDemoChannel) => Demos.Play(channel, Lend(key));

    /// <summary>Null while it plays.</summary>
    protected static DemoEnd? EndOf(Task<DemoEnd> playing) => playing.IsCompletedSuccessfully ? playing.Result : null;

    protected void Load(params string[] keys)
    {
        var loading = Demos.Load(keys);
        StepUntil(() => loading.IsCompleted);
    }

    SoccerPlayer Man(string name)
    {
        var man = SoccerPlayer.Create(name, Detail.Far);
        man.Actor.SetParent(Home);
        return man;
    }
}
