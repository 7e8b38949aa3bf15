using Vesk.Cutscene;

namespace Vesk.Duel;

/// <content>The films before and after the cards.</content>
public abstract partial class Duel1on1
{
    /// <summary>Seconds after the throw until the head-up display closes and the film begins.</summary>
    const double HudStays = 1, FilmAfter = 2;

    IReadOnlyList<BattleDemoSetting> battle = [];
    int lane = 3;
    Routine? faceOff;

    /// <summary>All films that a match may show.</summary>
    protected static IEnumerable<string> MatchFilms { get; } =
    [
        "DemoBackKickOff_Pre", "DemoBackKickOff_OF", "DemoBackKickOff_DF", "DemoCameraOff", "DemoCameraDef", "DemoWin", "DemoLose", .. FaceMove.Keys, .. DuelFilm.Keys
    ];

    /// <summary>Introduces one of the two footballers.</summary>
    /// <returns>Whether the user tapped.</returns>
    protected async Task<bool> Introduce(bool isMine, string key)
    {
        var player = PlayerStatusParameter.Of(isMine ? DuelInfo.CurrentMyPlayer : DuelInfo.CurrentEnemyPlayer) with { isOpponent = !isMine };
        return await Show(Cast.Alone(key, isMine) with
        {
            pivotPosition = new(0, 0, isMine ? -3.5f : 3.5f),
            pivotRotation = Angles.ToRotation(new(0, isMine ? 0 : 180, 0)),
            addParameter = Matches > 1 ? new RoundTitleParameter(player, DuelInfo.Match.NowIndex) : player
        });
    }

    /// <summary>Compares the combat powers of both footballers before the kick-off. A tap skips it.</summary>
    async Task PreKickOff()
    {
        ApplyBoosters();
        Field.Play(Cast.Together("DemoBackKickOff_Pre")).Forget();
        DuelSys.Tap.SetScreenTap(DuelSys.Comparison.Skip);
        try
        {
            await Own(DuelSys.Comparison.Play(DuelInfo.CurrentMyPlayer, DuelInfo.CurrentEnemyPlayer));
        }
        finally
        {
            DuelSys.Tap.ClearScreenTap();
        }
    }

    Task KickOff() => Show(Cast.Together(Round.IsUserAttacking ? "DemoBackKickOff_OF" : "DemoBackKickOff_DF", 1));

    /// <summary>The ball comes back, and the opponent has to be beaten to it.</summary>
    Task LooseBall() => Show(Cast.Together(RoundFilm.RetryKey(battle, Round.IsUserAttacking)));

    protected void BeginFaceOff()
    {
        Demos.Play(DemoManager.CameraDemoChannel, Cast.View()).Forget();
        DuelSys.Table.ActiveSelf = true;
        Cards.AppearAgain();
        UI.DuelUIOpen();
        lane = 3;
        faceOff = DuelSys.Run(async () =>
        {
            while (true)
            {
                var move = FaceMove.Next(lane, Dice);
                if (await Own(Field.Play(Cast.Face(move))) is not DemoEnd.Over) await DuelSys.NextFrame();
                else lane = move.NextLane;
            }
        });
    }

    /// <summary>Shows both waiting in the colour that they would like to throw.</summary>
    protected void ShowWaiting(POWER_TYPE mine, POWER_TYPE enemy)
    {
        (Round.PlayerWaiting, Round.EnemyWaiting, UI.EnemySkills.Ring) = (mine, enemy, enemy);
        DuelSys.Rings.Show(Cast, mine, enemy);
        Demos.HasCursor = true;
    }

    async Task Battle()
    {
        var isLastRound = Judged.IsWon || !DuelInfo.Round.CanNextRound;
        battle = RoundFilm.Compose(new(SideOf(Judged.Player), SideOf(Judged.Enemy))
        {
            IsUserAttacking = Round.IsUserAttacking,
            Outcome = Judged.IsWon ? RoundOutcome.Won : isLastRound ? RoundOutcome.Lost : RoundOutcome.Missed,
            Lane = lane
        }, Dice);
        var film = new DuelFilm(Demos, Cast, battle) { Kept = isLastRound ? 2 : 1 };
        var loading = film.Load();
        await Own(DuelSys.Seconds(HudStays));
        UI.DuelUIClose();
        await Own(DuelSys.Seconds(FilmAfter - HudStays));
        await Own(loading);
        faceOff?.Stop();
        DuelSys.Table.ActiveSelf = false;
        DuelSys.Rings.Hide();
        await Watch(film);
    }

    /// <summary>Plays a film. A tap skips to its last scenes.</summary>
    protected async Task Watch(DuelFilm film)
    {
        DuelSys.Tap.SetScreenTap(film.Skip);
        try
        {
            await Own(film.Play(lastScenes: DuelSys.Tap.ClearScreenTap));
        }
        finally
        {
            DuelSys.Tap.ClearScreenTap();
        }
    }

    /// <summary>Asks whether to play another round after a miss.</summary>
    async Task<bool> Continue()
    {
        Field.Play(Cast.Together(RoundFilm.PreRetryKey(battle))).Forget();
        return await Own(Questions.Ask(DuelScreenNames.Retry));
    }

    static RoundSide SideOf(EnergyBattleResultData side) => new(side.Battle.Player, side.Battle.Throw.Type, side.Battle.Throw.Level, side.IsSpecial, side.SpecialBonus);
}
