/*
 * Answers the check or change of avatar ids with the avatar itself.
 */
namespace Vesk.Contract;

public partial class UserAvatarValueResponse : APIResponse
{
    [Key("avatar")] public AvatarValue? Avatar { get; set; }
}
