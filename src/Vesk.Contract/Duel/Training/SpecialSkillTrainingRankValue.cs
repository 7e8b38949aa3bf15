/*
 * Splits one grade's skills into three lists, one for each colour; a list may be null, so check
 * before looping.
 */
namespace Vesk.Contract;

/// <summary>The skills of one grade, by colour.</summary>
public partial class SpecialSkillTrainingRankValue
{
    [Key("rank")] public ABILITY_ID Rank { get; set; }
    [Key("red")] public SpecialSkillTrainingStatusValue[]? RedSkills { get; set; }
    [Key("blue")] public SpecialSkillTrainingStatusValue[]? BlueSkills { get; set; }
    [Key("yellow")] public SpecialSkillTrainingStatusValue[]? YellowSkills { get; set; }
    /// <summary>
    /// One value for the grade as a whole, not one for each skill or colour.
    /// </summary>
    [Key("point")] public int NeedSkillPoint { get; set; }
}
