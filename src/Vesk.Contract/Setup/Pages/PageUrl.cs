namespace Vesk.Contract;

static class PageUrl
{
    /// <summary>
    /// Appends a page's name to the path of an address. No slash is added; port and query stay, and the port
    /// is always written out.
    /// </summary>
    public static string Append(string? address, string page)
    {
        ArgumentNullException.ThrowIfNull(address);
        var builder = new UriBuilder(address);
        builder.Path += page;
        return builder.ToString();
    }
}
