/*
 * Opens the web dialog and the bare web view on a test canvas and checks what they show and how
 * their links behave. Open waits until the waiting sign is gone and gives the page another half
 * second, so the tests look at a settled page. Press turns a word of a paragraph into a screen
 * point and presses there, as a user would.
 */
using Kiln;
using Vesk.Tests.Api;

namespace Vesk.Tests;

public sealed class PageTests : UiTest
{
    const string Links =
        """
        <script>if (1 < 2) document.write("<p>never</p>");</script>
        <p>Who is <b>here</b>? <a href="https://example.org/a?b=1&amp;c=2">Read on</a> or <a href='file:///etc/passwd'>don’t</a>.</p>
        <p><a href="close-webview">Back to the game</a></p>
        """;

    [Fact]
    public void The_terms_of_the_server_are_shown_under_their_own_heading()
    {
        using var server = new GameServer();
        var page = Open(server.Host.Address + "/web/api/Terms/Use?lang=DE");
        Assert.Equal("Nutzungsbedingungen", page.Frame.Title.Text);
        Assert.Contains(Scenes.All<Label>(), label => label.ShownText.StartsWith("Spiel fair.", StringComparison.Ordinal));
        Save("TermsPage");
    }

    [Theory]
    [InlineData("http://127.0.0.1:1/web/DE/Help")]
    [InlineData("file:///etc/passwd")]
    [InlineData("")]
    public void What_cannot_be_reached_leaves_a_blank_page(string url)
    {
        var page = Open(url);
        Assert.True(page.View.BlankPage.Active);
        Assert.Empty(Errors);
        Save("BlankPage");
    }

    [Fact]
    public void Links_open_the_browser_for_whole_addresses_only_and_close_the_page_once()
    {
        var (opened, closed) = (new List<string>(), 0);
        // Opened addresses are read from the log: a word with "://" in it counts as one, so a link
        // that is refused must not log its address either.
        Log.Written += line => opened.AddRange(line.Text.Split(' ').Where(word => word.Contains("://")));
        var page = Open("", () => closed++);
        page.View.BlankPage.ActiveSelf = false;
        page.View.Show(Links);
        Step(2);
        Press("Who is", "Who");
        Press("Who is", "Read on");
        Press("Who is", "don’t");
        Assert.Equal(["https://example.org/a?b=1&c=2"], opened);
        Assert.Equal(0, closed);

        // The link closes the page and Close is then called again; the count must still be 1.
        Press("Back", "game");
        Step();
        page.Close();
        StepSeconds(0.5);
        Assert.Equal((1, false), (closed, page.IsAlive()));
    }

    [Fact]
    public void A_later_page_takes_the_place_of_the_first()
    {
        var view = WebView.Build().On(Canvas.Actor);
        view.Show("<p>First</p>");
        view.Show("<p>Second</p>");
        Step(2);
        // Single fails if the first paragraph is still there beside the second.
        Assert.Equal("Second", Scenes.All<Label>().Single(label => label.Text.Length > 0).ShownText);
    }

    CommonWebViewDialog Open(string url, Action? onClose = null)
    {
        var page = CommonWebViewDialog.Open(Canvas, url, "", onClose);
        StepUntil(() => !page.View.Waiting.ActiveSelf);
        StepSeconds(0.5);
        return page;
    }

    /// <summary>Presses a word in the paragraph that begins like this.</summary>
    void Press(string paragraph, string word)
    {
        var label = Scenes.All<Label>().Single(label => label.ShownText.StartsWith(paragraph, StringComparison.Ordinal));
        // Finds the letter that starts where the word does: "Read on" begins at index 13 of "Who
        // is here? Read on".
        var letter = label.Letters.First(letter => letter.Start == label.ShownText.IndexOf(word, StringComparison.Ordinal));
        Finger.Press(label.Rect.ToScreen(letter.Place.Center));
        Finger.Release();
    }
}
