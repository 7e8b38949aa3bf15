namespace Vesk.Duel;

/// <summary>One round, the user attacks, and whatever he does, he has won.</summary>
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
        var (before, after) = Duel.Mode switch
        {
            DuelMode.Tutorial => (First(0), First(2)),
            DuelMode.Tutorial2 => (First(2), First(4)),
            _ => (First(4), new LevelStatusValue { Point = 6, Level = 2, BasePoint = 6, NextPoint = 66 })
        };
        Duel.GameResultValue = new() { WinCount = 1, GameResult = GAME_RESULT_STATUS.Win, BeforeExp = before, AfterExp = after };
        return Task.CompletedTask;

        static LevelStatusValue First(int points) => new() { Point = points, Level = 1, NextPoint = 6 };
    }
}
