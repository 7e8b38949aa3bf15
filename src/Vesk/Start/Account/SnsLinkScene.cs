namespace Vesk.Start;

/// <summary>Where the user signs in: a button for each way that the server offers, the one without a page of its own first.</summary>
sealed class SnsLinkScene : SceneRecipe
{
    public override string Name => SceneNames.SnsLink;

    public override void Build(Scene scene)
    {
        var canvas = Ui.Canvas("SnsLink", CanvasOrder.Menu, fillsScreen: true);
        var offered = ZRConnectionManager.Instance?.LoginUrlInfoList ?? [];
        var ways = offered.Where(way => !string.IsNullOrEmpty(way.Url)).OrderBy(way => way.LoginType != LOGIN_TYPE.Email).ToArray();
        var buttons = Array.ConvertAll(ways, ButtonFor);
        var (title, text) = (GameText.GetText("Label_SignIn_Title"), GameText.GetText("Label_SignIn_Text"));
        var dialog = Ui.Dialog(Icons.Shirt, title, text, Ui.Grid(828, 124, 24, 1, buttons)).On(canvas);
        // Below the name of the game, like the terms.
        dialog.Card.Pin(Corner.Middle, 0, -258);
        canvas.Actor.Add(new SnsLinkController { Dialog = dialog, Ways = ways, Buttons = buttons });
        scene.Add(canvas.Actor);
    }

    static SimplePressButtonPane ButtonFor(LoginUrlInfo way) => way.LoginType switch
    {
        LOGIN_TYPE.Email => Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_SignIn_Here")),
        LOGIN_TYPE.None => Ui.Button(ButtonKind.Secondary, ButtonSize.Large, GameText.GetText(LoginPage.PlayersHere)),
        _ => Ui.Button(ButtonKind.Secondary, ButtonSize.Large, AccountNames.NameOf(way.LoginType))
    };
}
