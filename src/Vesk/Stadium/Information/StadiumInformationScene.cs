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
        StageLight(menu.Frame, StadiumInfoUI.StageHeight);
        page.Actor.Get<Mask>()!.Radius = Corners;
        page.Content.Actor.Add(new VerticalLayout { StretchesChildren = true, FitsHeight = true });
        var sheet = menu.Frame.Sheet.On(page.Content.Actor);
        sheet.Add(new VerticalLayout { Padding = new(36, 36, 36, Corners + 72), Spacing = 22, StretchesChildren = true, FitsHeight = true });
        var info = StadiumInfoUI.Build(page.Content.Actor, sheet);
        var ranking = StadiumRankingUI.Build(sheet);
        var header = StadiumHeader.Build(menu.Frame, page, StadiumInfoUI.StageHeight);
        var purchases = StadiumMenuItemUseBuyDialogs.Build();
        scene.Add(menu.Canvas.Actor);
        scene.Add(purchases.Actor);
        scene.Add(new Actor(nameof(StadiumDetailsController))).Add(new StadiumDetailsController
        {
            Menu = menu,
            Page = page,
            Header = header,
            StadiumInfoUI = info,
            StadiumRankingUI = ranking,
            Items = purchases.Actor.Add(new StadiumItemDialogs { Purchases = purchases })
        });
    }

    /// <summary>Puts a light on the grass behind everything between head and sheet.</summary>
    internal static void StageLight(MenuFrame frame, float height)
    {
        var light = Fill.Glow(0.5f, 0.5f, 0.5f, [Palette.Turf500.WithAlpha(0.42f), Palette.Turf500.WithAlpha(0)]);
        Ui.Picture(Draw.Flat(light)).On(frame).At(0, Top + height / 2 - 540, 1080, 1080).Actor.SiblingIndex = 0;
    }
}
