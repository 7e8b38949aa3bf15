namespace Vesk;

/// <summary>Both sides of a round that has been played.</summary>
public sealed record JudgedRound(EnergyBattleResultData Player, EnergyBattleResultData Enemy)
{
    /// <summary>The user had high energy left that he could have used.</summary>
    public bool HasHighEnergy { get; init; }

    public bool IsWon => Player.Result == GAME_RESULT_STATUS.Win;
}
