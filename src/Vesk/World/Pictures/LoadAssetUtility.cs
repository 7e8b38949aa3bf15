namespace Vesk;

/// <summary>The pictures of what is in the master tables.</summary>
public static partial class LoadAssetUtility
{
    /// <summary>Sets of items are sold under a picture of their own.</summary>
    const int SetCategory = 5;

    /// <summary>The picture of an item, with a mark where several look alike. Null if there is no such item or picture.</summary>
    public static Picture? LoadItemIcon(int itemId)
    {
        if (MasterDataManager.Instance?.GetItemMaster(itemId) is not { Resource.Icon: { } icon } item) return null;
        var language = Language.GetPositionIconLanguagePrefix();
        var picture = Assets.Load<Picture>("ItemIcon/" + item.ItemType switch
        {
            ITEM_TYPE.CountryFlag => $"Nationalflags/{icon}",
            ITEM_TYPE.PositionFlag => $"PositionFlags/{language}/{icon}_{language}",
            ITEM_TYPE.FormationCard => $"Formation/{icon}",
            _ => icon
        });
        return picture != null && MarkOf(item, icon) is var (letters, color) ? Draw.Marked(picture, letters, color) : picture;
    }

    /// <summary>The position that a ticket promises, the size of a booster, the lines of a formation.</summary>
    static (string Letters, Color Color)? MarkOf(MD_ItemMaster item, string icon) => item.ItemType switch
    {
        ITEM_TYPE.InvitationTicket when item.InvitationValue is { Position: not POSITION_ID.None and var position } =>
            (LocalPositionUtility.GetPositionName(position), Palette.Position(position)),
        ITEM_TYPE.CheckinBooster when item.ItemValue is { SizeId: not ITEM_SIZE_ID.None and var size } => (size.ToString(), Palette.Ink800),
        ITEM_TYPE.FormationCard => (string.Join('-', icon.Where(char.IsAsciiDigit)), Palette.Ink800),
        _ => null
    };

    /// <summary>By the picture's own name, such as "Icon_ItemZC" for free coins.</summary>
    public static Picture? LoadItemIcon(string name) => Assets.Load<Picture>("ItemIcon/" + name);

    /// <summary>Offers look like the first item that they bring.</summary>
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

    /// <summary>The team's shirt on a background in its colour; null for teams that have none.</summary>
    public static Picture? LoadTeamCard(long teamId) =>
        MasterDataManager.Instance?.GetTeamMaster(teamId)?.Resource?.Icon is { } icon ? Assets.Load<Picture>("TeamCard/" + icon) : null;

    /// <summary>Teams without a crest share one.</summary>
    public static Picture? LoadTeamEmblem(long teamId) =>
        (MasterDataManager.Instance?.GetTeamMaster(teamId)?.Resource?.Icon is { } icon ? Assets.Load<Picture>("TeamIcon/" + icon) : null)
        ?? Assets.Load<Picture>("TeamIcon/TeamIcon_Default");
}
