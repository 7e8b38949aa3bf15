namespace Vesk.Contract;

/// <summary>The skills equipped after a change.</summary>
public partial class SpecialSkillListResponse : APIResponse
{
    [Key("sp_skills")] public PlayerSpecialSkillValue[]? SpecialSkills { get; set; }
}
