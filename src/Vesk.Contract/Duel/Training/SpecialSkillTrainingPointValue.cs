/*
 * Training points of one special skill next to the points needed, as in
 * PositionTrainingPointValue, plus the user's skill level status.
 */
namespace Vesk.Contract;

public partial class SpecialSkillTrainingPointValue
{
    [Key("sp_skill_id")] public int SpecialSkillId { get; set; }
    [Key("training_point")] public int TrainingPoint { get; set; }
    [Key("need_point")] public int NeedTrainingPoint { get; set; }
    [Key("skill_level")] public LevelStatusValue? UserSkillLevelStatus { get; set; }
}
