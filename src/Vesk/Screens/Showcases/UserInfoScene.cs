/*
 * Shows the shared user page as a scene of its own in three kinds: one's own, another user's and
 * over a list. The base class builds the canvas and the page, then passes both page and kind to a
 * UserInfoSample. That controller fills the page once the menu starts, from the signed-in user or
 * from an invented one with long names. It also handles closing.
 */
namespace Vesk;

/// <summary>What pages about users have in common, for the user himself and for others with long names.</summary>
abstract class UserInfoScene(string name, UserInfoKind kind) : SceneRecipe
{
    public override string Name => name;

    public override void Build(Scene scene)
    {
        var canvas = Ui.Canvas(name, CanvasOrder.Menu + 10, fillsScreen: true);
        var info = Ui.UserInfo(kind).On(canvas);
        scene.Add(canvas.Actor);
        // The page is passed in here, so it exists before the controller's OnMenuStart fills it.
        scene.Add(new Actor(nameof(UserInfoSample)).Add(new UserInfoSample { Info = info, Kind = kind }).Actor);
    }
}

sealed class UserInfoOwnScene() : UserInfoScene("UserInfoOwn", UserInfoKind.Own);

sealed class UserInfoOtherScene() : UserInfoScene("UserInfoOther", UserInfoKind.Other);

sealed class UserInfoOverListScene() : UserInfoScene("UserInfoOverList", UserInfoKind.OverList);

sealed class UserInfoSample : BaseSceneController
{
    public required UserInfoController Info { get; init; }
    public required UserInfoKind Kind { get; init; }

    protected override void OnMenuStart()
    {
        // Set before the kinds part ways, as the own page returns early and must close too. The
        // scene goes only after FinishMenu has ended, since the page belongs to it.
        Info.Page.Close.OnReactionComplete = _ => Errand.Begin(async () =>
        {
            await Own(Info.FinishMenu());
            RemoveScene();
        });
        var user = WorldManager.Instance!.UserDetail!;
        // The extra button, chip and card are added by hand here, before the page is set up with
        // the user.
        if (Kind == UserInfoKind.Own)
        {
            Ui.RoundButton(Icons.Edit, size: 88).On(Info.NameLine);
            Ui.Chip(Icons.Heart, "9,999").On(Info.DominantFoot.Actor.Parent!);
            Ui.HudButton(Icons.Shirt, GameText.GetText("Label_MyPage_Costume")).On(Info.Page).At(914, 850);
            Ui.FactCard(Ui.Fact(Icons.Ball, GameText.GetText("Label_MyPage_Matches"), "0")).On(Info.Facts);
            Info.MyPageSetUp(user);
            return;
        }
        var tables = MasterDataManager.Instance!;
        // Only the avatar is borrowed from the real user. The name carries tags, which shows how
        // the page treats markup in a name. Experience stands at 3870 of the 4500 points between
        // base and next, or 86 percent. The team index needs at least four teams in the table.
        var other = new UserDetail
        {
            Name = "みかづき <b>Wolkenkratzer</b>", Level = 52, Avatar = user.Avatar, Position = POSITION_ID.CDM, Dominant = DOMINANT_ID.Both,
            Emblem = new() { EN = "Giant Killer", JA = "ジャイアントキラー", DE = "Favoritenschreck" }, EmblemRank = EMBLEM_RANK.Rank4,
            SupportTeamId = tables.TeamMasterList[3].TeamId, HomeStadium = new() { Name = "港の見える丘公園サッカースタジアム" },
            OtherUserState = new() { Exp = new() { Point = 13870, BasePoint = 10000, NextPoint = 14500 } },
            DuelParameter = new()
            {
                Cp = 14268, RateRed = 35, RateBlue = 49, RateYellow = 16,
                SpecialSkills = [.. tables.SpecialSkillMasterList.Take(2).Select((skill, i) => new PlayerSpecialSkillValue { Type = (POWER_TYPE)(i + 1), Id = skill.SkillId })]
            }
        };
        // The own kind has already returned, so whatever isn't Other here is OverList.
        if (Kind == UserInfoKind.Other) Info.OtherUserPageSetUp(other);
        else Info.FollowerDetailSetUp(other);
    }
}
