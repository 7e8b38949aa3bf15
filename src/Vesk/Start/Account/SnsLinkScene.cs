using System.Globalization;
using System.Web;

namespace Vesk.Start;

/// <summary>Where the user signs in, with a button for each way the server offers. Players known on this computer come first, by name.</summary>
sealed class SnsLinkScene : SceneRecipe
{
    public override string Name => SceneNames.SnsLink;

    public override void Build(Scene scene)
    {
        var canvas = Ui.Canvas("SnsLink", CanvasOrder.Menu, fillsScreen: true);
        var offered = ZRConnectionManager.Instance?.LoginUrlInfoList ?? [];
        var ways = offered.Where(way => !string.IsNullOrEmpty(way.Url)).OrderBy(way => PlayerOf(way) == null).ThenBy(way => way.LoginType != LOGIN_TYPE.Email).ToArray();
        var hasPlayer = ways.Any(way => PlayerOf(way) != null);
        var buttons = Array.ConvertAll(ways, way => Ui.Button(way == ways[0] ? ButtonKind.Primary : ButtonKind.Secondary, ButtonSize.Large, NameOf(way, hasPlayer)));
        var (title, text) = (GameText.GetText("Label_SignIn_Title"), GameText.GetText("Label_SignIn_Text"));
        var dialog = Ui.Dialog(Icons.Shirt, title, text, Ui.Grid(828, 124, 24, 1, buttons)).On(canvas);
        // Below the name of the game, like the terms.
        dialog.Card.Pin(Corner.Middle, 0, -258);
        canvas.Actor.Add(new SnsLinkController { Dialog = dialog, Ways = ways, Buttons = buttons });
        scene.Add(canvas.Actor);
    }

    static string NameOf(LoginUrlInfo way, bool hasPlayer) => way.LoginType switch
    {
        // Names are shown literally: buttons don't read tags.
        LOGIN_TYPE.Email when PlayerOf(way) is { } player => string.Format(CultureInfo.CurrentCulture, GameText.GetText("Label_SignIn_As"), player),
        LOGIN_TYPE.Email => GameText.GetText(hasPlayer ? "Label_SignIn_New" : "Label_SignIn_Here"),
        LOGIN_TYPE.None => GameText.GetText(LoginPage.PlayersHere),
        _ => AccountNames.NameOf(way.LoginType)
    };

    /// <summary>The player whom a link signs in, if it names one.</summary>
    static string? PlayerOf(LoginUrlInfo way) => Uri.TryCreate(way.Url, UriKind.Absolute, out var address) ? HttpUtility.ParseQueryString(address.Query)["player"] : null;
}
