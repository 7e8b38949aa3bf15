namespace Vesk.Contract;

/// <summary>One side's shot of a round.</summary>
public partial class GameShootValue
{
    /// <summary>What was left on the side's clock; 0 when the time ran out.</summary>
    [Key("time")] public float RemainingTime { get; set; }

    /// <summary>Where on the timing circle the card hit, 0 to 1.</summary>
    [Key("concent")] public float Concentration { get; set; }

    [Key("timing")] public TIMING_TYPE Timing { get; set; }
    [Key("pow")] public POWER_TYPE Power { get; set; }
    [Key("energy")] public short Energy { get; set; }
    [Key("stacking")] public short Stacking { get; set; }

    /// <summary>The SPECIAL_SKILL_TYPE of the skill that fired, else 0.</summary>
    [Key("sp_roll")] public short SpecialSkillRoll { get; set; }

    /// <summary>The base id of the skill that fired, else 0.</summary>
    [Key("sp_id")] public long SpecialSkill { get; set; }

    [Key("giant_killing")] public bool IsGiantKilling { get; set; }
}
