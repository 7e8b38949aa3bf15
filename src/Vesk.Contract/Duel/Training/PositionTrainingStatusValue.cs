/*
 * Gives one position's points, the points needed, a ticket id and number, and whether training is
 * possible.
 */
namespace Vesk.Contract;

/// <summary>A position and how far the user has trained it.</summary>
public partial class PositionTrainingStatusValue
{
    [Key("position")] public POSITION_ID Position { get; set; }
    [Key("role")] public POSITION_ROLE_ID PositionRole { get; set; }
    /// <summary>
    /// Sent as its own value, not calculated from the point and need values below, so changing
    /// those leaves it as it was.
    /// </summary>
    [Key("rate")] public double PointRate { get; set; }
    [Key("point")] public int TrainingPoint { get; set; }
    [Key("need")] public int NeedTrainingPoint { get; set; }
    [Key("ticket_id")] public int TicketId { get; set; }
    [Key("ticket_num")] public int TicketNumber { get; set; }
    [Key("status")] public CAN_TRAINING_STATUS Status { get; set; }
}
