/*
 * Checks how page addresses are built: the page name goes straight after the path with no slash
 * added, before query and fragment. The port is always written out, and an address without a
 * scheme becomes http.
 */
namespace Vesk.Contract.Tests.Setup;

public class PageAddressTests
{
    [Theory]
    [InlineData("https://game.test/web/options/", "https://game.test:443/web/options/Staffroll")]
    [InlineData("https://game.test/web/options", "https://game.test:443/web/optionsStaffroll")]
    [InlineData("http://game.test", "http://game.test:80/Staffroll")]
    [InlineData("https://game.test:8443/info/?lang=1#top", "https://game.test:8443/info/Staffroll?lang=1#top")]
    [InlineData("game.test/web/", "http://game.test:80/web/Staffroll")]
    [InlineData("https://game.test/a%20b/", "https://game.test:443/a%20b/Staffroll")]
    public void Appends_the_page_to_the_path(string address, string expected) =>
        Assert.Equal(expected, new OptionsUrlValue { WebPageUrl = address }.GetStaffRollUrl());

    [Fact]
    public void An_address_that_never_came_is_an_error_for_built_pages_only()
    {
        var pages = new OptionsUrlValue();

        // The licence page is built from the address and can't do without it, while the help
        // address may be null.
        Assert.Throws<ArgumentNullException>(pages.GetLicenceUrl);
        Assert.Null(pages.GetHelpUrl());
    }
}
