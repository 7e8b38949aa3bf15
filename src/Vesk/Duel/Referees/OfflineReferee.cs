/*
 * Stands in for the server by writing counts, sides and results straight into the shared
 * DuelInformation. Each match start draws the number of rounds, each round start draws a side, and
 * the ends of match and session derive their results from what was recorded.
 */
namespace Vesk.Duel;

/// <summary>For developers without a server: rounds and sides are drawn at random, and the points decide.</summary>
class OfflineReferee(DuelInformation duel, Random dice) : IDuelReferee
{
    protected DuelInformation Duel => duel;

    public virtual Task GameMatchStart()
    {
        duel.Match.CountUp();
        duel.Round.Setup(dice.DrawRounds());
        return Task.CompletedTask;
    }

    public virtual Task<int> GameRoundStart(DuelRound round)
    {
        // Counted up before it is returned, because PlayMatch kicks off only in round 1.
        duel.Round.CountUp();
        round.PlaySide = dice.DrawSide();
        // Filled only if it is null, so later rounds keep the same list.
        duel.InventoryItemList ??=
        [
            new()
            {
                ItemList =
                [
                    new() { ItemId = LocalItemUtility.ENERGY_BALL, Number = 100 }, new() { ItemId = LocalItemUtility.RED_HIGH_ENERGY, Number = 10 },
                    new() { ItemId = LocalItemUtility.BLUE_HIGH_ENERGY, Number = 10 }, new() { ItemId = LocalItemUtility.YELLOW_HIGH_ENERGY, Number = 10 }
                ]
            }
        ];
        return Task.FromResult(duel.Round.NowCount);
    }

    public void GameRoundUseItems(DuelRound round)
    {
    }

    /// <summary>
    /// Nothing to do: Judged is already the entry in MatchResults that GameMatchEnd reads.
    /// </summary>
    public Task GameRoundEnd(DuelRound round, JudgedRound judged) => Task.CompletedTask;

    public Task GameMatchEnd()
    {
        duel.MatchResult = duel.MatchResults[duel.Match.NowIndex].Player.Result;
        // Ends the loop over matches in DuelChallengeBattle.
        duel.GameFinished = !duel.Match.CanNextMatch;
        return Task.CompletedTask;
    }

    /// <summary>
    /// Compares the points of both teams: 2 to 1 is a win, while a tie counts as a loss.
    /// </summary>
    public virtual Task GameSessionEnd()
    {
        duel.GameResultValue = new()
        {
            BeforeExp = new() { Point = 4, Level = 1, NextPoint = 6 },
            AfterExp = new() { Point = 6, Level = 2, BasePoint = 6, NextPoint = 66 },
            WinCount = duel.MyTeamData.Point,
            LoseCount = duel.EnemyTeamData.Point,
            GameResult = duel.MyTeamData.Point > duel.EnemyTeamData.Point ? GAME_RESULT_STATUS.Win : GAME_RESULT_STATUS.Lose
        };
        return Task.CompletedTask;
    }
}
