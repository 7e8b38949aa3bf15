/*
 * Opens a special skill training with its key and the skill's points at that time.
 */
namespace Vesk.Contract;

public partial class StartSpecialSkillTrainingResponse : APIResponse
{
    [Key("training_key")] public Ulid TrainingKey { get; set; }
    [Key("point")] public SpecialSkillTrainingPointValue? TrainingPoint { get; set; }
}
