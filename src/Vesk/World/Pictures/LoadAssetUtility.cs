namespace Vesk;

/// <summary>The pictures of what stands in the master tables.</summary>
public static partial class LoadAssetUtility
{
    /// <summary>Sets of items are sold under a picture of their own.</summary>
    const int SetCategory = 5;

    /// <summary>Null if there is no such item, or no picture of it.</summary>
    public static Picture? LoadItemIcon(int itemId)
    {
        if (MasterDataManager.Instance?.GetItemMaster(itemId) is not { Resource.Icon: { } icon } item) return null;
        var language = Language.GetPositionIconLanguagePrefix();
        return Assets.Load<Picture>("ItemIcon/" + item.ItemType switch
        {
            ITEM_TYPE.CountryFlag => $"Nationalflags/{icon}",
            ITEM_TYPE.PositionFlag => $"PositionFlags/{language}/{icon}_{language}",
            ITEM_TYPE.FormationCard => $"Formation/{icon}",
            _ => icon
        });
    }

    /// <summary>By the picture's own name, such as "Icon_ItemZC" for free coins.</summary>
    public static Picture? LoadItemIcon(string name) => Assets.Load<Picture>("ItemIcon/" + name);

    /// <summary>The position that an invitation ticket promises, to lie over its picture; null for everything else.</summary>
    public static Picture? LoadItemBadge(int itemId) =>
        MasterDataManager.Instance?.GetItemMaster(itemId)?.InvitationValue is { Position: not POSITION_ID.None and var position }
            ? LocalPositionUtility.GetPositionIconInvitation(position)
            : null;

    /// <summary>Offers look like the first thing that they bring.</summary>
    public static Picture? LoadShopItemIcon(int shopItemId)
    {
        var offer = MasterDataManager.Instance?.GetShopItemMaster(shopItemId);
        if (offer is { ShopCategoryId: not SetCategory, ItemList: [{ } item, ..] }) return LoadItemIcon(item.ItemId);
        return offer?.Resource?.Icon is { } icon ? LoadItemIcon(icon) : null;
    }

    /// <summary>Unknown countries have a flag as well.</summary>
    public static Picture? LoadCountryIconNew(int countryId) =>
        Assets.Load<Picture>("CountryIcon/" + MasterDataManager.Instance?.GetCountryMaster(countryId)?.Code)
        ?? Assets.Load<Picture>("CountryIcon/DummyCountry");

    /// <summary>Teams without a crest share one.</summary>
    public static Picture? LoadTeamEmblem(long teamId) =>
        (MasterDataManager.Instance?.GetTeamMaster(teamId)?.Resource?.Icon is { } icon ? Assets.Load<Picture>("TeamIcon/" + icon) : null)
        ?? Assets.Load<Picture>("TeamIcon/TeamIcon_Default");
}
