/*
 * Training points of one position next to the points needed; both the start and the end of a
 * training send it.
 */
namespace Vesk.Contract;

public partial class PositionTrainingPointValue
{
    [Key("position_id")] public POSITION_ID PositionId { get; set; }
    [Key("training_point")] public int TrainingPoint { get; set; }
    [Key("need_point")] public int NeedTrainingPoint { get; set; }
}
