namespace Vesk.Duel;

/// <summary>The current round: who attacks, what was thrown, and what it cost the user.</summary>
public sealed class DuelRound(Random dice)
{
    readonly Dictionary<int, int> itemsConsumed = [];

    public EnergyDataGenerator Energy { get; } = new(dice);
    public GAME_OFFENSIVE_MODE PlaySide { get; set; } = GAME_OFFENSIVE_MODE.Offence;
    public TimingZones Zones { get; set; } = TimingZones.Of(1);

    /// <summary>How many cards the user has stacked.</summary>
    public int StackingCount { get; set; }

    /// <summary>The colours of the rings in which both wait.</summary>
    public POWER_TYPE PlayerWaiting { get; set; }

    public POWER_TYPE EnemyWaiting { get; set; }
    public EnergyThrow PlayerThrow { get; set; }
    public EnergyThrow EnemyThrow { get; set; }

    public bool IsUserAttacking => PlaySide == GAME_OFFENSIVE_MODE.Offence;
    public GAME_OFFENSIVE_MODE EnemySide => IsUserAttacking ? GAME_OFFENSIVE_MODE.Deffence : GAME_OFFENSIVE_MODE.Offence;

    /// <summary>All that this round has cost so far.</summary>
    public GameUseItems Used => new()
    {
        UseEnergy = Energy.UsedCount,
        UseItems = [.. itemsConsumed.Select(static item => new ItemNumberValue { ItemId = item.Key, Number = item.Value })]
    };

    public void ItemConsumed(int itemId) => itemsConsumed[itemId] = itemsConsumed.GetValueOrDefault(itemId) + 1;
}
