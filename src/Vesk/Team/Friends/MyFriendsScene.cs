/*
 * Builds the scene that lists the user's footballers and hands its parts to a FriendController.
 * The grid of players on the menu's sheet and the FriendCards on the canvas above are built with
 * the same SortController.
 */
namespace Vesk.Team;

/// <summary>All footballers who play for the user.</summary>
sealed class MyFriendsScene : SceneRecipe
{
    public override string Name => SceneNames.MyFriends;

    public override void Build(Scene scene)
    {
        var menu = Ui.MenuScreen(Name, GameText.GetText("Label_Friend_Title"));
        var room = menu.Frame.AddToHead(Ui.Stock(null, "", 96));
        room.Label.ReadsTags = true;
        // Comes before both lists because each takes it as an argument; a second instance would
        // separate their sorting.
        var sorting = SortController.Build();
        var players = FriendGrid.Build(sorting, Ui.FriendParent).On(menu.Frame.Sheet);
        var cards = FriendCards.Build(sorting).On(menu.Canvas);
        var purchases = StadiumMenuItemUseBuyDialogs.Build();
        scene.Add(menu.Canvas.Actor);
        scene.Add(sorting.Actor);
        scene.Add(purchases.Actor);
        scene.Add(new Actor(nameof(FriendController))).Add(new FriendController
        {
            Menu = menu,
            Room = room,
            Players = players,
            Cards = cards,
            ItemBuyDialogs = purchases
        });
    }
}
