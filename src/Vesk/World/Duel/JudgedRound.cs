namespace Vesk;

/// <summary>Both sides of a round that has been played.</summary>
public sealed record JudgedRound(EnergyBattleResultData Player, EnergyBattleResultData Enemy)
{
    /// <summary>Whether the user had usable high energy left.</summary>
    public bool HasHighEnergy { get; init; }

    public bool IsWon => Player.Result == GAME_RESULT_STATUS.Win;
}
