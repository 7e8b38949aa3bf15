/*
 * Loads the muted users into muteUserList and shows them with their count. OnMenuStart builds the
 * list and opens the window after the first Refresh. A row's button leads to MuteRemove, which
 * asks, tells the server and refreshes. The keys are also held in WorldManager, where Refresh
 * replaces them all and MuteRemove takes out one.
 */
namespace Vesk.Social;

/// <summary>The muted users, as the server lists them. Whoever is unmuted disappears.</summary>
sealed class MuteListController : MenuController
{
    const int Most = 100;

    UserSimpleInfo[] muteUserList = [];
    InfiniteScroll? list;

    /// <summary>How many there are, and how many there can be.</summary>
    public required Label CountText { get; init; }

    public required Empty Nobody { get; init; }
    public required DialogStage MuteDialog { get; init; }

    static ZRConnectionManager Server => ZRConnectionManager.Instance!;
    static WorldManager World => WorldManager.Instance!;

    protected override void OnMenuStart()
    {
        Menu.Frame.Close.OnReactionComplete = _ => Errand.Leave(Finish);
        // Has to exist before the errand below starts, because Refresh uses it without a null
        // check.
        list = Ui.InfiniteList(MuteUser.Build, ShowUser).On(Menu.Frame.Sheet);
        Menu.Frame.Rows = list.View;
        Ui.PullClose(list.View, () => Errand.Begin(Finish));
        Errand.Begin(async () =>
        {
            await Refresh();
            Menu.Window.Open();
        });
    }

    async Task Refresh()
    {
        // On failure both the array and the key cache keep their last contents, and the lines
        // below redraw from those.
        if (await Own(Server.GetMuteUserSimpleInfoList()) is { Ok: true } answer)
        {
            muteUserList = answer.MuteUsers ?? [];
            World.MuteUserKeyCache = [.. muteUserList.Select(static user => user.Key)];
        }
        CountText.Text = $"<color=#{Palette.TextOnDarkAccent.ToHex()}>{muteUserList.Length}</color> / {Most}";
        Nobody.Actor.ActiveSelf = muteUserList.Length == 0;
        list!.Refresh(muteUserList.Length);
    }

    void ShowUser(int index, MuteUser cell)
    {
        var user = muteUserList[index];
        cell.Setup(user, () => Errand.Begin(() => MuteRemove(user)));
    }

    async Task MuteRemove(UserSimpleInfo user)
    {
        var isSure = await Own(MuteDialog.Confirm(Icons.Chat, GameText.GetText("MuteList_CheckRemove", user.Name), no: GameText.GetText("Word_Return")));
        if (isSure)
        {
            // Null means that the server did not accept. The key then stays cached and no success
            // is announced, but the list is still refreshed.
            var isHeard = await this.Accept(Server.SetMute(user.Key, false), MuteDialog) != null;
            // Not left to Refresh, which keeps the old cache if its own request fails.
            if (isHeard) World.RemoveMuteUserKey(user.Key);
            await Refresh();
            if (isHeard) await Own(MuteDialog.Tell(GameText.GetText("MuteList_FinishRemove", user.Name), icon: Icons.Chat, sound: UiSound.Back));
        }
        // Reached on every answer, so the stage is also closed after a no.
        await Own(MuteDialog.Close());
    }
}
