namespace Vesk.Contract;

/// <summary>The user's whole item bag.</summary>
public partial class ItemListResponse
{
    [Key("list")] public ItemCategoryValue[]? ItemCategoryList { get; set; }
    [Key("last_time")] public DateTime LastTime { get; set; }
}
