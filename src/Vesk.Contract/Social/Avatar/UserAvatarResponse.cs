/*
 * Returns a user's avatar as models, textures and colours.
 */
namespace Vesk.Contract;

public partial class UserAvatarResponse : APIResponse
{
    [Key("avatar")] public AvatarValue? UserAvatar { get; set; }
}
