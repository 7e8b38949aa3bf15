/*
 * Opens a position training with its key and the position's points at that time.
 */
namespace Vesk.Contract;

public partial class StartPositionTrainingResponse : APIResponse
{
    [Key("training_key")] public Ulid TrainingKey { get; set; }
    [Key("point")] public PositionTrainingPointValue? TrainingPoint { get; set; }
}
