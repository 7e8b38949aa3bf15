/*
 * Puts both kinds of training into one answer: skills grouped by grade with a level for each
 * colour, and the positions in the form that PositionTrainingListResponse uses. The motivation
 * limits are shared by the two.
 */
namespace Vesk.Contract;

public partial class SpecialSkillTrainingListResult : APIResponse
{
    [Key("list")] public SpecialSkillTrainingRankValue[]? RankList { get; set; }
    [Key("red")] public LevelStatusValue? RedSkillLevel { get; set; }
    [Key("blue")] public LevelStatusValue? BlueSkillLevel { get; set; }
    [Key("yellow")] public LevelStatusValue? YellowSkillLevel { get; set; }
    [Key("pos_list")] public PositionTrainingStatusValue[]? PositionStatusList { get; set; }
    [Key("base_motivation")] public int StadiumBaseMotivationCount { get; set; }
    [Key("max_motivation")] public int MaxMotivationCount { get; set; }
    /// <summary>
    /// The offence and defence rates are separate values, not derived from the position list.
    /// </summary>
    [Key("offense_rate")] public double PositionOffenseRate { get; set; }
    [Key("defense_rate")] public double PositionDefenseRate { get; set; }
}
