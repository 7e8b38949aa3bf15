/*
 * Builds on the common user screen and adds what the own page needs: the edit button, the likes,
 * the costume button and the card for matches. The kind handed over by the visit decides which of
 * these appear. The finished parts go to MyPageController, which binds and fills them.
 */
namespace Vesk.Profile;

/// <summary>The user's own page: who they are, and the way to all that they can change about themselves.</summary>
sealed class MyPageScene : SceneRecipe
{
    public override string Name => SceneNames.MyPage;

    public override void Build(Scene scene)
    {
        var kind = Doors.About<UserInfoKind>(Name);
        var page = Ui.UserScreen(Name, kind);
        var info = page.Info;
        var edit = Ui.RoundButton(Icons.Edit, size: 88).On(info.NameLine);
        var likes = Ui.Chip(Draw.Icon(Icons.Heart, 60, Palette.Flare300, Palette.Flare300), "").On(info.DominantFoot.Actor.Parent!);
        // Moves the likes to the front of the row that they share with the dominant foot.
        likes.Actor.SiblingIndex = 0;
        var costume = Ui.HudButton(Icons.Shirt, GameText.GetText("Label_MyPage_Costume")).On(info.Page).At(914, 850);
        var matches = Ui.FactCard(Ui.Fact(Icons.Ball, GameText.GetText("Label_MyPage_Matches"), GameText.GetText("Label_Log_Title"))).On(info.Facts);
        // Other kinds of page keep both parts, but hidden, because the controller requires them.
        costume.Actor.ActiveSelf = matches.Actor.ActiveSelf = kind == UserInfoKind.Own;
        var stage = DialogStage.Build("Dialogs");

        scene.Add(page.Back.Actor);
        scene.Add(page.Canvas.Actor);
        scene.Add(stage.Actor);
        scene.Add(new Actor(nameof(MyPageController))).Add(new MyPageController
        {
            Page = page,
            Stage = stage,
            NameEditButton = edit,
            HowNiceCount = likes.Label,
            AwardButton = CardOf(info.Award.Fact),
            TeamButton = CardOf(info.Team),
            MatchesButton = matches,
            CostumeButton = costume
        });
    }

    /// <summary>
    /// The button sits on the card around the fact, so the fact must already lie directly in a card
    /// that has one.
    /// </summary>
    static SimplePressButtonPane CardOf(Fact fact) => fact.Actor.Parent!.Get<SimplePressButtonPane>()!;
}
