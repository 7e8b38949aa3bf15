/*
 * Plays duels, team matches, trainings and tutorials through the real scenes and checks the
 * result, the scene reached and the energy balls left. Play loads a scene and hands over to Act,
 * which runs ActUntil and then demands that the locks are gone and no error was logged. ActUntil
 * is the loop beneath it all: each turn steps a frame, lets a Hand act, and notes the ball stock
 * and whether the teammate's page appeared. The fields stock, hasMetTeammate and failures carry
 * these observations to the assertions. The connection to the duel server runs through a Cable, so
 * that a test can drop an answer.
 */
using System.Diagnostics;
using Kiln;
using Vesk.Contract;
using Vesk.Cutscene;
using Vesk.Duel;
using Vesk.Effects;
using Vesk.Team;
using Vesk.Tests.Api;

namespace Vesk.Tests.Duel;

/// <summary>Whole duels, from the session's start to the reward and the way back, against the real server.</summary>
public sealed class DuelFlowTests : UserTest
{
    const int Many = 10;

    readonly Cable cable;
    /// <summary>
    /// Filled by Note under a lock, since log lines may come from other threads, and quoted when a
    /// test fails.
    /// </summary>
    readonly List<string> failures = [];
    /// <summary>
    /// The last count seen while a DuelUI existed. It keeps its value after the scene is gone,
    /// which is when CountBalls needs it.
    /// </summary>
    int stock;
    bool hasMetTeammate;

    public DuelFlowTests()
    {
        Log.Written += Note;
        cable = new(Server.Host.Address);
        AwaitSignIn("Below", "StadiumMenu", "Map");
        // The server's address has to be replaced during the sign-in, so the handler is added
        // between AwaitSignIn and FinishSignIn. Added later, it would miss the event and the duels
        // would bypass the cable.
        Connection.GlobalUserLoginEvent += _ => Config.WssrServer = cable.Address;
        FinishSignIn();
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
        // The page of a new teammate must have been seen after a win, and must not have been seen
        // after any other result.
        Assert.Equal(duel.MatchResult == GAME_RESULT_STATUS.Win, hasMetTeammate);
    }

    [Fact]
    public void An_answer_that_gets_lost_after_the_throw_changes_nothing()
    {
        Score();
        cable.LoseNextAnswer();
        Act(Temper.Hasty, () => Scenes.IsLoaded(SceneNames.StadiumMenu));
        // Exactly one cut proves that the answer was really lost, and the result proves that the
        // duel was settled all the same.
        Assert.Equal((1, true), (cable.Cuts, WorldManager.DuelInformation.GameResultValue != null));
        CountBalls();
    }

    [Fact]
    public void A_server_that_restarts_after_the_throw_still_settles_the_duel()
    {
        Score();
        Server.Restart();
        Act(Temper.Hasty, () => Scenes.IsLoaded(SceneNames.StadiumMenu));
        Assert.NotNull(WorldManager.DuelInformation.GameResultValue);
        CountBalls();
    }

    [Fact]
    public void A_duel_that_the_server_does_not_know_leads_back()
    {
        Assert.True(Await(SeededDuel.Prepare(SceneNames.Duel)));
        // The duel was prepared properly and only its key is swapped for a new one, so the server
        // is asked about a duel that it has never seen.
        WorldManager.DuelInformation.GameKey = Ulid.NewUlid();
        Play(SceneNames.Duel, Temper.Hasty, SceneNames.StadiumMenu);
        Assert.Null(WorldManager.DuelInformation.GameResultValue);
    }

    [Theory]
    [InlineData(DuelMode.Challenge, Temper.Calm), InlineData(DuelMode.Challenge, Temper.Leaving), InlineData(DuelMode.Practice, Temper.Hasty)]
    public void Three_matches_end_on_the_map(DuelMode mode, Temper temper)
    {
        var before = Energy();
        Assert.True(Await(TeamDuels.Prepare(mode)), $"Nobody to play. {string.Join('\n', failures)}");
        Play(SceneNames.Duel, temper, SceneNames.Map);
        var duel = WorldManager.DuelInformation;
        Assert.Equal((3, temper == Temper.Leaving), (duel.MatchResults.Count, duel.GameGiveup));
        // Two of the three matches win the duel, unless the player gave up: with Leaving the
        // expected value is false whatever the matches brought.
        Assert.Equal(duel.MatchResults.Count(match => match.IsWon) >= 2 && !duel.GameGiveup, duel.IsWon);
        if (mode == DuelMode.Practice) Assert.Equal(before, Energy());
    }

