/*
 * Lays out the menu and hands its controls to MainMenuController, which gives them their
 * behaviour. The dark sheet has a canvas of its own, so that it can fade while the window with the
 * tiles moves.
 */
namespace Vesk.Home;

/// <summary>A dark sheet over the screen that opened it, with a tile for each part of the game.</summary>
sealed class MainMenuScene : SceneRecipe
{
    const float Margin = 51, Gap = 30;

    public override string Name => SceneNames.MainMenu;

    public override void Build(Scene scene)
    {
        var back = Ui.Canvas("Dim", CanvasOrder.Menu, fillsScreen: true);
        var dim = Ui.Picture(Draw.Dim(), takesTouches: true).On(back).Fill();
        // Starts invisible, because the controller fades it in when the menu starts.
        dim.Alpha = 0;
        // True only at full alpha, so the cameras go on during both fades.
        back.FreezesCameras = () => dim.Alpha == 1;
        var canvas = Ui.Canvas("MainMenu", CanvasOrder.Menu, fillsScreen: true);
        var sheet = Ui.Picture(Draw.MenuSheet(), takesTouches: true).Pin(Corner.Bottom, 0, 0, 1080, 1136);
        Ui.Text(TextStyles.Title.InOneLine(), GameText.GetText("Label_Menu_Title"), Palette.TextOnDark).On(sheet).At(56, 62, 760, 100);
        var close = Ui.CloseButton().On(sheet).Pin(Corner.TopRight, -50, -54);

        // The picture is an empty group until the controller has loaded the friends' cards.
        var friends = Ui.MenuTile(Draw.Group([]), Icons.Card, GameText.GetText("Label_Menu_Teammates")).On(sheet).At(Margin, 206);
        // Placed from the right edge: 1080 - 51 - 474 = 555, which is Gap after the first tile's
        // end if that is 474 wide too.
        var teams = Ui.MenuTile(Draw.Tactics(), Icons.Tactics, GameText.GetText("Label_Menu_Teams")).On(sheet).At(1080 - Margin - 474, 206);
        var (bag, shop, followers) = (Tile(Icons.Bag, "Bag", 0, 0), Tile(Icons.Shop, "Shop", 1, 0), Tile(Icons.People, "Followers", 2, 0));
        var (album, news, options) = (Tile(Icons.Album, "Album", 0, 1), Tile(Icons.News, "News", 1, 1), Tile(Icons.Settings, "Options", 2, 1));
        sheet.Actor.Add(new ArrowKeys());
        var window = Ui.Panel("Window", PanelMotion.Sheet, sheet.Actor).On(canvas);
        scene.Add(back.Actor);
        scene.Add(canvas.Actor);
        scene.Add(new Actor(nameof(MainMenuController))).Add(new MainMenuController
        {
            Window = window,
            Background = dim,
            Flick = sheet.Actor.Add(new SimpleFlickGesture()),
            ParentCanvas = canvas,
            CloseButton = close,
            FriendButton = friends,
            TeamButton = teams,
            BagButton = bag,
            ShopButton = shop,
            FollowerButton = followers,
            DirectoryButton = album,
            NewsButton = news,
            SettingButton = options
        });

        // Three tiles of 306 and two gaps fill the 978 between the margins. Column 2 in row 1
        // lands at 51 + 2 * 336 = 723 across and 584 + 260 = 844 down.
        SimplePressButtonPane Tile(string icon, string text, int column, int row) =>
            Ui.MenuTile(icon, GameText.GetText("Label_Menu_" + text)).On(sheet).At(Margin + column * (306 + Gap), 584 + row * 260);
    }
}
