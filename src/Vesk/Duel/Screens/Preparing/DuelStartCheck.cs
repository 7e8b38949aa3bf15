namespace Vesk.Duel;

/// <summary>Checks whether the user has something to throw and room for a new teammate. If not, offers the way to get it.</summary>
sealed class DuelStartCheck(Component owner, DuelItemsUI items)
{
    /// <param name="needsRoom">Whether there must be room for a new teammate.</param>
    public async Task<bool> MayStart(bool needsRoom)
    {
        var server = ZRConnectionManager.Instance!;
        var (detail, friends) = (server.GetUserDetail(), server.GetFriendList());
        await owner.Own(Task.WhenAll(detail, friends));
        if (detail.Outcome() != null) WorldManager.Instance!.UserDetail = detail.Outcome();
        if (!items.DuelRetryNextButtleCheck())
        {
            await OfferEnergy();
            return false;
        }
        if (!needsRoom || (friends.Outcome()?.FriendList?.Length ?? 0) < (detail.Outcome()?.UserState?.FriendPlayerMax ?? int.MaxValue)) return true;
        await OfferRoom();
        return false;
    }

    async Task OfferEnergy()
    {
        var message = WorldManager.DuelInformation.Mode == DuelMode.Practice ? "DuelEnergyBallNoInventoryMessage" : "DuelItemNoInventoryMessage";
        if (!await owner.Own(Dialogs.Instance!.Ask(GameText.GetText(message), GameText.GetText("Label_Duel_BuyEnergy"), GameText.GetText("Word_Return")))) return;
        await owner.Own(Doors.Visit(SceneNames.Shop));
        await owner.Own(items.GetDuelItemsInfo());
    }

    /// <summary>Offers to let somebody go or to buy lockers; asks again if none are bought.</summary>
    async Task OfferRoom()
    {
        var stage = items.ItemBuyDialogs.Stage;
        Room choice;
        do choice = await owner.Own(stage.Ask(Room.None, OfferDialog));
        while (choice == Room.Buy && !await owner.Own(items.ItemBuyDialogs.OpenFriendExtensionDialog()));
        await owner.Own(stage.Close());
        if (choice == Room.LetGo) await owner.Own(Doors.Visit(SceneNames.MyFriends));
    }

    static Dialog OfferDialog(Action<Room> answer)
    {
        var dialog = Ui.Dialog(Icons.Locker, "", GameText.GetText("FriendLimitMessage"), null,
            DialogStage.Button(ButtonKind.Secondary, GameText.GetText("Label_Friend_Title"), () => answer(Room.LetGo), sound: UiSound.Confirm),
            DialogStage.Button(ButtonKind.Primary, GameText.GetText("Label_Items_MoreRoom"), () => answer(Room.Buy)));
        dialog.AddClose();
        return dialog;
    }

    enum Room
    {
        None,
        LetGo,
        Buy
    }
}
