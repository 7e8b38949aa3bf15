/*
 * Checks the user's own page: changing the name, choosing an award, and the narrower page that is
 * opened before a game. The constructor accepts the terms, signs in, waits for the map and opens
 * the page over it, so each test starts with page ready. Things are given over the connection, and
 * the rest goes through buttons and dialogs as a user would do it. Errand.IsBusy tells whether a
 * screen is still at work, and tests wait for it to end before they read the screen.
 */
using Kiln;
using Vesk.Contract;
using Vesk.Profile;

namespace Vesk.Tests.Profile;

/// <summary>The user's own page and awards, opened over the map with a real server.</summary>
public sealed class MyPageTests : TitleTest
{
    /// <summary>
    /// Belongs to the page that is open now. Whoever closes the page and opens it again must set
    /// this anew, or it points to a screen that is gone.
    /// </summary>
    MyPageController page;

    public MyPageTests()
    {
        AcceptTerms();
        SignIn();
        AwaitMap();
        page = OpenPage();
    }

    MyPageController OpenPage()
    {
        KilnSceneManager.Instance.LoadScene(SceneNames.MyPage);
        // The scene being loaded is not enough: its errand must be over and its window fully open
        // before buttons can be pressed.
        StepUntil(() => Scenes.First<MyPageController>() is { Errand.IsBusy: false } opened && opened.UserInfo.BaseWindow.IsOpen());
        return Scenes.First<MyPageController>()!;
    }

    [Fact]
    public void A_new_name_costs_a_ticket_and_is_asked_for_again_by_who_is_not_sure()
    {
        var old = page.UserInfo.NameText.Text;
        // Without a ticket there is no button for a new name.
        Assert.False(page.NameEditButton.Actor.ActiveSelf);
        Press(page.UserInfo.Page.Close);
        StepUntil(() => !Scenes.IsLoaded(SceneNames.MyPage));

        // The ticket arrives while the page is closed. The page opened afterwards must show the
        // button.
        Await(Give(LocalItemUtility.NAME_TICKET));
        page = OpenPage();
        Press(page.NameEditButton);
        Answer(SystemText.GetText("Yes"));
        Write("Ada");
        // After a No the name is asked for again, so the next Write finds its field without
        // another press of the button.
        Answer(SystemText.GetText("No"));
        Assert.Equal(old, page.UserInfo.NameText.Text);
        Write("Wilma");
        Answer(SystemText.GetText("Yes"));
        Answer(SystemText.GetText("Close"));
        StepUntil(() => !page.Errand.IsBusy);
        Assert.Equal("Wilma", page.UserInfo.NameText.Text);
        // The one ticket is used up although two names were entered, and the button goes away with
        // it.
        Assert.Equal(0, WorldManager.Instance!.GetItemInventryCount(LocalItemUtility.NAME_TICKET));
        Assert.False(page.NameEditButton.Actor.ActiveSelf);

        Press(page.UserInfo.Page.Close);
        StepUntil(() => !Scenes.IsLoaded(SceneNames.MyPage));
        Assert.Empty(Errors);
    }

    [Fact]
    public void The_chosen_award_stands_on_the_page_afterwards()
    {
        Await(GiveAwards(1, 2, 3));
        Press(page.AwardButton);
        StepUntil(() => Scenes.First<AwardSettingController>() is { Errand.IsBusy: false } opened && opened.Menu.Window.IsOpen());
        var awards = Scenes.First<AwardSettingController>()!;
        // A cell with another name than the present award is needed, or the change could not be
        // seen.
        var cell = awards.List.ItemList.Select(cell => cell.Get<AwardSelect>()!).First(cell => cell.Name.Text != awards.NowAwardText.Text);
        var name = cell.Name.Text;
        Press(cell.SelectButton);
        Answer(GameText.GetText("Word_ChangeButton"));
        Answer(SystemText.GetText("Close"));
        StepUntil(() => !awards.Errand.IsBusy);
        Assert.Equal(name, awards.NowAwardText.Text);

        Press(awards.SortRow.Sort);
        StepUntil(awards.SortFilter.BaseWindow.IsOpen);
        Press(awards.SortFilter.FilterToggles[4].Button);
        Press(awards.SortFilter.DecisionButton);
        StepUntil(() => !awards.Errand.IsBusy && awards.SortFilter.BaseWindow.IsClose());
        // None of the awards passes this filter, so the list must be empty and not keep its former
        // cells.
        Assert.Empty(awards.List.ItemList);

        Press(awards.Menu.Frame.Close);
        StepUntil(() => !page.Errand.IsBusy);
        Assert.Equal(name, page.UserInfo.Award.Fact.Value.Text);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Before_a_game_only_the_skills_can_be_changed()
    {
        Press(page.UserInfo.Page.Close);
        StepUntil(() => !Scenes.IsLoaded(SceneNames.MyPage));
        Doors.Open(SceneNames.MyPage, about: UserInfoKind.OwnSkills);
        StepUntil(() => Scenes.First<MyPageController>() is { Errand.IsBusy: false } opened && opened.UserInfo.BaseWindow.IsOpen());
        var before = Scenes.First<MyPageController>()!;
        // A door counts as shut if it can't be pressed or isn't shown; either will do.
        Assert.All([before.AwardButton, before.TeamButton, before.MatchesButton, before.CostumeButton], door => Assert.False(door.Interactable && door.Actor.Active));
        Press(before.UserInfo.SkillButtons[0]);
        StepUntil(() => Scenes.IsLoaded(SceneNames.SpecialSkillSetting));
        Assert.Empty(Errors);
    }

    static async Task<bool> Give(int item)
    {
        await Connection.TestSetUserItem(Connection.GetUserKey(), item, 1);
        // The server has the item already, but the client counts from its purse, which has to be
        // fetched again.
        await WorldManager.Instance!.FetchPurse();
        return true;
    }

    static async Task<bool> GiveAwards(params int[] awards)
    {
        // Awards come as presents, valid for a day, which are then opened together. The result is
        // true only if the server accepted the opening.
        foreach (var award in awards)
            await Connection.TestAddPresentBox(Connection.GetUserKey(), new() { Type = PRESENT_TYPE.Emblem, Id = award, Number = 1 }, Time.UtcNow, Time.UtcNow.AddDays(1));
        return await Connection.OpenAllPresentBox(dryRun: false) is { Ok: true };
    }

    /// <summary>While the server is asked, the page takes no touches, and the map below may ask at any time.</summary>
    protected override void Press(Component control)
    {
        // A request may begin during the 30 frames in which things come to rest. Then the wait
        // starts over, because a press under a lock would be lost.
        do
        {
            StepUntil(() => Locks == 0);
            Step(30);
        }
        while (Locks > 0);
        base.Press(control);
    }

    void Write(string name)
    {
        // Waits for the text field of the dialog in front, as it may still be opening, then sets
        // the text directly and confirms.
        Wait(() => Front()?.Actor.GetInChildren<TextField>()).Text = name;
        Answer(GameText.GetText("Word_ChangeButton"));
    }
}
