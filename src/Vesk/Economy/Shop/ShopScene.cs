/*
 * Assembles the shop screen: a menu with the coin counter in its head, the section tabs and a list
 * that starts empty. ShopController gets these parts and the purchase dialogs, and adds the offers
 * itself.
 */
namespace Vesk.Economy;

/// <summary>All offers of a shop below one another, and a tab that leads to each section.</summary>
sealed class ShopScene : SceneRecipe
{
    public override string Name => SceneNames.Shop;

    public override void Build(Scene scene)
    {
        var menu = Ui.MenuScreen(Name, GameText.GetText("Label_Shop_Title"));
        // The tabs must keep the order of ShopSection.All, because ShopController uses the same
        // index for a section and its tab.
        var tabs = Ui.TabBar([.. ShopSection.All.Select(section => Ui.Tab(GameText.GetText(section.TextID), section.Icon))]);
        menu.Frame.AddToHead(CoinCountUI.Build());
        var list = Ui.List().On(menu.Frame.Sheet).Fill(0, 140);
        list.Content.Actor.Get<VerticalLayout>()!.Padding = new(36, 24, 36, 36);
        var dialogs = StadiumMenuItemUseBuyDialogs.Build();

        scene.Add(menu.Canvas.Actor);
        scene.Add(dialogs.Actor);
        scene.Add(new Actor(nameof(ShopController))).Add(new ShopController
        {
            Menu = menu,
            Sections = tabs.On(menu.Frame.Sheet).Across(36, margin: 36).Actor.Add(new SectionTabs { Tabs = tabs, List = list }),
            List = list,
            ItemBuyDialogs = dialogs
        });
    }
}
