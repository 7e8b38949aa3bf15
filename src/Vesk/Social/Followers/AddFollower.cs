/*
 * Shows the user's own follower code and leads to four ways of finding or inviting others. Build
 * makes the panel, and Visit opens it and waits on the closed task, which Close completes. The
 * scan and the search both end in a UserDetail, which passes through IsSure and then SendRequest.
 * These two leave their dialog on the Stage, so the method that called them has to close it when
 * it is done. The four options and the close button run through the panel's own Errand.
 */
namespace Vesk.Social;

/// <summary>A panel over the followers: the user's own code, and ways to find others by theirs.</summary>
sealed class AddFollower : Component
{
    /// <summary>
    /// Empty until the user's details have arrived; Visit takes that as the sign that they must
    /// still be fetched.
    /// </summary>
    string code = "";
    TaskCompletionSource closed = new();

    public required TweenableUI BaseWindow { get; init; }
    public required SimplePressButtonPane CloseButton { get; init; }
    public required Portrait PlayerIcon { get; init; }
    public required AutoScrollText PlayerName { get; init; }
    public required Label PlayerCode { get; init; }
    public required SimplePressButtonPane CodeCopyButton { get; init; }
    public required OptionRow QrCreate { get; init; }
    public required OptionRow QrRead { get; init; }
    public required OptionRow FriendSearch { get; init; }
    public required OptionRow InvitingSns { get; init; }
    public required DialogStage Stage { get; init; }

    /// <summary>Where the message appears that the code is copied.</summary>
    public required Canvas Canvas { get; init; }

    static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    /// <summary>The panel itself occupies the screen's errand, so it has its own.</summary>
    Errand Errand => field ??= new(this);

    public static AddFollower Build(DialogStage stage, Canvas canvas)
    {
        var frame = Ui.MenuFrame(GameText.GetText("Label_Follower_AddTitle")).Upright();
        var card = Ui.Card(1008, 410);
        var face = Ui.Portrait(176).On(card).At(40, 36);
        var name = Ui.Marquee(TextStyles.Heading.Left(), " ").On(card).At(256, 60, 710, 80);
        Ui.Text(TextStyles.Body.InOneLine(), GameText.GetText("Label_Follower_YourCode"), Palette.TextOnLightSecond).On(card).At(256, 142, 710, 48);
        var strip = Ui.Picture(Draw.Strip()).On(card).Pin(Corner.Bottom, 0, 34, 936, 130);
        var code = Ui.Text(TextStyles.Chip.Left() with { Size = 60, Wraps = false, MinSize = 40 }, " ", Palette.TextOnLightAccent).On(strip).Fill(36, 0, 300);
        var copy = Ui.Button(ButtonKind.Secondary, ButtonSize.Medium, GameText.GetText("Label_Follower_Copy")).On(strip).Pin(Corner.Right, -18, 0, 260, 98);
        var show = Ui.Option(Icons.Code, GameText.GetText("Label_Follower_ShowQr"));
        var read = Ui.Option(Icons.Eye, GameText.GetText("Label_Follower_ReadQr"));
        var search = Ui.Option(Icons.Edit, GameText.GetText("Label_Follower_EnterCode"));
        var invite = Ui.Option(Icons.Send, GameText.GetText("Label_Follower_Invite"));
        var rows = frame.Rows = Ui.List(34, 36, card).On(frame.Sheet);
        Ui.Options(show, read, search, invite).SetParent(rows.Content.Actor);
        var ground = Ui.Picture(Draw.MenuFrame(), takesTouches: true).Fill();
        var window = Ui.Panel("AddFollower", PanelMotion.Sheet, ground.Actor, frame.Actor).On(canvas);
        return window.Actor.Add(new AddFollower
        {
            BaseWindow = window,
            CloseButton = frame.Close,
            PlayerIcon = face,
            PlayerName = name,
            PlayerCode = code,
            CodeCopyButton = copy,
            QrCreate = show,
            QrRead = read,
            FriendSearch = search,
            InvitingSns = invite,
            Stage = stage,
            Canvas = canvas
        });
    }

    /// <summary>Opens it; completes when the user closes it.</summary>
    public async Task Visit()
    {
        // If the request brings nothing, the panel opens with its blank texts, and the next Visit
        // asks again because code is still empty.
        if (code.Length == 0 && await Own(Server.GetUserDetail()) is { } user) Show(user);
        // A completed task stays completed, so without a new one a second Visit would return at
        // once. It is replaced before the window opens, so that Close completes the task this
        // Visit awaits.
        closed = new();
        BaseWindow.Open();
        await Own(closed.Task);
    }

    protected override void Awake()
    {
        CloseButton.OnReactionComplete = _ => Errand.Begin(Close);
        // Copying waits for nothing, so it needs no errand.
        CodeCopyButton.OnReactionComplete = _ => Copy();
        QrCreate.Button!.OnReactionComplete = _ => Errand.Begin(ShowCode);
        QrRead.Button!.OnReactionComplete = _ => Errand.Begin(OpenQRRead);
        FriendSearch.Button!.OnReactionComplete = _ => Errand.Begin(SearchFollower);
        InvitingSns.Button!.OnReactionComplete = _ => Errand.Begin(Invite);
    }

