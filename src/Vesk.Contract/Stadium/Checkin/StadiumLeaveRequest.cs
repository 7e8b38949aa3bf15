/*
 * Asks to leave a stadium, giving the check-in, the mode and the reason; the base class supplies
 * the location.
 */
namespace Vesk.Contract;

public partial class StadiumLeaveRequest : StadiumCheckinLocationValue
{
    [Key("stadium")] public Ulid StadiumKey { get; set; }
    [Key("checkin")] public Ulid CheckinKey { get; set; }
    [Key("mode")] public STADIUM_CHECKIN_MODE CheckoutMode { get; set; }
    [Key("reason")] public STADIUM_LEAVE_REASON Reason { get; set; }
}
