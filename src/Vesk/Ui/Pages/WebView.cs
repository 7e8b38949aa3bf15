namespace Vesk;

/// <summary>
/// Shows a page of the game's own server. It can't run scripts or fetch pictures; its links are the page's way to speak to the game.
/// </summary>
public sealed class WebView : Component
{
    const int LongestPage = 500_000;

    /// <summary>Hidden while nothing is loading.</summary>
    public required Actor Waiting { get; init; }

    /// <summary>Takes the place of a page that can't be reached.</summary>
    public required Actor BlankPage { get; init; }

    /// <summary>The page, as soon as there is one.</summary>
    public DraggableScrollView? Page { get; private set; }

    /// <summary>Called with a pressed link's message.</summary>
    public Action<string>? Message { get; set; }

    /// <summary>Where the page finally came from; null until there is one.</summary>
    public Uri? Address { get; private set; }

    /// <summary>It fills its parent until the caller places it.</summary>
    public static WebView Build()
    {
        var waiting = Ui.Connecting().Pin(Corner.Middle, 0, 120).Actor;
        var blank = Ui.Empty(GameText.GetText("Label_Page_Blank"), GameText.GetText("Label_Page_BlankHint")).Pin(Corner.Middle, 0, 120).Actor;
        waiting.ActiveSelf = blank.ActiveSelf = false;
        return Ui.Group("WebView", waiting, blank).Add(new WebView { Waiting = waiting, BlankPage = blank });
    }

    /// <summary>Loads a page and returns its own heading for the caller to show; null if it has none or can't be reached.</summary>
    public async Task<string?> Load(string url)
    {
        Log.Info($"CallOnStarted[{url}]");
        Waiting.ActiveSelf = true;
        (Address, var html) = await Own(Fetch(url));
        Waiting.ActiveSelf = false;
        if (html == null)
        {
            BlankPage.ActiveSelf = true;
            Page?.Actor.ActiveSelf = false;
            return null;
        }
        Log.Info($"CallOnLoaded[{Address}]");
        return Show(html);
    }

    /// <summary>The same for a page that is already loaded. It replaces the one before.</summary>
    public string? Show(string html)
    {
        var articles = PageReader.Read(html);
        // With several articles, the first heading is the page's own only if it stands before them.
        var heading = articles is [[{ Kind: PagePartKind.Heading }, ..]] or [[{ Kind: PagePartKind.Heading }], ..] ? articles[0][0].Text : null;
        if (heading != null) articles = articles.Count > 1 ? [.. articles.Skip(1)] : [[.. articles[0].Skip(1)]];
        BlankPage.ActiveSelf = false;
        Page?.Actor.Destroy();
        Page = PageSheet.Build(articles, message => Message?.Invoke(message)).On(Actor);
        return heading;
    }

    /// <summary>If the whole game is waiting as well, one turning ball is enough.</summary>
    protected override void Update() => Waiting.Get<Graphic>()!.Alpha = VuiUIManager.Instance is { ConnectingUI.IsOpen: true } ? 0 : 1;

    /// <summary>Returns nulls if there is no such page or it can't be reached.</summary>
    static async Task<(Uri?, string?)> Fetch(string url)
    {
        if (!WebAddress.TryParse(url, out var address) || !DeviceNetwork.CanReach(address)) return default;
        try
        {
            using var answer = await Web.Http.GetAsync(address).ConfigureAwait(false);
            var page = await answer.EnsureSuccessStatusCode().Content.ReadAsStringAsync().ConfigureAwait(false);
            if (page.Length > LongestPage) throw new HttpRequestException("The page is too long.");
            return (answer.RequestMessage?.RequestUri, page);
        }
        catch (Exception e) when (e is HttpRequestException or OperationCanceledException)
        {
            Log.Info($"CallOnError[{e.Message}]");
            return default;
        }
    }
}
