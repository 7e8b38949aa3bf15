/*
 * Closes a position training with the points reached and the breakdown of what this training
 * earned.
 */
namespace Vesk.Contract;

public partial class EndPositionTrainingResponse : APIResponse
{
    /// <summary>The position has been acquired.</summary>
    [Key("finished")] public bool IsFinished { get; set; }

    /// <summary>
    /// Progress towards the position, whereas the value below covers this one training.
    /// </summary>
    [Key("point")] public PositionTrainingPointValue? TrainingPoint { get; set; }
    [Key("earned")] public EarnedTrainingPointDetail? EarnedPoint { get; set; }
}
