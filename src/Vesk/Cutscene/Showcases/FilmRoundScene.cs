/*
 * Plays an endless series of rounds: an entry, a kick-off, one or more face-to-face moves and then
 * a composed duel film, with attack and defence swapped after each round. FilmRoundScene builds
 * the stage and adds FilmRounds, whose Play prepares the scenes first. Only then is HasBegun set,
 * which makes the showcase ready.
 */
namespace Vesk.Cutscene;

/// <summary>For developers: what a duel shows, again and again, with different throws each time. Watch it with "./play FilmRound".</summary>
sealed class FilmRoundScene : Showcase
{
    FilmRounds? rounds;

    public override string Name => "FilmRound";

    /// <summary>The ball is about to be played.</summary>
    public override double Seconds => 6.6;

    public override bool IsReady => rounds is { HasBegun: true };

    public override void Build(Scene scene)
    {
        var stage = FilmStage.Build(scene);
        rounds = stage.Actor.Add(new FilmRounds { Stage = stage });
    }
}

sealed class FilmRounds : Component
{
    /// <summary>
    /// The seed is fixed, so the throws differ from round to round but start from the same sequence
    /// in each run.
    /// </summary>
    readonly Random dice = new(3);

    public required FilmStage Stage { get; init; }

    public bool HasBegun { get; private set; }

    protected override void Start() => Run(Play);

    async Task Play()
    {
        var (demos, cast) = (Stage.Demos, Stage.Cast);
        await Own(Stage.Prepare(["DemoEntry", "DemoBackKickOff_OF", "DemoBackKickOff_DF", "DemoCameraOff", "DemoCameraDef", .. FaceMove.Keys, .. DuelFilm.Keys]));
        for (HasBegun = true; ; cast = cast with { IsUserAttacking = !cast.IsUserAttacking })
        {
            await Main(cast.Alone("DemoEntry", isUser: false) with { pivotPosition = new(0, 0, 3.5f), pivotRotation = Angles.ToRotation(new(0, 180, 0)), addParameter = new PlayerStatusParameter("Idris Okavu", 3840, 3, 3, 4) { isOpponent = true } });
            await Main(cast.Together(cast.IsUserAttacking ? "DemoBackKickOff_OF" : "DemoBackKickOff_DF"));
            // Not awaited, as it runs on its own channel beside the moves and the film, until the
            // Stop below.
            demos.Play(DemoManager.CameraDemoChannel, cast.View()).Forget();
            var (lane, loading) = (3, (Task?)null);
            DuelFilm? film = null;
            // Moves cover the loading time. At least one is played, as loading starts as null. If
            // the film isn't loaded when a move ends, another move follows and a new film is
            // composed, because the film must begin in the lane where the last move ended.
            while (loading is not { IsCompleted: true })
            {
                var move = FaceMove.Next(lane, dice);
                var moving = Main(cast.Face(move));
                lane = move.NextLane;
                film = new(demos, cast, RoundFilm.Compose(new(Side(), Side()) { IsUserAttacking = cast.IsUserAttacking, Lane = lane, Outcome = (RoundOutcome)dice.Next(3) }, dice));
                loading = film.Load();
                await moving;
            }
            await Own(film!.Play());
            demos.Stop(DemoManager.CameraDemoChannel);
        }

        Task Main(PlayInfo info) => Own(demos.Play(DemoManager.MainDemoChannel, info));
    }

    /// <summary>
    /// Next leaves out its upper bound: the power is 1 to 3 and the last value 0 to 5.
    /// </summary>
    RoundSide Side() => new(new() { EnergyParameter = new(1000, 3, 3, 4), SpecialParameter = new(), Dominant = DOMINANT_ID.Both }, (POWER_TYPE)dice.Next(1, 4), dice.Next(6));
}
