/*
 * Returns a user's avatar as ids, not as models and textures.
 */
namespace Vesk.Contract;

public partial class UserAvatarIDValueResponse : APIResponse
{
    [Key("value")] public UserAvatarIDValue? AvatarIDValue { get; set; }
}
