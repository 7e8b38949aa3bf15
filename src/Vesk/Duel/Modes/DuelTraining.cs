/*
 * Runs a training from the user's entry to the learned skill, without the rounds of PlayMatch.
 * PlayGame lets the user stack or throw and turns the outcome into grades and points.
 * GameSessionEnd stores the grades and the answer in Training, from which TotalResult and
 * SkillAcquire are then fed, so the order in Play matters. The colour is drawn once at the start
 * and shared by the explanation, the board and the grading.
 */
using Vesk.Cutscene;

namespace Vesk.Duel;

/// <summary>
/// Ten seconds in which the user trains a special skill by stacking one colour as high as possible or, for shots, throwing three times.
/// The grades become points, from which the server works out the progress.
/// </summary>
sealed class DuelTraining(DuelSystem system, IDuelReferee referee) : Duel1on1(system, referee)
{
    const int Throws = 3, ThrowLevel = 9, AnyLevel = 99;

    /// <summary>
    /// Ends up with one grade for stacking, or with three for shots, where missing throws are
    /// filled up as TimeOver.
    /// </summary>
    readonly List<TIMING_TYPE> grades = [];
    POWER_TYPE color;
    int points;

    protected override string NextScene => SceneNames.StadiumMenu;

    /// <summary>Only the end of a training can be refused, if the server has already called it off.</summary>
    protected override string Excuse => GameText.GetText("Label_Training_Over");

    protected override IEnumerable<string> Films => IsStacking
        ? ["DemoTrainingLiftingEnter", "DemoTrainingLiftingStandby", "DemoTrainingLifting1", "DemoTrainingLifting2", .. Results]
        : ["DemoTrainingShootEnter", "DemoTrainingShootStandby", "DemoTrainingShoot1", .. Results];

    static string[] Results => ["DemoTrainingResultSuccess", "DemoTrainingResultFailed"];

    /// <summary>
    /// DuelModes creates this class only for Training1 and Training2, so false means shots.
    /// </summary>
    bool IsStacking => DuelInfo.Mode == DuelMode.Training1;

    TrainingBoard Board => DuelSys.Training!;

    /// <summary>
    /// DuelModes checks that it isn't null before it creates this class.
    /// </summary>
    SkillTraining Training => DuelInfo.Training!;

    public override async Task Play()
    {
        MeetYourself();
        await Load();
        // Counted here because PlayMatch, which has the referee start each match, isn't used.
        DuelInfo.Match.CountUp();
        WorldManager.RequestPlayBGMTraining();
        await PlayerEntry();
        await KickOff();
        await PlayGame();
        await GameSessionEnd();
        await TotalResult();
        if (Training.Response?.IsFinished == true) await SkillAcquire();
    }

    protected override Task Entries() => Task.CompletedTask;

    /// <summary>Adds an opponent, who is needed when a duel skill is shown.</summary>
    void MeetYourself()
    {
        // Both sides come from the user's own data; the second is asked for separately and loses
        // its AvatarValue.
        var (mine, other) = (WorldManager.Instance!.GetUserDuelData(), WorldManager.Instance.GetUserDuelData());
        other.AvatarValue = null;
        DuelInfo.MyTeamData.Members.Clear();
        DuelInfo.EnemyTeamData.Members.Clear();
        DuelInfo.MyTeamData.Members.Add(mine);
        DuelInfo.EnemyTeamData.Members.Add(other);
        color = Dice.DrawColor();
    }

    async Task PlayerEntry()
    {
        // The film is started before Uncover and awaited after it, so it is already under way when
        // the field appears.
        var entry = Show(Alone(IsStacking ? "DemoTrainingLiftingEnter" : "DemoTrainingShootEnter", hasBall: IsStacking), isTapHeard: false);
        DuelSys.Uncover();
        await entry;
    }

    async Task KickOff()
    {
        // Not awaited, so the footballer keeps moving while the board explains.
        Field.Play(Alone(IsStacking ? "DemoTrainingLiftingStandby" : "DemoTrainingShootStandby", hasBall: IsStacking)).Forget();
        if (IsStacking) await Own(Board.Explain("Label_Duel_Stack", color));
        else await Own(Board.Explain("Label_Duel_Release", POWER_TYPE.None));
    }

