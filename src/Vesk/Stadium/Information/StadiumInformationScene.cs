namespace Vesk.Stadium;

/// <summary>A page about the stadium that the user visits. Its sheet slides over the stadium's picture.</summary>
sealed class StadiumInformationScene : SceneRecipe
{
    const float Top = 204, Corners = 52;

    public override string Name => SceneNames.StadiumInformation;

    public override void Build(Scene scene)
    {
        var menu = Ui.MenuScreen(Name, "");
        // The round corners at its lower end lie below the screen.
        var page = Ui.ScrollArea("Page").On(menu.Frame).Fill(0, Top, 0, -Corners);
        page.Actor.SiblingIndex = 0;
        page.Actor.Get<Mask>()!.Radius = Corners;
        page.Content.Actor.Add(new VerticalLayout { StretchesChildren = true, FitsHeight = true });
        var sheet = menu.Frame.Sheet.On(page.Content.Actor);
        sheet.Add(new VerticalLayout { Padding = new(36, 36, 36, Corners + 72), Spacing = 22, StretchesChildren = true, FitsHeight = true });
        var info = StadiumInfoUI.Build(page.Content.Actor, sheet);
        var ranking = StadiumRankingUI.Build(sheet);
        var head = StadiumHead.Build(menu.Frame, page, StadiumInfoUI.StageHeight);
        var stage = DialogStage.Build("Dialogs");
        scene.Add(menu.Canvas.Actor);
        scene.Add(stage.Actor);
        scene.Add(new Actor(nameof(StadiumDetailsController))).Add(new StadiumDetailsController
        {
            Menu = menu,
            Page = page,
            Head = head,
            StadiumInfoUI = info,
            StadiumRankingUI = ranking,
            Stage = stage
        });
    }
}
