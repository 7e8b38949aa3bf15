namespace Vesk.Economy;

/// <summary>All offers of a shop below one another, and a tab that leads to each section.</summary>
sealed class ShopScene : SceneRecipe
{
    public override string Name => SceneNames.Shop;

    public override void Build(Scene scene)
    {
        var canvas = Ui.Canvas("Shop", CanvasOrder.Menu + 10, fillsScreen: true);
        var frame = Ui.MenuFrame(GameText.GetText("Label_Shop_Title")).Pin(Corner.Middle, 0, 0, 1080, 1920);
        var ground = Ui.Picture(Draw.MenuFrame(), takesTouches: true).Fill();
        var window = Ui.Panel("Window", PanelMotion.Sheet, ground.Actor, frame.Actor).On(canvas);
        var tabs = Ui.TabBar([.. ShopSection.All.Select(section => Ui.Tab(GameText.GetText(section.TextID), section.Icon))]);
        frame.AddToHead(CoinCountUI.Build());
        var list = Ui.List().On(frame.Sheet).Fill(0, 140);
        list.Content.Actor.Get<VerticalLayout>()!.Padding = new(36, 24, 36, 36);
        var dialogs = StadiumMenuItemUseBuyDialogs.Build();

        scene.Add(canvas.Actor);
        scene.Add(dialogs.Actor);
        scene.Add(new Actor(nameof(ShopController))).Add(new ShopController
        {
            MainWindow = window,
            CloseButton = frame.Close,
            Tabs = tabs.On(frame.Sheet).Across(36, margin: 36),
            List = list,
            ItemBuyDialogs = dialogs
        });
    }
}
