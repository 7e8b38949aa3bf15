/*
 * Sets up a pitch on which cut-scenes can be shown outside a real duel. Build creates the field,
 * goals, camera, DemoManager, ball and players and hands them to a FilmStage; Prepare must then be
 * awaited before a film is played, because it gives the manager its camera, dresses the players
 * and loads the scenes.
 */
using Vesk.Content.People;
using Vesk.Town;

namespace Vesk.Cutscene;

/// <summary>For developers: a pitch with a ball and four footballers in clothes that can be told apart.</summary>
sealed class FilmStage : Component
{
    /// <summary>
    /// Indexes into the array read from master/player.json, not ids. Entry i dresses People[i], so
    /// both arrays must keep the same order, and the file needs at least 101 entries.
    /// </summary>
    static readonly int[] cards = [4, 40, 70, 100];

    public required DemoManager Demos { get; init; }
    public required Camera Camera { get; init; }
    public required SoccerPlayer[] People { get; init; }
    public required SoccerBall Ball { get; init; }
    public required SoccerGoal[] Goals { get; init; }

    public DuelCast Cast => new(People[0], People[1]) { Ball = Ball, EnemyTeamGoal = Goals[0], MyTeamGoal = Goals[1] };

    /// <summary>
    /// The place completes two asset names, BF_ and Goal_, so both have to exist for it.
    /// </summary>
    public static FilmStage Build(Scene scene, string place = "UEFA_Day")
    {
        GameContent.Open();
        var field = scene.Add(Assets.Load<Mold>("BattleField/BF_" + place)!.Instantiate(null));
        var goals = Array.ConvertAll(["GoalLeft", "GoalRight"], side => Assets.Load<Mold>("SoccerGoalModel/Goal_" + place)!.Instantiate(field.Find(side)).Get<SoccerGoal>()!);
        var camera = scene.Add(new Actor("Eye")).Add(new Camera());
        field.Get<SoccerStage>()!.Show(camera);
        var demos = scene.Add(new Actor("Demos")).Add(new DemoManager());
        var ball = Assets.Load<Mold>("SoccerBallModel/ZantorBall")!.Instantiate(null).Get<SoccerBall>()!;
        var people = Array.ConvertAll(cards, card => SoccerPlayer.Create($"Player{card}", Detail.Middle));
        // The ball and players start inactive, so an empty stage shows only the pitch.
        foreach (var actor in (Actor[])[ball.Actor, .. people.Select(static player => player.Actor)]) scene.Add(actor).ActiveSelf = false;
        return scene.Add(new Actor("Stage")).Add(new FilmStage { Demos = demos, Camera = camera, People = people, Ball = ball, Goals = goals });
    }

    /// <summary>Dresses everybody and loads the films.</summary>
    public async Task Prepare(IEnumerable<string> keys)
    {
        Demos.SetCamera(Camera);
        var players = GameData.Installed.Read<MD_PlayerMaster[]>("master/player.json");
        await Own(Task.WhenAll(People.Select((player, i) => player.Setup2(players[cards[i]].Avatar, POSITION_ID.CF, AnimatorMove.RootMotion.Ignore, MotionMode.AnimationPlayable, autoPoseChange: false))));
        await Own(Demos.Load(keys));
        await Own(Renderer.Prepare(Demos.Actor));
    }
}
