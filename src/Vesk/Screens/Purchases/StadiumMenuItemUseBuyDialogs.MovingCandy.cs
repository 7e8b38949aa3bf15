namespace Vesk;

/// <content>The candy that lets the user walk the map without really moving.</content>
public sealed partial class StadiumMenuItemUseBuyDialogs
{
    /// <summary>Once the candy has worn off: another one, or back on foot.</summary>
    public async Task NoticeMovingDisable()
    {
        if (World.CheckMovingCandyEnable() != MovingCandyState.Invalid) return;
        var isWanted = await Own(Dialogs.Instance!.Ask(GameText.GetText("MovingCandy_LostTime"), GameText.GetText("Word_Lengthen"), GameText.GetText("Word_Termination"), icon: Icons.Candy));
        var isLost = DeviceLocation.Status == LocationStatus.Stopped;
        if (isWanted && !isLost && await Serve(WalkOn)) return;
        await Own(Dialogs.Instance!.Tell(GameText.GetText(isWanted && isLost ? "MovingCandy_GpsError" : "MovingCandy_StopExtension"), icon: Icons.Candy, sound: UiSound.Back));
        // Not earlier, or the figure on the map would run off behind the text.
        World.ResetMovingCandyInfo();
    }

    /// <summary>Asks the server when the candy in effect wears off.</summary>
    public async Task FetchMovingCandyTime()
    {
        var information = await Own(ZRConnectionManager.Instance!.GetMapMenuInformation());
        var candy = World.ItemOf(ITEM_TYPE.MovingCandy).ItemId;
        if (information?.ValidItems?.UsingItems?.FirstOrDefault(item => item.ItemId == candy) is { } used) World.SetMovingCandyTime(used.ExpireTime);
    }

    /// <summary>If none is left, offers to buy one, and asks again if the user leaves the shop without it.</summary>
    async Task<bool> WalkOn()
    {
        var candy = World.ItemOf(ITEM_TYPE.MovingCandy);
        while (World.GetItemInventryCount(candy.ItemId) < 1)
        {
            if (!await Own(Stage.Confirm(Icons.Candy, GameText.GetText("Word_lItemNotInventoryBuy"), GameText.GetText("Word_Buy"), GameText.GetText("Word_Return")))) return false;
            await Purchase(Tables.GetShopItemIDByItemID(candy.ItemId), BuyPlace.Global, isSet: false);
        }

        UseItemResponse? answer = null;
        await Use(candy.ItemId, "Word_ThisItemUseMessage", async item => answer = await Own(ZRConnectionManager.Instance!.UseItemOnMap(item)), stillWorks: "MovingCandy_AlreadyUse");
        if (answer is { Ok: true }) World.SetMovingCandyTime(Time.UtcNow.AddMinutes(Math.Floor(candy.ItemValue?.Minute ?? 0)));
        else if (answer?.ErrorCode == ERROR_CODE.UserItemOldEffectsAreOngoing) await FetchMovingCandyTime();
        else return false;
        return true;
    }
}
