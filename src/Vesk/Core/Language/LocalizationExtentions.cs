namespace Vesk;

/// <summary>Picks the user's language from texts that the server and the master tables supply.</summary>
public static class LocalizationExtentions
{
    /// <summary>The text in the user's language; empty if there is none.</summary>
    public static string ToLString(this LanguageStringValue? text) => SystemSetting.SystemLangCode switch
    {
        LANG_CODE.JA => text?.JA,
        LANG_CODE.DE => text?.DE,
        LANG_CODE.ES => text?.ES,
        LANG_CODE.FR => text?.FR,
        LANG_CODE.IT => text?.IT,
        LANG_CODE.PT_BR => text?.PT_BR,
        LANG_CODE.ZH_TW => text?.ZH_TW,
        LANG_CODE.AR => text?.AR,
        _ => text?.EN
    } ?? "";

    /// <summary>Footballers have a Japanese and a Latin name.</summary>
    public static string ToLString(this PlayerNameValue? name) => (SystemSetting.SystemLangCode == LANG_CODE.JA ? name?.JA : name?.EN) ?? "";
}
