/*
 * Closes a special skill training. Besides points and their breakdown it returns the user's duel
 * parameters and level status, which the position counterpart does not.
 */
namespace Vesk.Contract;

public partial class EndSpecialSkillTrainingResponse : APIResponse
{
    /// <summary>The skill has been learned.</summary>
    [Key("finished")] public bool IsFinished { get; set; }

    [Key("duel_param")] public DuelParameter? UserDuelParameter { get; set; }
    [Key("point")] public SpecialSkillTrainingPointValue? TrainingPoint { get; set; }
    [Key("exp")] public LevelStatusValue? Exp { get; set; }
    [Key("earned")] public EarnedTrainingPointDetail? EarnedPoint { get; set; }
}
