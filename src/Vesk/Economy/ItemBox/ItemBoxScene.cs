/*
 * Puts together the bag scene from a menu screen, the stock display in its head, the shelves on
 * its sheet and a separate root actor for the purchase dialogs. The controller comes last, because
 * it is given the pieces built before it and joins them.
 */
namespace Vesk.Economy;

/// <summary>Everything in the user's bag, sorted by what it is for.</summary>
sealed class ItemBoxScene : SceneRecipe
{
    public override string Name => SceneNames.ItemBox;

    public override void Build(Scene scene)
    {
        var menu = Ui.MenuScreen(Name, GameText.GetText("Label_Items_Title"));
        var room = menu.Frame.AddToHead(Ui.Stock(Draw.Icon(Icons.Bag, 60, Palette.TextOnDark, Palette.Turf400), "", 96));
        room.Label.ReadsTags = true;
        var shelves = ItemShelves.Build().On(menu.Frame.Sheet);
        // The frame gets the scroll list itself, not the component around it.
        menu.Frame.Rows = shelves.List;
        var purchases = StadiumMenuItemUseBuyDialogs.Build();
        scene.Add(menu.Canvas.Actor);
        scene.Add(purchases.Actor);
        scene.Add(new Actor(nameof(ItemBoxController))).Add(new ItemBoxController
        {
            Menu = menu,
            Room = room,
            Shelves = shelves,
            Dialogs = purchases.Actor.Add(new ItemBoxDialogs { Purchases = purchases })
        });
    }
}
