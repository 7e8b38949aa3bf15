/*
 * Gives one skill's points, the points needed, its prerequisites, a ticket id and number, and
 * whether training is possible.
 */
namespace Vesk.Contract;

/// <summary>A special skill and how far the user has trained it.</summary>
public partial class SpecialSkillTrainingStatusValue
{
    [Key("sp_skill_id")] public int SpecialSkillId { get; set; }
    [Key("rate")] public double PointRate { get; set; }
    [Key("point")] public int TrainingPoint { get; set; }
    [Key("need")] public int NeedTrainingPoint { get; set; }
    /// <summary>
    /// An array of ints that may be null, so code that walks it must handle null as well as an
    /// empty array.
    /// </summary>
    [Key("prerequisites")] public int[]? Prerequisites { get; set; }
    [Key("ticket_id")] public int TicketId { get; set; }
    [Key("ticket_num")] public int TicketNumber { get; set; }
    [Key("status")] public CAN_TRAINING_STATUS Status { get; set; }
}
