using System.Text.Json;

namespace Vesk.Start;

/// <summary>
/// A provider's page, which reports who has signed in there. The server has one of its own, without a provider: it lists the players
/// known on this computer.
/// </summary>
static class LoginPage
{
    public const string PlayersHere = "Label_SignIn_Again";

    /// <summary>The page's message when nobody has signed in.</summary>
    const string Nobody = "null";

    public static CommonWebViewDialog Open(Component parent, LoginUrlInfo way)
    {
        var title = way.LoginType == LOGIN_TYPE.None ? GameText.GetText(PlayersHere) : AccountNames.NameOf(way.LoginType);
        var page = CommonWebViewDialog.Open(parent, way.Url!, title, isAddTimestamp: false);
        page.View.Message = message => Hear(page, way, message);
        return page;
    }

    static void Hear(CommonWebViewDialog page, LoginUrlInfo way, string message)
    {
        // Knowing a key is enough to be its user, so only the provider's own page may name one.
        if (page.View.Address is { } address && IsFrom(address, way.Url!) && KeyIn(message) is { } user)
        {
            ZRConnectionManager.Instance?.FinishAuth(user, way.LoginType == LOGIN_TYPE.None ? LOGIN_TYPE.Email : way.LoginType);
            page.Close();
            return;
        }
        if (message != Nobody) Log.Warn("The login page said something that signs nobody in.");
        Ui.Toast(GameText.GetText("Label_SignIn_Nobody"), Icons.Info).On(page);
    }

    static bool IsFrom(Uri address, string url) =>
        Uri.Compare(address, new(url), UriComponents.SchemeAndServer, UriFormat.SafeUnescaped, StringComparison.OrdinalIgnoreCase) == 0;

    static Ulid? KeyIn(string message)
    {
        try
        {
            using var json = JsonDocument.Parse(message);
            if (json.RootElement.ValueKind != JsonValueKind.Object) return null;
            var key = json.RootElement.EnumerateObject().FirstOrDefault(member => member.Name.Equals("key", StringComparison.OrdinalIgnoreCase)).Value;
            return key.ValueKind == JsonValueKind.String && UlidText.TryParse(key.GetString(), out var user) && user != default ? user : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
