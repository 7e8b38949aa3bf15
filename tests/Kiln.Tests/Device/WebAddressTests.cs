/*
 * Checks which texts WebAddress.Open passes on: whole http and https addresses in any case of
 * letters, and nothing with other schemes, spaces, line breaks, user parts or missing hosts.
 * Opener is a static hook that stands in for the browser, so each test sets it and puts it back to
 * null.
 */
namespace Kiln.Tests;

public class WebAddressTests
{
    [Theory]
    [InlineData("https://example.org/a?b=c#d")]
    [InlineData("http://127.0.0.1:8080/pages/help")]
    [InlineData("HTTPS://EXAMPLE.ORG")]
    public void Web_addresses_go_to_the_browser(string text)
    {
        var opened = new List<string>();
        WebAddress.Opener = address =>
        {
            opened.Add(address);
            return true;
        };
        Assert.True(WebAddress.Open(text));
        WebAddress.Opener = null;
        // The comparison minds upper and lower case, so HTTPS must have been passed on as https;
        // Single shows that it was opened once.
        Assert.StartsWith("http", opened.Single());
    }

    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("example.org")]
    [InlineData("//example.org")]
    [InlineData("file:///etc/passwd")]
    [InlineData("javascript:location='http://example.org'")]
    [InlineData("app://close?next=http://example.org")]
    [InlineData("see http://example.org")]
    [InlineData("http://example.org --new-window")]
    [InlineData("http://example.org\n/")]
    [InlineData("http:\\\\example.org")]
    [InlineData("http://example.org@other.example")]
    [InlineData("http://")]
    [InlineData("-http://example.org")]
    [InlineData("mailto:a@example.org")]
    public void Anything_else_is_refused(string? text)
    {
        // Open has to answer false without ever calling this.
        WebAddress.Opener = _ => throw new InvalidOperationException("It was opened.");
        Assert.False(WebAddress.Open(text));
        WebAddress.Opener = null;
    }
}
