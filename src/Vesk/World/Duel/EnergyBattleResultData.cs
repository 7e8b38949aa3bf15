namespace Vesk;

/// <summary>What a throw was worth, and which factors made it so.</summary>
public sealed record EnergyBattleResultData(EnergyBattleData Battle)
{
    /// <summary>Whether this side won or lost.</summary>
    public GAME_RESULT_STATUS Result { get; init; } = GAME_RESULT_STATUS.Lose;

    public int Point { get; init; }

    /// <summary>How well it met the circle; too late if nothing was thrown.</summary>
    public TIMING_TYPE Timing { get; init; }

    /// <summary>The footballer had a skill for this card.</summary>
    public bool IsSpecial { get; init; }

    /// <summary>That skill worked.</summary>
    public bool SpecialBonus { get; init; }

    public float PositionBonusValue { get; init; }
    /// <summary>How well the thrown colour goes with the one in which the footballer waited.</summary>
    public float TypeBonusValue { get; init; }

    /// <summary>How strong he is in the thrown colour.</summary>
    public float ColorBonusValue { get; init; } = 1;

    public float CompatibilityBonusValue { get; init; }
    public float EnergyLvBonusValue { get; init; }
    public float TimingBonusValue { get; init; }
    public float SkillBonusValue { get; init; }
    public float TimeBonusValue { get; init; }

    /// <summary>The most that the winner could have reached; the same on both sides.</summary>
    public float GaugeMaxPoint { get; init; }
}
