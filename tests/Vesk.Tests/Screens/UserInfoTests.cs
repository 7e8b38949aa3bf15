/*
 * Shows a user page on a canvas of its own and feeds it with the user's own details from the
 * server or with made-up ones for somebody else. The first test follows the page from opening
 * through a change of name to closing. The second shows two users one after the other on the same
 * page, so that anything left over from the first would be seen.
 */
using Kiln;
using Vesk.Content;
using Vesk.Contract;
using Vesk.Tests.Api;

namespace Vesk.Tests.Screens;

/// <summary>The page about a user, with the tables and users of a real server.</summary>
public sealed class UserInfoTests : ConnectedTest
{
    const int NameTicket = 30003;

    readonly UserInfoController info;

    public UserInfoTests()
    {
        GameContent.Open(SharedMade.Folder);
        TestLanguage.Reset();
        var canvas = Ui.Canvas("Page", CanvasOrder.Menu);
        info = Ui.UserInfo(UserInfoKind.Own).On(canvas);
        // The canvas hangs in the first open scene, as no scene is loaded for the page.
        Scenes.Open[0].Add(canvas.Actor);
        Connect();
    }

    [Fact]
    public void Ones_own_page_is_fetched_anew_when_something_has_changed()
    {
        info.MyPageSetUp(Await(Manager.GetUserDetail())!);
        StepUntil(() => info.BaseWindow.IsOpen() && info.Figure.SoccerModel?.soccerBall != null);
        // Both are kept from before the change: the name to see when it is replaced, the model to
        // see that it isn't.
        var (model, name) = (info.Figure.SoccerModel, info.NameText.Text);
        Assert.Equal(Layers.Person, model!.soccerBall!.Actor.Layer);

        Await(Manager.TestSetUserItem(Manager.GetUserKey(), NameTicket, 1));
        Assert.True(Await(Manager.ChangeUserName("Mika")) is { Ok: true });
        // The server already has the new name, but without update the page must go on showing the
        // old one.
        Await(info.ReturnMyPageTop(update: false));
        Assert.Equal(name, info.NameText.Text);
        Await(info.ReturnMyPageTop(update: true));
        Assert.Equal("Mika", info.NameText.Text);
        Assert.Same(model, info.Figure.SoccerModel);

        Await(info.FinishMenu());
        Assert.True(info.BaseWindow.IsClose());
        Assert.False(info.Figure.IsShown);
        // Closing a page that is closed already has to finish too, and without an error.
        Await(info.FinishMenu());
        Assert.Empty(Errors);
    }

    [Fact]
    public void Another_user_shows_his_own_progress_and_nothing_of_who_was_seen_before()
    {
        EnterGame();
        var skills = MasterDataManager.Instance!.SpecialSkillMasterList.DistinctBy(skill => skill.SkillBaseId).Take(2).ToArray();
        PlayerSpecialSkillValue Blue(int i) => new() { Type = POWER_TYPE.Blue, Id = skills[i].SkillId };
        // UserState is filled with other numbers on purpose, as the page must read OtherUserState.
        // There 130 - 100 = 30 points are reached out of 180 - 100 = 80.
        info.OtherUserPageSetUp(new()
        {
            Name = "Ada",
            Dominant = DOMINANT_ID.Both,
            EmblemRank = EMBLEM_RANK.Rank2,
            SupportTeamId = MasterDataManager.Instance.TeamMasterList[0].TeamId,
            UserState = new() { Exp = new() { Point = 1, NextPoint = 9 } },
            OtherUserState = new() { Exp = new() { Point = 130, BasePoint = 100, NextPoint = 180 } },
            DuelParameter = new() { RateRed = 34.9f, SpecialSkills = [Blue(0), Blue(1), new() { Type = (POWER_TYPE)7, Id = skills[0].SkillId }] }
        });
        Assert.Equal((30, 80), (info.LevelProgress.ExpGauge.Value, info.LevelProgress.ExpGauge.Max));
        Assert.Equal(GameText.GetText("Label_MyPage_LeftFoot"), info.DominantFoot.Label.Text);
        var none = GameText.GetText("Word_SpecialSkillNone");
        var last = MasterDataManager.Instance.GetSpecialSkillBaseMaster(skills[1].SkillBaseId)!.Names.ToLString();
        // Two blue skills compete for the middle row and the later one wins. The type 7 belongs to
        // no row and is passed over.
        Assert.Equal([none, last, none], info.Skills.Rows.Select(row => row.SkillText.Text));
        // The rate is cut and not rounded: 34.9 gives 34.
        Assert.Equal("34", info.CircleParameter.Numbers[0].Text);
        Assert.NotEmpty(info.Team.Value.Text);

        // Ben has no team, state or skills, so each field has to be emptied and not just left as
        // it was for Ada.
        info.OtherUserPageSetUp(new() { Name = "Ben", Dominant = DOMINANT_ID.Right });
        Assert.Equal(GameText.GetText("Label_MyPage_RightFoot"), info.DominantFoot.Label.Text);
        Assert.All(info.Skills.Rows, row => Assert.Equal(none, row.SkillText.Text));
        Assert.Equal(("", "", false), (info.Team.Value.Text, info.Award.Fact.Value.Text, info.Award.Stars.Actor.ActiveSelf));
        StepUntil(info.BaseWindow.IsOpen);
        // Ada's figure must be gone, or two would stand in the same place.
        Assert.Single(info.Figure.Place.Children);
        Assert.Empty(Errors);
    }
}
