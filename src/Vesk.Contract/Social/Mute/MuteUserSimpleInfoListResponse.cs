/*
 * Returns muted users with the UserBase details, not just their keys.
 */
namespace Vesk.Contract;

public partial class MuteUserSimpleInfoListResponse : APIResponse
{
    [Key("users")] public UserSimpleInfo[]? MuteUsers { get; set; }
}