    [Fact]
    public void Whoever_skips_the_film_of_a_match_is_asked_without_its_words()
    {
        Assert.True(Await(TeamDuels.Prepare(DuelMode.Practice)), $"Nobody to play. {string.Join('\n', failures)}");
        WorldManager.Instance!.RequestLoadScene(SceneNames.Duel);
        // The film was skipped by tapping, and the loop stops as soon as the question of the retry
        // screen is open. Words that belong to the film would show up as a DemoPanel in the frames
        // that follow.
        ActUntil(Temper.Hasty, static () => Scenes.Find(DuelScreenNames.Giveup)?.All<DuelRetryController>().FirstOrDefault()?.Offer.IsOpen() == true);
        for (var i = 0; i < 240; i++)
        {
            Step();
            Assert.Empty(Scenes.All<DemoPanel>());
        }
    }

    [Fact]
    public void The_film_behind_three_matches_goes_on_when_a_page_stays()
    {
        Assert.True(Await(TeamDuels.Prepare(DuelMode.Challenge)), $"Nobody to play. {string.Join('\n', failures)}");
        WorldManager.Instance!.RequestLoadScene(SceneNames.Duel);
        ActUntil(Temper.Leaving, static () => Scenes.First<DuelResultController>() != null);
        StepUntil(static () => Scenes.First<DuelResultController>() is { IsWaiting: true });
        Step(60);
        // This finger gets a step of its own, so that frames pass while it moves and the page
        // follows it.
        var (pages, finger) = (Scenes.First<SnapScrollRect>()!, new TestPointer(() => Step()));
        var before = TimeOfFilm();
        finger.Press(pages);
        // A drag of 60 that rests for 20 frames before it is let go is too little to turn the
        // page, so the index stays 0. The film's time must not have fallen back below what it was
        // before the touch.
        finger.MoveBy(new(60, 0), steps: 20);
        Step(20);
        finger.Release();
        Step(5);
        Assert.Equal(0, pages.XIndex);
        Assert.InRange(TimeOfFilm(), before, double.MaxValue);

        static double TimeOfFilm() => Scenes.First<DuelField>()!.Demos.TimeOf(DemoManager.MainDemoChannel)!.Value;
    }

    [Theory]
    [InlineData(Temper.Calm), InlineData(Temper.Leaving)]
    public void A_training_is_settled_once_and_leads_back_to_the_stadium(Temper temper)
    {
        Play(SceneNames.DuelTraining, temper, SceneNames.StadiumMenu);
        var training = WorldManager.DuelInformation.Training!;
        // Even Leaving, which never throws, has to earn at least 6 points.
        Assert.True(training.Response!.EarnedPoint!.GamePoint >= 6);
        Assert.Equal(WorldManager.DuelInformation.Mode == DuelMode.Training1 ? 1 : 3, training.ResultTypes.Length);
    }

    [Theory]
    [InlineData(DuelMode.Tutorial), InlineData(DuelMode.Tutorial2), InlineData(DuelMode.Tutorial3)]
    public void The_tutorial_waits_for_its_guide_and_is_always_won(DuelMode mode)
    {
        var (pauses, tries, isMarked) = (0, 0, false);
        TutorialHooks.Current.ScenarioSetAction = () =>
        {
            // Counts how often the duel stops for its guide. The task is already complete, so the
            // duel goes on at once.
            pauses++;
            isMarked |= Scenes.First<DuelRings>()!.Mine.Actor.ActiveSelf;
            return Task.CompletedTask;
        };
        // True is returned for the first good throw only. A bad one gives false and leaves tries
        // at 0, because the right side of the && is then not evaluated.
        TutorialHooks.Current.InGameRetryAction = isGood => Task.FromResult(isGood && tries++ == 0);
        var duel = WorldManager.BeginDuel(mode);
        // No server prepares this duel, so both teams are filled by hand before the scene is
        // loaded.
        duel.MyTeamData.Members.Add(WorldManager.Instance!.GetUserDuelData());
        duel.EnemyTeamData.Members.Add(WorldManager.CreateDummyDuelPlayerData(MasterDataManager.Instance!.PlayerMasterList[0].MasterId));
        KilnSceneManager.Instance.LoadScene(SceneNames.DuelTutorial);
        StepUntil(() => Scenes.IsLoaded(SceneNames.DuelTutorial));
        Act(Temper.Calm, () => Scenes.Find(SceneNames.DuelTutorial) == null);
        Assert.Equal((mode switch { DuelMode.Tutorial => 5, DuelMode.Tutorial2 => 3, _ => 1 }, GAME_RESULT_STATUS.Win, false), (pauses, duel.GameResultValue!.GameResult, isMarked));
    }