    async Task PlayGame()
    {
        SetupTable();
        // Next(2) gives 0 or 1, so the film is DemoTrainingLifting1 or DemoTrainingLifting2, both
        // listed in Films.
        Field.Play(Alone(IsStacking ? $"DemoTrainingLifting{1 + Dice.Next(2)}" : "DemoTrainingShoot1", hasBall: true)).Forget();
        DuelSys.Table.ActiveSelf = true;
        UI.DuelUIOpen();
        Cards.Begin();
        UI.Timer.StartTime();
        await Own(DuelSys.Until(() => !Cards.IsPlaying));
        UI.Timer.StopTimer();
        Cards.End();
        // A stack is graded once, by the level its colour has reached at the end; throws were
        // already graded one by one in Count.
        if (IsStacking)
        {
            grades.Add(TrainingPoints.GradeOfStack(Cards.LevelOf(color)));
            Cards.Timing.PlayResultAnimation(grades[0]);
        }
        // Counted before the missing throws are filled up: after two throws, OfThrows gets two
        // grades, while ResultTypes later gets three.
        points = IsStacking ? TrainingPoints.OfStack(grades[0]) : TrainingPoints.OfThrows(grades);
        // Has to be checked before the next line, which brings the grades up to three.
        if (!IsStacking && grades.Count < Throws) Cards.Timing.PlayTimeOver();
        while (!IsStacking && grades.Count < Throws) grades.Add(TIMING_TYPE.TimeOver);
        await Own(DuelSys.Seconds(1));
        UI.DuelUIClose();
        Board.Hide();
        await Own(DuelSys.Seconds(1));
        DuelSys.Table.ActiveSelf = false;
    }

    void SetupTable()
    {
        UI.Show(items: false, skills: false, stock: false);
        UI.Matches.Actor.ActiveSelf = UI.Mine.Actor.ActiveSelf = UI.Enemy.Actor.ActiveSelf = false;
        UI.Buffs.SetupBuffItemUI([], 0, 0);
        UI.Timer.SetTimer(10);
        Cards.ClearAllEnergy();
        Cards.Timing.SetZones(TimingZones.Of(ThrowLevel));
        Cards.LevelMax = AnyLevel;
        Cards.Next = () => Dice.DrawColor();
        // When stacking, cards can be laid on each other but not held; for shots it is the other
        // way round.
        Cards.Dealt = card => (card.HoldDisable, card.OverlapDisable) = (IsStacking, !IsStacking);
        Cards.Thrown = Count;
        if (IsStacking) Board.ShowColor(color);
        else Board.ShowLeft(Throws);
    }

    /// <returns>Whether that was the last throw.</returns>
    bool Count(EnergyThrow thrown)
    {
        // An empty throw ends the game at once and gets no grade here.
        if (thrown.Type == POWER_TYPE.None) return true;
        grades.Add(Cards.Timing.Zones.Grade(thrown.Timing));
        // The grade is added first, so after the first throw the board shows 2 left.
        Board.ShowLeft(Throws - grades.Count);
        return grades.Count == Throws;
    }

    async Task GameSessionEnd()
    {
        Training.ResultTypes = [.. grades];
        // Without a server the training is always finished: the points needed equal those earned,
        // so SkillAcquire follows.
        if (DuelInfo.DoNotConnect) Training.Response = new() { IsFinished = true, TrainingPoint = new() { TrainingPoint = points, NeedTrainingPoint = points }, EarnedPoint = new() { GamePoint = points } };
        else
        {
            var answer = await Own(ZRConnectionManager.Instance!.EndSpecialSkillTraining(Training.Key, points));
            // A missing or negative answer is never stored; it becomes an exception, with the
            // general error code if there is no answer at all.
            Training.Response = answer is { Ok: true } ? answer : throw new DuelRefusedException(answer?.ErrorCode ?? ERROR_CODE.Error);
        }
    }

    async Task TotalResult()
    {
        // Relies on GameSessionEnd having filled in Training.
        var isSuccess = TrainingPoints.IsSuccess(Training);
        if (isSuccess) WorldManager.RequestGetPlayerDuelWin();
        else WorldManager.RequestGetPlayerDuelLose();
        Field.Play(Alone(isSuccess ? "DemoTrainingResultSuccess" : "DemoTrainingResultFailed", hasBall: true)).Forget();
        await Own(Questions.Ask(DuelScreenNames.TrainingResult));
    }

    /// <summary>Shows the learned skill. The film starts behind the result, so no other one is seen.</summary>
    async Task SkillAcquire()
    {
        var scenes = RoundFilm.ComposeLearned(Training.Skill, Training.PowerType, DuelInfo.CurrentMyPlayer.Dominant, Dice);
        // A tap skips only the move itself.
        var film = new DuelFilm(Demos, Field.Cast(0, isUserAttacking: true), scenes) { Kept = scenes.Count - 1 };
        // Loading and starting happen while the result is still open; CloseAll then reveals the
        // running film, and only after that is its end awaited.
        await Own(film.Load());
        var watching = Watch(film);
        await Own(Questions.CloseAll());
        await watching;
        await Own(Questions.Ask(DuelScreenNames.SkillAcquire));
    }

    /// <summary>
    /// Shows the user alone, since MeetYourself leaves one member per team. Without a ball the film
    /// gets null.
    /// </summary>
    PlayInfo Alone(string key, bool hasBall) => new(key) { offenseMember = [Field.MyTeamPlayers[0]], ball = hasBall ? Field.Ball : null };
}
