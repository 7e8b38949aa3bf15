/*
 * Fills the user's own page and leads to the screens that change it. Open fetches the page, takes
 * over the user and the items into World and then shows them. Visits to other screens go through
 * Visit, which refreshes the page on return. A new name passes through several dialogs on the
 * Stage, which EditName closes at the end however they went.
 */
namespace Vesk.Profile;

/// <summary>Shows the user's own page. Whatever the user changes on the screens it leads to is visible when they come back.</summary>
sealed class MyPageController : UserScreenController
{
    public required DialogStage Stage { get; init; }
    public required SimplePressButtonPane NameEditButton { get; init; }
    public required Label HowNiceCount { get; init; }
    public required SimplePressButtonPane AwardButton { get; init; }
    public required SimplePressButtonPane TeamButton { get; init; }
    public required SimplePressButtonPane MatchesButton { get; init; }
    public required SimplePressButtonPane CostumeButton { get; init; }

    static ZRConnectionManager Server => ZRConnectionManager.Instance!;
    static WorldManager World => WorldManager.Instance!;

    protected override void OnMenuStart()
    {
        base.OnMenuStart();
        BindSkills();
        Bind(AwardButton, SceneNames.AwardSetting);
        Bind(TeamButton, SceneNames.SupporterTeamChange);
        Bind(MatchesButton, SceneNames.BattleLogs);
        Bind(CostumeButton, SceneNames.AvatarChange);
        // Hidden until Open has the items and OfferNewName can count the tickets.
        NameEditButton.Actor.ActiveSelf = false;
        NameEditButton.OnReactionComplete = _ => Errand.Begin(EditName);
        Errand.Begin(Open);
    }

    /// <summary>Each skill opens its own colour.</summary>
    void BindSkills()
    {
        for (var i = 0; i < UserInfo.SkillButtons.Count; i++)
        {
            // Both are locals of the loop's body, so each action keeps its own colour. The first
            // button, at index 0, opens the colour with value 1.
            var (button, colour) = (UserInfo.SkillButtons[i], (POWER_TYPE)(i + 1));
            button.SEName = UiSound.Confirm;
            button.OnReactionComplete = _ => Errand.Begin(() => Visit(SceneNames.SpecialSkillSetting, colour));
        }
    }

    void Bind(SimplePressButtonPane button, string sceneName)
    {
        button.SEName = UiSound.Confirm;
        button.OnReactionComplete = _ => Errand.Begin(() => Visit(sceneName));
    }

    async Task Open()
    {
        var page = await Own(Server.GetMyPage());
        // A missing answer, a refusal and an answer without a user are treated alike: nothing is
        // taken over and the page gives up.
        if (page is not { Ok: true, UserDetail: { } user })
        {
            await GiveUp();
            return;
        }
        World.UserDetail = user;
        // Comes before OfferNewName, which reads the number of tickets from World.
        if (page.ItemListResponse is { } items) World.Import(items);
        OfferNewName();
        HowNiceCount.Text = (user.UserState?.TotalNice ?? 0).Show();
        UserInfo.MyPageSetUp(user);
    }

    async Task Visit(string sceneName, object? about = null)
    {
        await Own(Doors.Visit(sceneName, about));
        // Runs whatever happened on the other screen, since Visit isn't told whether anything
        // changed.
        await Own(UserInfo.ReturnMyPageTop(update: true));
    }

    /// <summary>A new name costs a ticket. Without one the button is hidden, since it would do nothing.</summary>
    void OfferNewName() => NameEditButton.Actor.ActiveSelf = World.GetItemInventryCount(World.ItemOf(ITEM_TYPE.NameTicket).ItemId) > 0;

    async Task EditName()
    {
        // Declining to use the ticket skips the loop and goes straight to closing the stage.
        if (await Own(Stage.OpenUseItemDialog(World.ItemOf(ITEM_TYPE.NameTicket).ItemId, GameText.GetText("Label_MyPage_UseNameTicket"))))
        {
            // Users who aren't sure can write another one.
            while (await Own(Stage.OpenNameChangeDialog()) is { } name)
            {
                // Back to writing a name. Only a confirmed name reaches the server, and leaving
                // the name dialog gives null, which ends the loop without a change.
                if (!await Own(IsSure(name))) continue;
                await ChangeUserName(name);
                break;
            }
        }
        await Own(Stage.Close());
    }

    Task<bool> IsSure(string name) =>
        Stage.Confirm(Icons.Edit, GameText.GetText("UserNameChange_Check", name), title: GameText.GetText("Label_MyPage_NewName"));

    async Task ChangeUserName(string name)
    {
        var reply = await Own(Server.ChangeUserName(name));
        // Purse and page are fetched again even after a refusal, and before OfferNewName, so the
        // button follows the tickets that are left now.
        await Own(Task.WhenAll(World.FetchPurse(), UserInfo.ReturnMyPageTop(update: true)));
        OfferNewName();
        // The server may have altered the name, so its version is told if there is one, and
        // otherwise the name as written.
        await Own(reply is { Ok: true }
            ? Stage.Tell(GameText.GetText("UserNameChange_Finish", reply.FilteredName ?? name), icon: Icons.Check, sound: UiSound.Back)
            : Stage.Tell(Refusal.Of(reply)));
    }
}
