/*
 * Builds the chat's window once and leaves its behaviour to ChatController, which attaches the
 * presses, opens and closes Window, and fills List. On a change of tab the controller calls
 * Arrange before it shows the lines and scrolls, so that the list already has its new height.
 * ShowTeam runs with each refresh of the open chat, whichever tab is chosen.
 */
namespace Vesk.Social;

/// <summary>The open chat: its tabs, the lines, and the field to write in. What lies beside it can be seen, but not pressed.</summary>
sealed class ChatPanel : Component
{
    const float Top = 486, HeadHeight = 150, FootHeight = 164, InfoHeight = 84;

    public required TweenableUI Window { get; init; }
    /// <summary>
    /// The chosen index is cast to ChatController.Category, so the tabs must keep the order of that
    /// enum: Team, Home, Notification.
    /// </summary>
    public required TabBar Tabs { get; init; }
    public required SimplePressButtonPane CloseButton { get; init; }
    public required ChatList List { get; init; }
    /// <summary>
    /// Shares its place with ChatLoading. The controller shows it when an answer has come and no
    /// lines are left to show, and ChatLoading before that.
    /// </summary>
    public required Empty Nothing { get; init; }
    public required MovingPicture ChatLoading { get; init; }

    /// <summary>Whose chat it is, and how far it reaches.</summary>
    public required Actor TeamInfo { get; init; }

    public required Image TeamCrest { get; init; }
    public required Label TeamName { get; init; }
    public required Actor Foot { get; init; }
    /// <summary>
    /// One field serves both chats: SendMessage picks the chat by the current tab, and a change of
    /// tab leaves the text alone.
    /// </summary>
    public required TextField MessageInput { get; init; }
    public required SimplePressButtonPane SendMessageButton { get; init; }
    public required SimplePressButtonPane ScrollDownButton { get; init; }

    public static ChatPanel Build()
    {
        // As wide as any window.
        var outside = Ui.Picture(null, takesTouches: true).Fill(-4000, 0, -4000);
        // Reaches 48 past the bottom edge; the page is inset by the same 48, so its content ends
        // at the edge. Change both together.
        var sheet = Ui.Picture(Draw.Flat(Palette.Ink800, 48), takesTouches: true).Fill(0, Top, 0, -48);
        var page = Ui.Picture(Draw.Flat(Palette.Chalk50), takesTouches: true).On(sheet).Fill(0, HeadHeight, 0, 48);
        var tabs = Ui.TabBar([Tab("Label_Chat_Team", Icons.Shirt), Tab("Label_Chat_Home", Icons.Home), Tab("Label_Chat_News", Icons.News)]).On(sheet).At(32, 26, 856, 98);
        var close = Ui.RoundButton(Icons.Down, size: 98).On(sheet).Pin(Corner.TopRight, -32, -26);
        close.Actor.Add(new KeyRole(KeyMeaning.Leave));

        var list = ChatList.Build().On(page);
        var nothing = Ui.Empty(GameText.GetText("Label_Chat_Empty"), "").On(page).Pin(Corner.Middle, 0, 60);
        var loading = Ui.WaitingBall().On(page).Pin(Corner.Middle, 0, 60);
        var down = Ui.RoundButton(Icons.Down, RoundButtonKind.Dark, 96).On(page).Pin(Corner.BottomRight, -36, FootHeight + 30);

        var info = Ui.Picture(Draw.Flat(Palette.Chalk100), takesTouches: true).On(page).Across(0, InfoHeight, 0);
        var crest = Ui.Picture(null).On(info).Pin(Corner.Left, 40, 0, 56, 56);
        crest.KeepsAspect = true;
        var team = Ui.Text(TextStyles.Row.InOneLine() with { Size = 38 }, " ").On(info).Fill(112, 0, 420);
        // Only the text depends on Reach; the server is asked with ChatController.Distance, so the
        // two must agree.
        Ui.Text(TextStyles.Caption.Right().InOneLine(), GameText.GetText("Label_Chat_Distance", ChatController.Reach), Palette.TextOnLightSecond).On(info).Pin(Corner.Right, -40, 0, 360, 50);

        // Fills the page first, then lowers the upper anchor to the bottom edge: this leaves a
        // strip as wide as the page and FootHeight high.
        var foot = Ui.Picture(Draw.Flat(Palette.Chalk0), takesTouches: true).On(page).Fill();
        (foot.Rect.AnchorMax, foot.Rect.Pivot, foot.Rect.SizeDelta) = (new(1, 0), Corner.Bottom, new(0, FootHeight));
        foot.Rect.AnchoredPosition = default;
        Ui.Picture(Draw.Flat(Palette.DisabledFace)).On(foot).Across(0, 4, 0);
        var field = Ui.TextField(GameText.GetText("Label_Chat_Hint")).On(foot).Pin(Corner.Left, 36, 0, 836, 100);
        var send = Ui.Button(ButtonKind.Primary, ButtonSize.Medium, "", Icons.Send).On(foot).Pin(Corner.Right, -36, -4, 156, 104);
        var window = Ui.Panel("ChatForm", PanelMotion.Sheet, outside.Actor, sheet.Actor);
        return window.Actor.Add(new ChatPanel
        {
            Window = window,
            Tabs = tabs,
            CloseButton = close,
            List = list,
            Nothing = nothing,
            ChatLoading = loading,
            TeamInfo = info.Actor,
            TeamCrest = crest,
            TeamName = team,
            Foot = foot.Actor,
            MessageInput = field,
            SendMessageButton = send,
            ScrollDownButton = down
        });
    }

    /// <summary>News can be read, not answered.</summary>
    public void Arrange(bool isTeam, bool isNews)
    {
        TeamInfo.ActiveSelf = isTeam;
        Foot.ActiveSelf = !isNews;
        // The list gives up just the room that is taken: 84 above and 164 below for the team, 164
        // below for home, nothing for news.
        List.Fill(0, isTeam ? InfoHeight : 0, 0, isNews ? 0 : FootHeight);
    }

    /// <summary>
    /// When no team is found for the id, the name and crest are emptied, so those of an earlier
    /// team don't stay.
    /// </summary>
    public void ShowTeam(long teamId)
    {
        var team = MasterDataManager.Instance?.GetTeamMaster(teamId);
        TeamName.Text = team?.Names.ToLString() ?? "";
        TeamCrest.Picture = team == null ? null : LoadAssetUtility.LoadTeamEmblem(teamId);
    }

    static SimplePressButtonPane Tab(string text, string icon) => Ui.Tab(GameText.GetText(text), icon, onDark: true);
}
