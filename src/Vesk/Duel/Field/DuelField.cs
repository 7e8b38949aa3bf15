/*
 * Builds the place of a duel and hands its actors to the films. Prepare only starts loads and
 * keeps nothing, so it needs no instance; Build then awaits stage, goals, ball and footballers and
 * fills the properties. Cast picks the two footballers of one match by index and Play passes a
 * film on to Demos, so a finished Build has to come first. A stage, goal or ball that can't be
 * loaded stays null.
 */
using Vesk.Content.People;
using Vesk.Cutscene;

namespace Vesk.Duel;

/// <summary>Where a duel is played: pitch, stands, goals, ball and both teams.</summary>
public sealed class DuelField : Component
{
    /// <summary>
    /// Both lists keep the order of the team data, and the same index in each makes one match.
    /// Build appends to them, so a second run would leave Cast picking the first set.
    /// </summary>
    readonly List<SoccerPlayer> mine = [], enemies = [];

    public required Camera Camera { get; init; }
    public required DemoManager Demos { get; init; }

    public SoccerStage? Stage { get; private set; }
    public SoccerBall? Ball { get; private set; }
    public SoccerGoal? MyTeamGoal { get; private set; }
    public SoccerGoal? EnemyTeamGoal { get; private set; }
    public IReadOnlyList<SoccerPlayer> MyTeamPlayers => mine;
    public IReadOnlyList<SoccerPlayer> EnemyTeamPlayers => enemies;

    /// <summary>Loads the stadium, the clothes and the motions while the user is still preparing: they take longest.</summary>
    public static void Prepare(DuelInformation duel)
    {
        Assets.LoadAsync<Mold>(PathOf(duel)).Forget();
        FootballerLook[] everybody = [.. duel.MyTeamData.Members.Concat(duel.EnemyTeamData.Members).Select(member => member.Look)];
        foreach (var look in everybody) SoccerPlayer.Prepare(look, Detail.Middle).Forget();
        DuelFilm.Prepare(everybody.Select(look => look.Size)).Forget();
    }

    /// <summary>Players stay hidden until a film needs them.</summary>
    public async Task Build(DuelInformation duel)
    {
        // Dressing starts before the stage is awaited, so both load side by side. Task.WhenAll
        // returns its results in the order of its inputs, the user's team first, and the split
        // below relies on that.
        var people = Task.WhenAll(duel.MyTeamData.Members.Select(Dress).Concat(duel.EnemyTeamData.Members.Select(Dress)));
        if (await Make(PathOf(duel)) is { } stage)
        {
            Stage = stage.Get<SoccerStage>();
            Stage?.Show(Camera);
            (MyTeamGoal, EnemyTeamGoal) = (await Goal(stage, "GoalRight", TimeOf(duel)), await Goal(stage, "GoalLeft", TimeOf(duel)));
        }
        Ball = (await Make("SoccerBallModel/ZantorBall"))?.Get<SoccerBall>();
        var all = await Own(people);
        // With three members in each team, indexes 0 to 2 go here and 3 to 5 to the enemies.
        mine.AddRange(all[..duel.MyTeamData.Members.Count]);
        enemies.AddRange(all[duel.MyTeamData.Members.Count..]);
        Demos.SetCamera(Camera);
        await Own(Renderer.Prepare(Actor));
        // Hiding comes after Renderer.Prepare, which runs while the actors are still active. A
        // missing ball is skipped.
        foreach (var actor in (Actor?[])[.. all.Select(static player => player.Actor), Ball?.Actor]) actor?.ActiveSelf = false;
        // Nobody watches a training.
        Stage?.IsFull = duel.Mode is not (DuelMode.Training1 or DuelMode.Training2);
    }

    /// <summary>The two footballers of a match, with ball and goals.</summary>
    public DuelCast Cast(int match, bool isUserAttacking) => new(mine[match], enemies[match])
    {
        Ball = Ball,
        MyTeamGoal = MyTeamGoal,
        EnemyTeamGoal = EnemyTeamGoal,
        IsUserAttacking = isUserAttacking
    };

    public Task<DemoEnd> Play(PlayInfo film) => Demos.Play(DemoManager.MainDemoChannel, film);

    /// <summary>Shows how the user's footballer takes the end of the duel. The film continues behind the result.</summary>
    public void ShowEnd(int match, bool isWon) => Play(Cast(match, isUserAttacking: true).Alone(isWon ? "DemoWin" : "DemoLose")).Forget();

    static string PathOf(DuelInformation duel) => $"BattleField/BF_{duel.DuelArea}_{TimeOf(duel)}";

    /// <summary>
    /// Any value but Night counts as Day; the word ends the asset paths of both stage and goals.
    /// </summary>
    static string TimeOf(DuelInformation duel) => duel.DuelDayNight == DayNightType.Night ? "Night" : "Day";

    async Task<SoccerPlayer> Dress(DuelPlayerData data)
    {
        var player = SoccerPlayer.Create(data.Name, Detail.Middle);
        player.Actor.SetParent(Actor);
        await player.Setup2(data.Look, AnimatorMove.RootMotion.Ignore, MotionMode.AnimationPlayable, autoPoseChange: false);
        if (Stage is { } stage)
            foreach (var renderer in player.Actor.AllInChildren<Renderer>(alsoInactive: true)) renderer.Tint = stage.Tint;
        return player;
    }

    async Task<SoccerGoal?> Goal(Actor stage, string side, string time)
    {
        var goal = await Make("SoccerGoalModel/Goal_" + time);
        // Without a child of that name the goal hangs on the stage itself.
        goal?.SetParent(stage.Find(side) ?? stage);
        return goal?.Get<SoccerGoal>();
    }

    /// <summary>A missing asset doesn't stop the duel.</summary>
    async Task<Actor?> Make(string path)
    {
        if (await Own(Assets.LoadAsync<Mold>(path)) is { } mold) return mold.Instantiate(Actor);
        Log.Warn("There is no " + path);
        return null;
    }
}
