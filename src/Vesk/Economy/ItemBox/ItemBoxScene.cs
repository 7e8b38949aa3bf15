namespace Vesk.Economy;

/// <summary>Everything in the user's bag, sorted by what it is for.</summary>
sealed class ItemBoxScene : SceneRecipe
{
    public override string Name => SceneNames.ItemBox;

    public override void Build(Scene scene)
    {
        var canvas = Ui.Canvas("ItemBox", CanvasOrder.Menu + 10, fillsScreen: true);
        var frame = Ui.MenuFrame(GameText.GetText("Label_Items_Title"));
        var room = frame.AddToHead(Ui.Stock(Draw.Icon(Icons.Bag, 60, Palette.TextOnDark, Palette.Turf400), "", 96));
        room.Label.ReadsTags = true;
        var shelves = ItemShelves.Build().On(frame.Sheet);
        var window = Ui.Panel("Window", PanelMotion.Sheet, frame.Actor).On(canvas);
        var purchases = StadiumMenuItemUseBuyDialogs.Build();
        scene.Add(canvas.Actor);
        scene.Add(purchases.Actor);
        scene.Add(new Actor(nameof(ItemBoxController))).Add(new ItemBoxController
        {
            Canvas = canvas,
            Window = window,
            CloseButton = frame.Close,
            Room = room,
            Shelves = shelves,
            Purchases = purchases,
            Dialogs = purchases.Actor.Add(new ItemBoxDialogs { Purchases = purchases })
        });
    }
}
