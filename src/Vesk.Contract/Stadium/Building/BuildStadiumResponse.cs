/*
 * Returns the stadium's key and detail along with the user's detail in one answer.
 */
namespace Vesk.Contract;

public partial class BuildStadiumResponse : APIResponse
{
    [Key("stadium_key")] public Ulid StadiumKey { get; set; }
    [Key("stadium_detail")] public StadiumDetail? StadiumDetail { get; set; }
    [Key("user_detail")] public UserDetail? UserDetail { get; set; }
}
