/*
 * Fetches every page address collected from the options, the news and the invitation, and checks
 * that each page is German and complete. A second test needs no server and compares one Markdown
 * text with its HTML.
 */
namespace Vesk.Server.Tests.Pages;

public class PageTests
{
    [Fact]
    public async Task Every_address_that_the_client_gets_leads_to_a_page_in_its_language()
    {
        await using var server = await TestServer.Start();
        var player = server.NewPlayer();
        await player.Start();
        // Set before any address is asked for, as the server's addresses must lead to German
        // pages. The two Terms addresses, put together here, name the language themselves.
        await player.Rest.Terminal.SetClientLang(LANG_CODE.DE, player.Terminal);
        await player.Connect();
        var options = (await player.Rest.Connection.GetOptionsUrl(player.Terminal))!;
        var news = (await player.Hub.GetInformationUrl())!;
        string[] addresses =
        [
            options.GetStaffRollUrl(), options.GetLicenceUrl(), options.GetFundsUrl(), options.GetCommercialTransactionsUrl(), options.GetHelpUrl()!,
            news.GetEventListUrl(), news.GetUpdateListUrl(),
            (await player.Hub.GetSnsInvitationUrl())!.GetUrl()!,
            server.Address + "/web/api/Terms/Use?lang=DE", server.Address + "/web/api/Terms/Privacy?lang=DE&timestamp=5",
        ];

        using var http = new HttpClient();
        foreach (var address in addresses)
        {
            var page = await http.GetStringAsync(address);
            Assert.Contains("<html lang=\"de\">", page);
            Assert.Contains("<h1>", page);
            // Double braces in a finished page would be a placeholder that nothing has filled.
            Assert.DoesNotContain("{{", page, StringComparison.Ordinal);
        }
    }

    /// <summary>
    /// Two spaces before a line break give a br, a bare line break only a space, and typed tags are
    /// encoded. The empty last line stands for the line break at the end.
    /// </summary>
    [Fact]
    public void Markdown_becomes_plain_elements() => Assert.Equal(
        """
        <h1>Hearts &amp; bonds</h1>
        <p>One <strong>heart</strong><br>and <a href="https://example.org/a">another</a> &lt;b&gt;</p>
        <ol><li>first</li><li>second</li></ol>

        """,
        Markdown.ToHtml("# Hearts & bonds\n\nOne **heart**  \nand [another](https://example.org/a)\n<b>\n\n1. first\n2. second\n"));
}
