using System.Globalization;

namespace Kiln;

public static class DeviceLanguage
{
    /// <summary>The system's language, such as "pt-BR" or "zh-Hant-TW"; "en" if unknown.</summary>
    public static string Tag => CultureInfo.CurrentUICulture.Name is { Length: > 0 } name ? name : "en";
}
