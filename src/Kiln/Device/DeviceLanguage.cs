using System.Globalization;

namespace Kiln;

public static class DeviceLanguage
{
    /// <summary>What the user's system speaks, such as "pt-BR" or "zh-Hant-TW"; "en" if it doesn't say.</summary>
    public static string Tag => CultureInfo.CurrentUICulture.Name is { Length: > 0 } name ? name : "en";
}
