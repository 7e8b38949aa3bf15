namespace Vesk.Contract;

/// <summary>How much of a limited shop item the user has bought.</summary>
public partial class LimitationItemShoppingValue
{
    [Key("shop_item_id")] public int ShopItemId { get; set; }
    [Key("daily")] public int DailyCount { get; set; }
    [Key("account")] public int AccountCount { get; set; }
}
