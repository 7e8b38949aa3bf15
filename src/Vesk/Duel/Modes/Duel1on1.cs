using Vesk.Cutscene;

namespace Vesk.Duel;

/// <summary>
/// One kind of duel, from its first frame to the way back. This class holds what all kinds share: a match, its rounds, and what is shown
/// between them. Each phase ends by itself, so none can hang: films always end, screens are questions, and whatever opens something also
/// closes it.
/// </summary>
public abstract partial class Duel1on1
{
    protected Duel1on1(DuelSystem system, IDuelReferee referee)
    {
        (DuelSys, Referee) = (system, referee);
        Round = new(Dice);
    }

    protected DuelSystem DuelSys { get; }
    protected IDuelReferee Referee { get; }
    protected DuelInformation DuelInfo { get; } = WorldManager.DuelInformation;
    protected DuelRound Round { get; private set; }

    protected Random Dice => DuelSys.Dice;
    protected DuelField Field => DuelSys.Field;
    protected DemoManager Demos => DuelSys.Field.Demos;
    protected DuelQuestions Questions => DuelSys.Questions;
    protected DuelCast Cast => Field.Cast(DuelInfo.Match.NowIndex, Round.IsUserAttacking);

    /// <summary>Plays the whole duel, until only the way back is left.</summary>
    public abstract Task Play();

    /// <summary>Where the user goes next.</summary>
    protected abstract string NextScene { get; }

    /// <summary>What the user is told when the server refuses to go on.</summary>
    protected virtual string Excuse => GameText.GetText("Label_Common_Failed");

    /// <summary>Ends the duel after a refusal by the server, whatever the server answers.</summary>
    public async Task CallOff()
    {
        DuelSys.CloseAll();
        if (DuelInfo.GameKey != default)
        {
            try
            {
                await Own(Referee.GameSessionEnd());
            }
            catch (DuelRefusedException e)
            {
                Log.Warn(e.Message);
            }
        }
        if (Dialogs.Instance is { } dialogs) await Own(dialogs.Tell(Excuse));
    }

    public async Task End()
    {
        VuiUIManager.Instance?.OpenFlickeringPrevention(VuiUIManager.CoverTime, true);
        await Own(DuelSys.Until(static () => VuiUIManager.Instance is not { IsCovering: true }));
        Demos.Stop();
        await Own(Questions.CloseAll());
        await Leave();
    }

    protected virtual Task Leave()
    {
        WorldManager.Instance?.RequestLoadScene(NextScene);
        return Task.CompletedTask;
    }

    /// <summary>Plays round after round until one is won, none is left, or the user has had enough.</summary>
    /// <param name="isHurried">True if the user has tapped: the introductions are skipped.</param>
    protected async Task PlayMatch(bool isHurried)
    {
        await GameMatchStart();
        do
        {
            if (await GameRoundStart() == 1)
            {
                BattleSetup();
                if (!isHurried) await Entries();
                await PreKickOff();
                await KickOff();
            }
            else
            {
                BattleRestart();
                await LooseBall();
            }
            await GameMain();
            PreBattle();
            var told = Referee.GameRoundEnd(Round, Judged);
            await Battle();
            using (told.IsCompleted ? null : CallOverlay.Open()) await Own(told);
        }
        while (!Judged.IsWon && DuelInfo.Round.CanNextRound && await Continue());
        SoundManager.Instance?.PlaySe("Battle_Whistle_End");
        await Own(Referee.GameMatchEnd());
    }

    protected JudgedRound Judged => DuelInfo.MatchResults[DuelInfo.Match.NowIndex];

    /// <summary>Introduces the footballers of a match.</summary>
    protected abstract Task Entries();

    async Task GameMatchStart()
    {
        await Own(Referee.GameMatchStart());
        if (DuelInfo.MatchResults.Count < DuelInfo.Match.NowCount) DuelInfo.MatchResults.Add(Judgement.GiveUp(DuelInfo.CurrentMyPlayer, DuelInfo.CurrentEnemyPlayer));
    }

    async Task<int> GameRoundStart()
    {
        Round = new(Dice);
        var number = await Own(Referee.GameRoundStart(Round));
        if (DuelSys.Debug is { PlaySide: not GAME_OFFENSIVE_MODE.None and var side }) Round.PlaySide = side;
        if (DuelInfo.DoNotConnect)
            foreach (var player in new[] { DuelInfo.CurrentMyPlayer, DuelInfo.CurrentEnemyPlayer }) DuelSys.Debug?.Equip(player);
        return number;
    }

    protected Task Own(Task task) => DuelSys.Own(task);

    protected Task<T> Own<T>(Task<T> task) => DuelSys.Own(task);

    /// <summary>Plays a film to its end, unless the user taps.</summary>
    /// <returns>Whether the user tapped.</returns>
    protected async Task<bool> Show(PlayInfo film, bool isTapHeard = true)
    {
        var isTapped = false;
        DuelSys.Tap.SetScreenTap(() =>
        {
            isTapped = true;
            Demos.SkipAndStop(isTapHeard);
        });
        try
        {
            await Own(Field.Play(film));
        }
        finally
        {
            DuelSys.Tap.ClearScreenTap();
        }
        return isTapped;
    }
}
