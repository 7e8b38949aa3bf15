namespace Vesk;

/// <summary>
/// The dialogs of the user's own page and of the screens it opens, one after another on the screen's <see cref="DialogStage"/>:
/// <code>
/// if (await Own(stage.OpenUseItemDialog(ticket, question)) &amp;&amp; await Own(stage.OpenNameChangeDialog()) is { } name) …
/// await Own(stage.Close());
/// </code>
/// </summary>
public static class MyPageDialog
{
    const int Price = 300;

    /// <summary>
    /// Asks whether to use an item, and shows how many the server says there are. Nothing is used yet. With none left, the user
    /// can't say yes.
    /// </summary>
    public static async Task<bool> OpenUseItemDialog(this DialogStage stage, int itemID, string question, string? yes = null, string? no = null)
    {
        await stage.Own(WorldManager.Instance!.FetchPurse());
        var count = WorldManager.Instance!.GetItemInventryCount(itemID);
        return await stage.Ask(false, answer => ItemDialog(itemID, count, question, null, count > 0, yes, no, answer));
    }

    /// <summary>Asks whether to pay gold coins for an item, and shows how many would be left. Nothing is paid yet.</summary>
    public static Task<bool> OpenBuyItemDialog(this DialogStage stage, int itemID, string question, string? yes = null, string? no = null)
    {
        var world = WorldManager.Instance!;
        var coins = world.GetUserTotalCoinPaid();
        var (purse, after) = DialogParts.Compare(Draw.Coin(paid: true), GameText.GetText("Word_ZantorPoint"), coins);
        after.ShowAfter(coins - Price);
        var extra = DialogParts.Stack(20, DialogParts.Price(paid: true, Price, 72).Line, purse);
        return stage.Ask(false, answer => ItemDialog(itemID, world.GetItemInventryCount(itemID), question, extra, coins >= Price, yes, no, answer));
    }

    /// <summary>Lets the user enter a new name until the server accepts it.</summary>
    /// <returns>Null if the user keeps the old one.</returns>
    public static Task<string?> OpenNameChangeDialog(this DialogStage stage) =>
        stage.AskName(Icons.Edit, GameText.GetText("Label_MyPage_NewName"), "", WorldManager.Instance!.UserInfomation.Game.Name, GameText.GetText("Word_ChangeButton"),
            TextLengths.UserName, async name => NameDialog.ReasonOf(await ZRConnectionManager.Instance!.CheckUserName(name)), sound: UiSound.Confirm);

    static Dialog ItemDialog(int itemID, int count, string question, Actor? extra, bool isPossible, string? yes, string? no, Action<bool> answer)
    {
        var accept = DialogStage.Button(ButtonKind.Primary, yes ?? SystemText.GetText("Yes"), () => answer(true));
        accept.SetEnable(isPossible);
        var item = MasterDataManager.Instance?.GetItemMaster(itemID);
        return Ui.ItemDialog(LoadAssetUtility.LoadItemIcon(itemID), count.Show(), item?.Names.ToLString() ?? "",
            TextTags.Literal(item?.Descriptions.ToLString() ?? "") + "\n\n" + question, extra,
            DialogStage.Button(ButtonKind.Secondary, no ?? SystemText.GetText("No"), () => answer(false)), accept);
    }
}
