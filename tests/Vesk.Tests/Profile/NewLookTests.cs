/*
 * Checks what a user changes about his looks and his club: clothes, beard and gloves, goal dance,
 * pose and supported team. The constructor signs in and opens the page over the map, and the tests
 * go from there into the costume screen or the team picker and back. What has been saved is read
 * from User or asked from the server, while the panel holds what is merely tried on. Press waits
 * for locks before and after, so a test can read the screen right after it.
 */
using Kiln;
using Vesk.Content.People;
using Vesk.Contract;
using Vesk.Profile;

namespace Vesk.Tests.Profile;

/// <summary>Costume and club, changed from one's own page with a real server.</summary>
public sealed class NewLookTests : TitleTest
{
    readonly MyPageController page;

    public NewLookTests()
    {
        AcceptTerms();
        SignIn();
        AwaitMap();
        KilnSceneManager.Instance.LoadScene(SceneNames.MyPage);
        page = Wait(() => Scenes.First<MyPageController>() is { Errand.IsBusy: false } opened && opened.UserInfo.BaseWindow.IsOpen() ? opened : null);
    }

    /// <summary>
    /// Looked up at each use, so it gives the present state. A test that needs the former one must
    /// keep it before the change.
    /// </summary>
    static UserDetail User => WorldManager.Instance!.UserDetail!;

