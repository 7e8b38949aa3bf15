namespace Vesk.Contract;

/// <summary>A footballer's strength: combat power, the weight of each energy colour and the equipped skills.</summary>
public partial class DuelParameter
{
    [Key("max_cp")] public int MaxCp { get; set; }
    [Key("cp")] public int Cp { get; set; }
    [Key("rate_r")] public float RateRed { get; set; }
    [Key("rate_b")] public float RateBlue { get; set; }
    [Key("rate_y")] public float RateYellow { get; set; }

    /// <summary>At most one for each colour.</summary>
    [Key("sp_skills")] public PlayerSpecialSkillValue[]? SpecialSkills { get; set; }
}
