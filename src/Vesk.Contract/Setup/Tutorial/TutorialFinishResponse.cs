/*
 * Closes the tutorial with the user's details and the access token.
 */
namespace Vesk.Contract;

public partial class TutorialFinishResponse : APIResponse
{
    [Key("user_detail")] public UserDetail? UserDetail { get; set; }
    [Key("token")] public Ulid AccessToken { get; set; }
}
