using System.Globalization;

namespace Vesk;

/// <summary>
/// Shows a web page inside the game: terms, news, help. It opens over the screen that asked, and is destroyed when it is closed:
/// <code>CommonWebViewDialog.Open(canvas, address, GameText.GetText("Label_Menu_News"));</code>
/// </summary>
public sealed class CommonWebViewDialog : Component
{
    const string CloseMessage = "close-webview";

    public required TweenableUI Panel { get; init; }
    public required MenuFrame Frame { get; init; }
    public required WebView View { get; init; }

    Action? CloseAction { get; init; }

    /// <param name="title">Stands above the page if it has no heading of its own.</param>
    /// <param name="closeAction">Called once, however it is closed.</param>
    /// <param name="isAddTimestamp">Makes sure that no cache on the way answers with an old page.</param>
    public static CommonWebViewDialog Open(Component parent, string url, string title = "", Action? closeAction = null, bool isAddTimestamp = true)
    {
        var ground = Ui.Picture(Draw.MenuFrame(), takesTouches: true).Fill();
        var frame = Ui.MenuFrame(title).Upright();
        var view = WebView.Build().On(frame.Sheet);
        var panel = Ui.Panel("WebPage", PanelMotion.Sheet, ground.Actor, frame.Actor).On(parent);
        var dialog = panel.Actor.Add(new CommonWebViewDialog { Panel = panel, Frame = frame, View = view, CloseAction = closeAction });
        frame.Close.OnReactionComplete = _ => dialog.Close();
        view.Message = dialog.Hear;
        panel.Open();
        dialog.Run(() => dialog.Load(isAddTimestamp ? WithTime(url) : url));
        return dialog;
    }

    /// <summary>The same, but completes when the user has closed it. Await it through <see cref="Component.Own(Task)"/>.</summary>
    public static Task Visit(Component parent, string url, string title)
    {
        var back = new TaskCompletionSource();
        Open(parent, url, title, back.SetResult);
        return back.Task;
    }

    public void Close()
    {
        if (Panel.State is UIState.Closing or UIState.Closed) return;
        Panel.Close();
        Run(async () =>
        {
            await Own(Panel.Ended);
            Actor.Destroy();
        });
        CloseAction?.Invoke();
    }

    async Task Load(string url)
    {
        var heading = await View.Load(url);
        Frame.Rows = View.Page;
        if (heading == null) return;
        Frame.Title.ReadsTags = true;
        Frame.Title.Text = heading;
    }

    /// <summary>Handles what a link on the page says: to close, or an address for the browser.</summary>
    void Hear(string message)
    {
        if (message == CloseMessage) Close();
        else OpenOutside(message);
    }

    void OpenOutside(string address)
    {
        if (!WebAddress.Open(address)) Ui.Toast(GameText.GetText("Label_Common_Failed"), Icons.Info).On(this);
    }

    static string WithTime(string url) =>
        string.Create(CultureInfo.InvariantCulture, $"{url}{(url.Contains('?') ? '&' : '?')}timestamp={new DateTimeOffset(Time.UtcNow).ToUnixTimeSeconds()}");
}
