namespace Vesk;

/// <summary>How much room there is for something, how far it can grow, and the words for it.</summary>
sealed record Room(int Now, int Limit, string Caption, string CantGrow, string HasGrown)
{
    public static Room Of(ExtensionType type)
    {
        var state = WorldManager.Instance?.UserDetail?.UserState ?? new();
        return type switch
        {
            ExtensionType.Bag => new(state.ItemBoxMax, state.ItemBoxMaxLimit, "Word_InventryCapacity", "CantExpanded_Bag", "Shop_BagExtensionFinish"),
            ExtensionType.Friend => new(state.FriendPlayerMax, state.FriendPlayerMaxLimit, "Word_FriendCapacity", "CantExpanded_Friend", "Shop_FriendExtensionFinish"),
            _ => new(state.DeckStockMax, state.DeckStockMaxLimit, "Word_TeamCapacity", "CantExpanded_MyTeam", "Shop_TeamExtensionFinish")
        };
    }

    /// <summary>A bag can only grow by a whole step; the others fill up to their limit.</summary>
    public bool CanGrow(ExtensionType type, int step) => type == ExtensionType.Bag ? Now + step <= Limit && Now != Limit : Now != Limit;
}
