namespace Vesk;

/// <content>Using things. None left? They can be bought on the way.</content>
public sealed partial class StadiumMenuItemUseBuyDialogs
{
    /// <param name="question">The text id of the question, or null when the user has already been asked.</param>
    /// <param name="use">Calls the server, and shows everything that comes before the result is told.</param>
    /// <param name="shop">Where the item can be bought if the user has none.</param>
    /// <param name="count">How many are used at once.</param>
    /// <returns>The server's answer, or null if nothing was used.</returns>
    public Task<T?> OpenItemUseDialog<T>(int itemID, string? question, Func<ItemNumberValue, Task<T?>> use, BuyPlace? shop = null, int count = 1)
        where T : APIResponse => Serve(() => Use(itemID, question, use, shop, count));

    /// <param name="stillWorks">The text id of the message for an item that is still in effect.</param>
    async Task<T?> Use<T>(int itemID, string? question, Func<ItemNumberValue, Task<T?>> use, BuyPlace? shop = null, int count = 1, string stillWorks = "Word_AlreadyActivated")
        where T : APIResponse
    {
        if (Tables.GetItemMaster(itemID) is not { } item) return null;
        if (item.ItemType == ITEM_TYPE.MovingCandy && DeviceLocation.Status == LocationStatus.Stopped)
        {
            await Tell(GameText.GetText("MovingCandy_GpsError"));
            return null;
        }
        if (World.GetItemInventryCount(itemID) < count && !await BuyMissing(itemID, shop)) return null;
        if (question != null && !await Ask(false, answer => UseDialog(item, question, answer))) return null;
        await Own(Stage.Close());
        var answer = await Own(use(new() { ItemId = itemID, Number = count }));
        await Own(World.FetchPurse());
        if (answer is { Ok: true })
        {
            var name = item.Names.ToLString();
            var gained = answer is UseItemResponse { StadiumPoint: > 0 and var points } ? GameText.GetText("Word_StadiumPoint", points.Show()) : "";
            await Tell(item.ItemType == ITEM_TYPE.EliteSupporter ? GameText.GetText("Word_UsedCountMessage", name, count.Show()) : GameText.GetText("Word_UsedMessage", name), gained, Icons.Check);
            return answer;
        }
        await Tell(WhyNot(item, answer?.ErrorCode ?? default, stillWorks));
        return null;
    }

    /// <summary>Offers the item itself, never a set that holds it.</summary>
    async Task<bool> BuyMissing(int itemID, BuyPlace? shop)
    {
        var offer = Tables.FindOfferOf(itemID);
        if (shop != null && offer != null) return await Purchase(offer.ShopItemId, shop, isSet: false);
        await Tell(GameText.GetText("Word_NotUseMessage", Tables.GetItemMaster(itemID)?.Names.ToLString()));
        return false;
    }

    static Dialog UseDialog(MD_ItemMaster item, string question, Action<bool> answer) => Ui.ItemDialog(
        LoadAssetUtility.LoadItemIcon(item.ItemId), World.GetItemInventryCount(item.ItemId).Show(), item.Names.ToLString(),
        TextTags.Literal(item.Descriptions.ToLString()) + "\n\n" + GameText.GetText(question), null,
        DialogStage.Button(ButtonKind.Secondary, GameText.GetText("Word_Return"), () => answer(false)),
        DialogStage.Button(ButtonKind.Primary, GameText.GetText("Word_Use"), () => answer(true)));

    static string WhyNot(MD_ItemMaster item, ERROR_CODE refusal, string stillWorks) => refusal switch
    {
        ERROR_CODE.UserItemOldEffectsAreOngoing => GameText.GetText(stillWorks),
        ERROR_CODE.UserFriendPlayerLimitOfFriendPlayerCount => GameText.GetText("FriendLimitMessage"),
        _ => GameText.GetText("Word_NotUseMessage", item.Names.ToLString())
    };
}