    /// <summary>
    /// Fills the card and, in its last line, sets the code field too, which Copy and ShowCode read
    /// later.
    /// </summary>
    void Show(UserDetail user)
    {
        PlayerIcon.Show(LoadAssetUtility.LoadUserBust(user), GameText.GetText("Word_Level") + user.Level);
        PlayerName.Label.SetText(user.Name);
        PlayerName.ScrollStart();
        PlayerCode.Text = code = FollowersController.ConvertIDToString(user.Id);
    }

    async Task Close()
    {
        BaseWindow.Close();
        // Visit returns only after the window has finished closing, not at the press of the
        // button.
        await Own(BaseWindow.Ended);
        closed.TrySetResult();
    }

    void Copy()
    {
        Clipboard.Text = code;
        // Repeated presses would otherwise pile up messages. The earlier one is found by its
        // actor's name, so that name must stay as it is.
        Canvas.Actor.Find("Toast")?.Destroy();
        Ui.Toast(GameText.GetText("Label_Follower_Copied")).On(Canvas);
    }

    async Task ShowCode()
    {
        await Own(Stage.OpenQRCodeDialog(code));
        await Own(Stage.Close());
    }

    /// <summary>
    /// Turns the callback of the reader scene into a task, then treats the text it found like a
    /// code that was typed in.
    /// </summary>
    async Task OpenQRRead()
    {
        var read = new TaskCompletionSource<string?>();
        // Set before the scene opens, because QRRead reports just once and a result without a
        // listener would be lost. Anything but Success becomes null, so a cancelled scan, which
        // reports an empty text, isn't mistaken for a code.
        QRRead.OnFinish = (text, result) => read.TrySetResult(result == QRRead.ResultType.Success ? text : null);
        Doors.Open(SceneNames.QRRead);
        var found = await Own(read.Task);
        // QRRead doesn't close its own scene. This comes before the check for null, so that a
        // cancelled scan unloads it as well.
        await Own(KilnSceneManager.Instance.UnloadScene(SceneNames.QRRead));
        if (found == null) return;
        var (id, ok) = FollowersController.ConvertStrToID(found);
        // A text that is no code never reaches the server. Both that and a code without a user end
        // in the same error message.
        if (ok && await Own(Server.GetUserDetailById(id)) is { } user)
        {
            if (await IsSure(user)) await SendRequest(user);
        }
        else await Own(Stage.Tell(GameText.GetText("Follower_SearchError"), icon: Icons.Help));
        await Own(Stage.Close());
    }

    /// <summary>A user who isn't sure can enter another code.</summary>
    async Task SearchFollower()
    {
        while (await Own(Stage.OpenFollowerSearchDialog()) is { } user)
        {
            if (!await IsSure(user)) continue;
            await SendRequest(user);
            break;
        }
        // Reached after a request was sent and also when the search dialog returned no user.
        await Own(Stage.Close());
    }

    /// <summary>
    /// Only asks; a false answer leaves it to the caller whether to stop, as after a scan, or to
    /// search again.
    /// </summary>
    Task<bool> IsSure(UserDetail user) =>
        Own(Stage.Confirm(Icons.Follow, GameText.GetText("Follower_RequestCheck", user.Name), GameText.GetText("Word_Request"), GameText.GetText("Word_Return")));

    /// <summary>
    /// Sends the request and tells the outcome, whether it was accepted or refused.
    /// </summary>
    async Task SendRequest(UserDetail user)
    {
        var answer = await Own(Server.SendFollowRequest(user.Key));
        // If the other user has already sent a request, too, both follow each other at once.
        var text = answer?.FollowInfo?.FollowStatus == FOLLOW_STATUS.Follow ? "Follower_Add" : "Follower_RequestFinish";
        // The text chosen above counts only if the answer is Ok. A missing answer or a refusal is
        // worded by Refusal instead. The name comes from the answer if it has one, otherwise from
        // the user who was looked up.
        await Own(Stage.Tell(answer is { Ok: true } ? GameText.GetText(text, answer.FollowInfo?.Name ?? user.Name) : Refusal.Of(answer, about: user.Name), icon: Icons.Follow));
    }

    /// <summary>Where there is no browser the game shows the page itself.</summary>
    async Task Invite()
    {
        // A missing answer, one that isn't Ok and an empty address all give the same message;
        // address has a value only past this test.
        if (await Own(Server.GetSnsInvitationUrl()) is not { Ok: true } page || page.GetUrl() is not { Length: > 0 } address) await Own(Stage.Tell(GameText.GetText("Label_Common_Failed")));
        else if (!WebAddress.Open(address)) await Own(CommonWebViewDialog.Visit(Canvas, address, GameText.GetText("Label_Follower_Invite")));
        await Own(Stage.Close());
    }
}
