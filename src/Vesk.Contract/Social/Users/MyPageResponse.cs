/*
 * Combines a user's detail and an item list in one answer.
 */
namespace Vesk.Contract;

public partial class MyPageResponse : APIResponse
{
    [Key("user")] public UserDetail? UserDetail { get; set; }
    [Key("item_list")] public ItemListResponse? ItemListResponse { get; set; }
}
