namespace Vesk;

/// <summary>
/// Shows what the user has received, or why they haven't, for presents and the rewards of missions. One serves a scene:
/// <code>
/// var answer = await Own(server.OpenPresentBox(key));
/// if (answer is { Ok: true }) await Own(dialogs.ShowReceived([present]));
/// else await Own(dialogs.ShowRefused(answer?.ErrorCode ?? ERROR_CODE.Error));
/// </code>
/// </summary>
public sealed class PresentDialogsCtr : Component
{
    public required StadiumMenuItemUseBuyDialogs ItemBuyDialogs { get; init; }

    DialogStage Stage => ItemBuyDialogs.Stage;

    /// <summary>Add its actor to the scene.</summary>
    public static PresentDialogsCtr Build()
    {
        var purchases = StadiumMenuItemUseBuyDialogs.Build();
        return purchases.Actor.Add(new PresentDialogsCtr { ItemBuyDialogs = purchases });
    }

    /// <summary>Shows one thing by itself, several in a list. Completes when the user has seen them.</summary>
    /// <param name="kept">How many found no room and wait in the present box.</param>
    public async Task ShowReceived(IReadOnlyList<PresentData> presents, int kept = 0)
    {
        if (presents.Count == 0) return;
        UiSound.Play("Present");
        await Own(Stage.Ask(true, answer => presents is [var one] ? Ui.OneReceive(one, answer, kept) : Ui.AllReceive(presents, answer, kept)));
        await Own(Stage.Close());
    }

    /// <summary>Tells the user why nothing was received. If more room would help, it can be bought at once.</summary>
    /// <param name="isAll">For several things.</param>
    public async Task ShowRefused(ERROR_CODE code, bool isAll = false)
    {
        ExtensionType? lacking = code switch
        {
            ERROR_CODE.UserItemLimitOfItemTotalCount => ExtensionType.Bag,
            ERROR_CODE.UserFriendPlayerLimitOfFriendPlayerCount => ExtensionType.Friend,
            _ => null
        };
        var wantsRoom = false;
        UiSound.Play(UiSound.Refused);
        if (lacking is { } type) wantsRoom = await Own(Stage.Ask(false, answer => Ui.LackOfSpace(type, isAll, answer)));
        else await Own(Stage.Tell(GameText.GetText(code != ERROR_CODE.UserItemLimitOfItemNum ? "Label_Common_Failed" : Ui.NoRoomText(isAll)), sound: UiSound.Back));
        await Own(Stage.Close());
        if (wantsRoom) await Own(lacking == ExtensionType.Friend ? ItemBuyDialogs.OpenFriendExtensionDialog() : ItemBuyDialogs.OpenBagExtensionItemChoiceDialog());
    }
}
