/*
 * Names the stadium and the mode of a check-in; the base class supplies the location.
 */
namespace Vesk.Contract;

public partial class StadiumCheckinRequest : StadiumCheckinLocationValue
{
    [Key("stadium")] public Ulid StadiumKey { get; set; }
    [Key("mode")] public STADIUM_CHECKIN_MODE CheckinMode { get; set; }
}
