namespace Vesk;

/// <summary>Something that the user is given: a present or the reward of a mission.</summary>
/// <param name="Id">Of the item or footballer.</param>
/// <param name="Title">What it is given for; for an award, its name.</param>
public sealed record PresentData(PRESENT_TYPE Type, long Id, int Amount, string Title = "")
{
    static MasterDataManager? Tables => MasterDataManager.Instance;

    /// <summary>The names of coins follow their number without a space.</summary>
    public string Name => Type switch
    {
        PRESENT_TYPE.FreeCoin => Amount.Show() + GameText.GetText("Word_NameZG"),
        PRESENT_TYPE.PaidCoin => Amount.Show() + GameText.GetText("Word_NameZR"),
        PRESENT_TYPE.Emblem => Title,
        PRESENT_TYPE.FriendPlayer => Player.Name,
        PRESENT_TYPE.FriendHeart => Tables?.GetPlayerBaseMaster(Id)?.Names.ToLString() ?? "",
        _ => Tables?.GetItemMaster((int)Id)?.Names.ToLString() ?? ""
    };

    /// <summary>Empty for footballers, who come singly, and coins, whose name includes it.</summary>
    public string Count => Type is PRESENT_TYPE.FriendPlayer or PRESENT_TYPE.FreeCoin or PRESENT_TYPE.PaidCoin ? "" : Amount.Show();

    Footballer Player => Footballer.Of(Tables?.GetPlayerMaster(Id));

    public void ShowOn(ItemTile tile)
    {
        tile.Count = Count;
        tile.Picture.Actor.ActiveSelf = true;
        tile.Picture.ShowLater(Type == PRESENT_TYPE.FriendPlayer ? Portrait() : Task.FromResult(Picture));
    }

    /// <summary>The picture of anything but a footballer, who has to be painted.</summary>
    public Picture? Picture => Type switch
    {
        PRESENT_TYPE.FreeCoin => LoadAssetUtility.LoadItemIcon("Icon_ItemZC"),
        PRESENT_TYPE.PaidCoin => LoadAssetUtility.LoadItemIcon("Icon_ItemZR"),
        PRESENT_TYPE.Emblem => LoadAssetUtility.LoadItemIcon("Icon_Emblem"),
        PRESENT_TYPE.FriendHeart => Draw.Icon(Icons.Heart, 60, Palette.Flare500, Palette.Flare500),
        _ => LoadAssetUtility.LoadItemIcon((int)Id)
    };

    async Task<Picture?> Portrait() => Draw.FaceTile(await Player.Bust());
}
