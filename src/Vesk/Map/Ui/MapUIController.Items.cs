namespace Vesk.Map;

/// <content>The items in effect: their times, and what follows when the moving candy has worn off.</content>
sealed partial class MapUIController
{
    bool isClockWrong;
    DateTime lastTime;

    public required MapItemTimer MapUiExpBoost { get; init; }
    public required MapItemTimer MapUiZoneCandy { get; init; }
    public required MapItemTimer MapUiMovingCandy { get; init; }
    public required SimplePressButtonPane WarpButton { get; init; }
    public required StadiumMenuItemUseBuyDialogs ItemDialogs { get; init; }

    /// <summary>An item widens the radar.</summary>
    public bool HasZoneCandy => GetUse(ITEM_TYPE.ZoneCandy) != null;

    static MD_ItemMaster? MovingCandy => MasterDataManager.Instance?.ItemMasterList.FirstOrDefault(item => item.ItemType == ITEM_TYPE.MovingCandy);

    /// <summary>The server knows of candies that were used on another device.</summary>
    void TakeMovingCandyTime()
    {
        if (GetUse(ITEM_TYPE.MovingCandy) is { } candy) WorldManager.Instance!.SetMovingCandyTime(candy.ExpireTime);
    }

    void UpdateItemTimers()
    {
        Show(MapUiExpBoost, ITEM_TYPE.EXP);
        Show(MapUiZoneCandy, ITEM_TYPE.ZoneCandy);
        UpdateMovingCandyTime();
    }

    void Show(MapItemTimer timer, ITEM_TYPE type)
    {
        if (GetUse(type) is { } item) timer.Show(item.ItemId, item.ExpireTime);
        else timer.Hide();
    }

    void UpdateMovingCandyTime()
    {
        var world = WorldManager.Instance!;
        var state = world.CheckMovingCandyEnable();
        if (state != MovingCandyState.Validity || MovingCandy is not { } candy) MapUiMovingCandy.Hide();
        else
        {
            var end = world.MovingCandyInfo!.EndTime;
            MapUiMovingCandy.Show(candy.ItemId, end, isUrgent: true);
            if (end > Time.UtcNow.AddMinutes((candy.ItemValue?.Minute ?? 0) + 1)) OpenTimeErrorDialog();
        }
    }

    /// <summary>Offers another candy to walk on with; without one the map restarts where the device is.</summary>
    async Task NoticeMovingDisable()
    {
        await Own(ItemDialogs.NoticeMovingDisable());
        if (WorldManager.Instance!.CheckMovingCandyEnable() != MovingCandyState.None) return;
        WorldManager.Instance.RequestLoadScene(SceneNames.Map);
        await Until(() => false);
    }

    /// <summary>Setting the clock back would make items last longer.</summary>
    void CheckTimeError()
    {
        var now = Time.UtcNow;
        if (now.AddSeconds(1) < lastTime) OpenTimeErrorDialog();
        else lastTime = now;
    }

    /// <summary>Sends the user back to the title. Time has run backwards, or a candy would last too long: the device's clock was set back.</summary>
    void OpenTimeErrorDialog()
    {
        if (isClockWrong) return;
        isClockWrong = true;
        Run(async () =>
        {
            await Own(Dialogs.Instance!.Tell(GameText.GetText("systemMessage_error_returnToTitle"), icon: Icons.Timer, sound: UiSound.Press));
            // The server will send it again. If kept, it would lead back here at every sign-in.
            WorldManager.Instance!.ResetMovingCandyInfo();
            SystemBuilder.ForceReboot();
        });
    }

    /// <summary>The item of this type in effect now; of several, the one with the lowest ID.</summary>
    ValidUseItem? GetUse(ITEM_TYPE type)
    {
        ValidUseItem? first = null;
        foreach (var item in GetMapMenuInfo?.ValidItems?.UsingItems ?? [])
        {
            var isWorking = item.UseTime <= Time.UtcNow && item.ExpireTime > Time.UtcNow;
            if (isWorking && (first == null || item.ItemId < first.ItemId) && MasterDataManager.Instance?.GetItemMaster(item.ItemId)?.ItemType == type) first = item;
        }
        return first;
    }
}
