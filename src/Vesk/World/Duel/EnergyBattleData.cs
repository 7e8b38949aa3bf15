namespace Vesk;

/// <summary>All that counts when a throw is judged.</summary>
/// <param name="WaitActionType">The colour in which the footballer waited.</param>
public sealed record EnergyBattleData(DuelPlayerData Player, GAME_OFFENSIVE_MODE PlaySide, POWER_TYPE WaitActionType, EnergyThrow Throw)
{
    /// <summary>Whether time doesn't count and the other side throws weakly.</summary>
    public bool IsTutorialMode { get; init; }
}
