/*
 * Runs a tutorial duel as one match of one round and reports a fixed win. GameSessionEnd turns the
 * duel's mode into its place among the first three duels, and After turns that into experience
 * before and after.
 */
namespace Vesk.Duel;

/// <summary>One round in which the user attacks and always wins.</summary>
sealed class TutorialReferee(DuelInformation duel, Random dice) : OfflineReferee(duel, dice)
{
    public override Task GameMatchStart()
    {
        Duel.Match.CountUp();
        Duel.Round.Setup(1);
        return Task.CompletedTask;
    }

    public override Task<int> GameRoundStart(DuelRound round)
    {
        Duel.Round.CountUp();
        round.PlaySide = GAME_OFFENSIVE_MODE.Offence;
        return Task.FromResult(1);
    }

    public override Task GameSessionEnd()
    {
        // Any mode other than the first two counts as the third duel.
        var won = Duel.Mode switch
        {
            DuelMode.Tutorial => 1,
            DuelMode.Tutorial2 => 2,
            _ => 3
        };
        Duel.GameResultValue = new() { WinCount = 1, GameResult = GAME_RESULT_STATUS.Win, BeforeExp = After(won - 1), AfterExp = After(won) };
        return Task.CompletedTask;
    }

    /// <summary>Three duels lead to the second level.</summary>
    LevelStatusValue After(int duels)
    {
        // Multiplying before dividing keeps the fraction: with 100 points for level 2, the duels
        // lead to 33, 66 and then 100.
        var (second, third) = Duel.FirstLevels;
        return duels < 3 ? new() { Point = second * duels / 3, Level = 1, NextPoint = second } : new() { Point = second, Level = 2, BasePoint = second, NextPoint = third };
    }
}