    [Fact]
    public void What_is_tried_on_is_worn_only_after_a_yes()
    {
        var before = User.Avatar!;
        Press(page.CostumeButton);
        var costume = Wait(() => Scenes.First<AvatarChangeController>());
        var shirt = costume.Panel.AvatarIdValue.TopsID;
        // Leaving the strip by "close" drops the choice, so the panel still has the old shirt.
        ChooseNextShirt(costume, "close");
        Assert.Equal(shirt, costume.Panel.AvatarIdValue.TopsID);
        ChooseNextShirt(costume, "");
        Assert.NotEqual(shirt, costume.Panel.AvatarIdValue.TopsID);
        Press(costume.Panel.OkButton);
        Answer(SystemText.GetText("No"));
        // The server is asked and not the client, because the panel already shows the new shirt.
        Assert.Equal(before, Await(Connection.GetUserDetail())!.Avatar);

        // The No has kept the new shirt on the panel, so going back asks once more, and this Yes
        // saves it.
        Press(costume.Panel.BackButton);
        Answer(SystemText.GetText("Yes"));
        Answer(SystemText.GetText("Close"));
        StepUntil(() => !page.Errand.IsBusy);
        Assert.NotEqual(before.TopsTex, User.Avatar!.TopsTex);
        // What was tried on is what the server makes of it.
        Assert.Equal(costume.Panel.AvatarIdValue.ToAvatar().TopsTex, User.Avatar.TopsTex);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_beard_and_gloves_are_worn_and_the_chosen_goal_dance_is_only_the_users_own()
    {
        var look = Wardrobe.FirstLook(GENDER_ID.Male)
            .With(Wardrobe.PartsFor(GENDER_ID.Male, USER_AVATAR1_PARTS_TYPE.FaceType)[1])
            .With(Wardrobe.PartsFor(GENDER_ID.Male, USER_AVATAR1_PARTS_TYPE.HandsType)[1]);
        // Women have a single entry for the face, so a beard at index 1 is offered to men only.
        Assert.Single(Wardrobe.PartsFor(GENDER_ID.Female, USER_AVATAR1_PARTS_TYPE.FaceType));
        var worn = Await(Connection.SetUserAvatarIDValue(AVATAR_TYPE.User_V1, look))!.Avatar!;
        Assert.Equal((look.ToAvatar().FaceModel, look.ToAvatar().HandModel), (worn.FaceModel, worn.HandModel));
        Assert.Equal("Beard_0001", FootballerLook.Of(worn).Beard);

        OwnMotions.GoalDances.Chosen = OwnMotions.GoalDances.All[2];
        // The chosen dance is added for the user of this client. Somebody else's details, here
        // with a fresh key, give null.
        Assert.Equal("04", DuelPlayerData.Of(User).GoalCelebration);
        Assert.Null(DuelPlayerData.Of(new UserDetail { Key = Ulid.NewUlid() }).GoalCelebration);
    }

    [Fact]
    public void A_pose_is_seen_on_the_own_page_at_once()
    {
        var before = Wait(() => page.UserInfo.Figure.SoccerModel);
        Press(page.CostumeButton);
        var costume = Wait(() => Scenes.First<AvatarChangeController>());
        ChooseNext(costume, "AvatarChange_Parts_Pause", "");
        Press(costume.Panel.BackButton);
        // No question is answered on the way back: a pose takes effect without a Yes, unlike
        // clothes.
        StepUntil(() => !page.Errand.IsBusy);
        Assert.Equal(OwnMotions.Poses.All[1], OwnMotions.Poses.Chosen);
        // The figure must have been built anew, since the old model would still stand in the old
        // pose.
        Assert.NotSame(before, page.UserInfo.Figure.SoccerModel);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Another_club_is_found_by_area_country_and_league()
    {
        var before = User.SupportTeamId;
        var picker = OpenPicker();
        // The first round goes down to the teams and back up to the areas. The second goes down
        // again and stops at the teams, where a card is picked.
        for (var way = 0; way < 2; way++)
        {
            Press(picker.AreaButtons[0].SelectButton);
            Press(Rows(picker.Countries)[0]);
            Press(Rows(picker.List)[0]);
            if (way > 0) break;
            // From the teams to the leagues, and from there to the areas.
            Press(picker.Frame.Close);
            Assert.Equal(GameText.GetText("SupporterTeam_LeagueSelectMessage"), picker.HeaderText.Text);
            Press(picker.Frame.Close);
        }
        var other = Scenes.All<TeamChoice>().First(card => card.Team.TeamId != before);
        var name = other.Team.Names.ToLString();
        Press(other);
        Answer(GameText.GetText("Word_Return"));
        // Answering with Word_Return leaves the club as it was, and the card can be pressed again.
        Assert.Equal(before, User.SupportTeamId);
        Press(other);
        Answer(GameText.GetText("Word_ChangeButton"));
        Answer(SystemText.GetText("Close"));
        StepUntil(() => !page.Errand.IsBusy);
        Assert.Equal(name, page.UserInfo.Team.Value.Text);

        picker = OpenPicker();
        Press(picker.AreaButtons.Single(area => area.Area == ASSOCIATION_AREA.SPECIAL).SelectButton);
        Press(Rows(picker.Countries)[0]);
        // The special area has no leagues: a single row leads straight to the teams. So the first
        // Close returns to the areas and the second leaves the picker.
        Assert.Equal(GameText.GetText("SupporterTeam_TeamSelectMessage"), picker.HeaderText.Text);
        Press(picker.Frame.Close);
        Press(picker.Frame.Close);
        StepUntil(() => !page.Errand.IsBusy);
        Assert.Equal(name, page.UserInfo.Team.Value.Text);
        Assert.Empty(Errors);
    }

    /// <summary>
    /// An empty leave takes the shirt, another word names the button by which the strip is left.
    /// </summary>
    void ChooseNextShirt(AvatarChangeController costume, string leave) => ChooseNext(costume, "UpperBody", leave);

    void ChooseNext(AvatarChangeController costume, string label, string leave)
    {
        // Some of them come into view only when one scrolls.
        var button = costume.Panel.PartsButtons[costume.Panel.Offers.ToList().FindIndex(offer => offer.Label == label)];
        StepUntil(() => Locks == 0 && costume.Panel.PartsSelect.IsOpen());
        // Triggered directly, as a button outside the view can't be reached by a press.
        Trigger(button);
        var cells = Wait(() => Scenes.All<ChoiceStrip>().FirstOrDefault()).Cells;
        // Takes the second choice. The tests begin with the first one worn, so this is a change.
        Press(cells[1]);
        // The strip may still be sliding in, so the button counts only once it is in reach. Its
        // name is "Button " and the label, with an empty leave standing for the button that takes
        // the choice.
        Press(Wait(() => Scenes.All<SimplePressButtonPane>().FirstOrDefault(button => button.Actor.Name == (leave == "" ? "Button " + GameText.GetText("Label_Tutorial_AvatarButton") : "Button " + leave) && button.Rect.IsInReach())));
        StepUntil(() => costume.Panel.PartsSelect.IsOpen());
    }

    SupporterTeamPicker OpenPicker()
    {
        Press(page.TeamButton);
        // Gives the picker only when its page of areas is open. Until then the result is null and
        // Wait goes on.
        return Wait(() => Scenes.First<SupporterTeamChangeController>() is { } opened && opened.Picker.AreaPage.IsOpen() ? opened.Picker : null);
    }

    static Row[] Rows(DraggableScrollView list) => [.. list.Content.Actor.Children.Select(child => child.Get<Row>()!)];

    /// <summary>While something moves or the server is asked, the page takes no touches.</summary>
    protected override void Press(Component control)
    {
        // The wait comes twice: before, so that the press isn't swallowed by a lock, and after, so
        // that what it set off is done. The 40 frames let movements end that hold no lock.
        StepUntil(() => Locks == 0);
        Step(40);
        base.Press(control);
        StepUntil(() => Locks == 0);
        Step(40);
    }
}
