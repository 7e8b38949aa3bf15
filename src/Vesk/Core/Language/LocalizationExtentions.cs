namespace Vesk;

/// <summary>Picks the user's language from texts that the server and the master tables supply.</summary>
public static class LocalizationExtentions
{
    /// <summary>The text in the user's language; empty if there is none.</summary>
    public static string ToLString(this LanguageStringValue? text) => text?[SystemSetting.SystemLangCode] ?? "";

    /// <summary>Footballers have a Japanese and a Latin name.</summary>
    public static string ToLString(this PlayerNameValue? name) => (SystemSetting.SystemLangCode == LANG_CODE.JA ? name?.JA : name?.EN) ?? "";
}
