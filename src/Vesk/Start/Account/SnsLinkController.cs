/*
 * Gives each way of signing in its button and opens the dialog once the connecting display is
 * gone. A press leads either straight to the connection, for the Email type, or to a web page that
 * reports the user to the connection itself.
 */
namespace Vesk.Start;

/// <summary>Signs the user in. The connection waits for it, and closes the scene when it knows who plays.</summary>
sealed class SnsLinkController : Component
{
    public required Dialog Dialog { get; init; }
    public required IReadOnlyList<LoginUrlInfo> Ways { get; init; }

    /// <summary>One for each way.</summary>
    public required IReadOnlyList<SimplePressButtonPane> Buttons { get; init; }

    static TitleController? Title => Scenes.First<TitleController>();

    protected override void Start()
    {
        SystemSetting.ClearWebViewCookie();
        for (var i = 0; i < Ways.Count; i++)
        {
            // Each turn needs its own variable: the callbacks would share i, which is past the end
            // by the time a button is pressed.
            var way = Ways[i];
            Buttons[i].OnReactionComplete = _ => SignIn(way);
        }
        if (Title != null) Dialog.Background.Picture = null;
        Title?.Darken();
        Run(async () =>
        {
            await Until(() => VuiUIManager.Instance is not { ConnectingUI.IsOpen: true });
            Dialog.Open();
        });
    }

    async Task PlayHere(string url)
    {
        await Own(Dialog.Close());
        await ZRConnectionManager.Instance!.DummySnsAuth(url);
    }

    void SignIn(LoginUrlInfo way)
    {
        if (way.LoginType == LOGIN_TYPE.Email) Run(() => PlayHere(way.Url!));
        else LoginPage.Open(this, way);
    }
}
