namespace Vesk;

/// <content>The candy that lets the user walk the map without moving himself.</content>
public sealed partial class StadiumMenuItemUseBuyDialogs
{
    /// <summary>If it has worn off: another one, or back on his own feet.</summary>
    public async Task NoticeMovingDisable()
    {
        if (World.CheckMovingCandyEnable() != MovingCandyState.Invalid) return;
        var isWanted = await Own(Dialogs.Instance!.Ask(GameText.GetText("MovingCandy_LostTime"), GameText.GetText("Word_Lengthen"), GameText.GetText("Word_Termination"), icon: Icons.Candy));
        var candy = Tables.ItemMasterList.FirstOrDefault(item => item.ItemType == ITEM_TYPE.MovingCandy);
        var isLost = DeviceLocation.Status == LocationStatus.Stopped;
        if (isWanted && !isLost && candy != null && await OpenItemUseDialog(candy.ItemId, "Word_ThisItemUseMessage", ZRConnectionManager.Instance!.UseItemOnMap, BuyPlace.Global) != null)
        {
            World.SetMovingCandyTime(Time.UtcNow.AddMinutes(Math.Floor(candy.ItemValue?.Minute ?? 0)));
            return;
        }
        await Own(Dialogs.Instance!.Tell(GameText.GetText(isWanted && isLost ? "MovingCandy_GpsError" : "MovingCandy_StopExtension"), icon: Icons.Candy));
        // Not before: the figure on the map would run off behind the text.
        World.ResetMovingCandyInfo();
    }
}
