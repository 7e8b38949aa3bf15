/*
 * Returns the stadiums where the user is checked in, each with its limit.
 */
namespace Vesk.Contract;

public partial class CheckinStadiumListResponse : APIResponse
{
    [Key("list")] public CheckinStadiumInfo[]? StadiumList { get; set; }
}