    [Fact]
    public void Many_duels_leave_no_more_behind_than_one_and_each_ball_is_accounted_for()
    {
        var parts = 0;
        for (var i = 0; i < Many; i++)
        {
            // Whoever was played goes, and others come.
            while (!Await(SeededDuel.Prepare(SceneNames.Duel))) Clock.Ahead += TimeSpan.FromHours(1);
            // Every duel starts from 60 balls, so the stock cannot run out over the ten duels.
            Await(Connection.TestSetUserItem(WorldManager.Instance!.UserDetail!.Key, LocalItemUtility.ENERGY_BALL, 60));
            Play(SceneNames.Duel, i % 3 == 0 ? Temper.Hasty : Temper.Leaving, SceneNames.StadiumMenu);
            CountBalls();
            Step(5);
            // The count is taken after the third duel, when one Hasty and two Leaving ones have
            // been played and whatever is built once and kept exists. The seven duels after it
            // must not add a single component.
            if (i == 2) parts = Parts();
        }
        Assert.Equal(parts, Parts());

        // Effects that have played wait for the next time.
        static int Parts() => Scenes.All<Component>(alsoInactive: true).Count(static part => part.Actor.GetInParents<EffectListItem>() == null);
    }

    /// <summary>A single duel up to the first goal of the user.</summary>
    void Score()
    {
        WorldManager.Instance!.RequestLoadScene(SceneNames.Duel);
        // The list pattern needs at least one finished match and looks at the first. Later matches
        // may follow without changing the answer.
        ActUntil(Temper.Hasty, () => WorldManager.DuelInformation.MatchResults is [{ Player.Point: > 0 }, ..]);
    }

    /// <summary>What was left on the screen and what was won are what the server knows.</summary>
    void CountBalls()
    {
        var won = WorldManager.DuelInformation.GameResultValue!.BonusItems?.Where(item => item.Type == PRESENT_TYPE.Item && item.Id == LocalItemUtility.ENERGY_BALL);
        // Balls won as a bonus are added on the server after the duel, so they are not in the
        // stock last seen on the screen. With 57 left and 3 won, the server must report 60.
        Assert.Equal(stock + (won?.Sum(item => item.Number) ?? 0), Energy());
    }

    /// <summary>
    /// An item that is missing from the server's list counts as zero.
    /// </summary>
    int Energy() => Await(Connection.GetItemList())!.ItemCategoryList!.SelectMany(category => category.ItemList!)
        .FirstOrDefault(item => item.ItemId == LocalItemUtility.ENERGY_BALL)?.Number ?? 0;

    void Play(string scene, Temper temper, string end)
    {
        WorldManager.Instance!.RequestLoadScene(scene);
        // The end can be the scene that the duel starts from, as with StadiumMenu. Without this
        // wait isOver could be true before the duel had begun.
        StepUntil(() => Scenes.IsLoaded(scene));
        Act(temper, () => Scenes.IsLoaded(end));
    }

    void Act(Temper temper, Func<bool> isOver)
    {
        ActUntil(temper, isOver);
        // Who arrives lifts the cover.
        VuiUIManager.Instance!.OpenFlickeringPrevention(0, false);
        // Errors are judged only once all locks are released, so that those of the last requests
        // are still caught.
        StepUntil(() => Locks == 0);
        Assert.Empty(failures);
    }

    void ActUntil(Temper temper, Func<bool> isOver)
    {
        // Each call gets a new hand, which holds no card. A test may therefore change its temper
        // from one call to the next.
        var hand = new Hand(temper);
        var patience = Stopwatch.StartNew();
        while (!isOver())
        {
            Step();
            hand.Act();
            // The page is only open for a while, so it is looked for in every frame and the flag
            // is never taken back.
            hasMetTeammate |= Scenes.First<FriendDetail>() is { Window.State: UIState.Idle };
            if (Scenes.First<DuelUI>() is { } ui) stock = ui.Stock.Count;
            // A lock mostly waits for the server or a file, whose time is real.
            if (Locks > 0) Thread.Sleep(1);
            // Measured in real seconds, not game time, since a duel that hangs may go on drawing
            // frames.
            if (patience.Elapsed.TotalSeconds > 240) Assert.Fail($"It got stuck before {What()}. {string.Join('\n', failures)}");
        }
    }

    /// <summary>
    /// Describes the moment of getting stuck for the failure message: frames, locks, the state of
    /// each card and all visible texts. It copes with a scene that has no cards.
    /// </summary>
    static string What() =>
        $"{Time.Frame} frames, {Time.Now:0} s, {Locks} locks, {string.Join(' ', Scenes.First<EnergyController>()?.Cards.Select(card => $"{card.Type} {card.Level} {card.State} {card.IsSelectable} {card.HoldDisable};") ?? [])} {string.Join(" | ", Scenes.All<Label>().Where(label => label.Actor.Active).Select(label => label.Text))}";

    void Note(LogLine line)
    {
        if (line.IsError) lock (failures) failures.Add(line.Text + "\n" + line.Stack);
    }

    public override void Dispose()
    {
        // Errors logged while the base class tears things down are no longer noted. The cable goes
        // last, so it is still there while the base class closes down.
        Log.Written -= Note;
        base.Dispose();
        cable.Dispose();
    }
}
