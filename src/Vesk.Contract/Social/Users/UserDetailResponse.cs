/*
 * Returns one user's detail, either the requesting user's own or another's.
 */
namespace Vesk.Contract;

public partial class UserDetailResponse : APIResponse
{
    [Key("user")] public UserDetail? UserDetail { get; set; }
}
