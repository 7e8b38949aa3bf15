/*
 * Returns muted users by key alone, without names or avatars.
 */
namespace Vesk.Contract;

public partial class MuteUserListResponse : APIResponse
{
    [Key("users")] public Ulid[]? MuteUsers { get; set; }
}
