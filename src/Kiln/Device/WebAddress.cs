using System.Diagnostics.CodeAnalysis;

namespace Kiln;

/// <summary>Addresses that may be opened in the user's browser: absolute http and https ones, and nothing else.</summary>
public static class WebAddress
{
    /// <summary>Set by the window: opens the browser without going through a shell.</summary>
    internal static Func<string, bool>? Opener { get; set; }

    public static bool TryParse(string? text, [NotNullWhen(true)] out Uri? address)
    {
        address = null;
        if (text == null || text.Any(static c => char.IsControl(c) || char.IsWhiteSpace(c) || c == '\\')) return false;
        if (!Uri.TryCreate(text, UriKind.Absolute, out var parsed)) return false;
        if (parsed.Scheme != Uri.UriSchemeHttp && parsed.Scheme != Uri.UriSchemeHttps) return false;
        if (parsed.Host.Length == 0 || parsed.UserInfo.Length > 0) return false;
        address = parsed;
        return true;
    }

    /// <summary>Opens a page in the browser. False if the address isn't valid or there is no browser.</summary>
    public static bool Open(string? text)
    {
        if (!TryParse(text, out var address))
        {
            Log.Warn("Refused to open something that is no web address.");
            return false;
        }
        if (Opener?.Invoke(address.AbsoluteUri) == true) return true;
        Log.Info($"No browser could be opened. The address is {address.AbsoluteUri}");
        return false;
    }
}
