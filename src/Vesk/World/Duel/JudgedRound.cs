namespace Vesk;

/// <summary>Both sides of a round that has been played.</summary>
public sealed record JudgedRound(EnergyBattleResultData Player, EnergyBattleResultData Enemy)
{
    public bool IsWon => Player.Result == GAME_RESULT_STATUS.Win;
}
