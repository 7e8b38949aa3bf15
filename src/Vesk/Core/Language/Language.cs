using System.Globalization;

namespace Vesk;

/// <summary>
/// The language of the game. It stays the same for a whole run: changing it stores the new one and restarts the game, so texts may be
/// read once, when a screen is built.
/// </summary>
public static class Language
{
    public enum Type
    {
        English = 0,
        French = 1,
        German = 2,
        Italian = 3,
        Spanish = 4,
        Portuguese = 5,
        ChineseTraditional = 6,
        Japanese = 7
    }

    /// <param name="Tag">As fonts and cultures know it.</param>
    /// <param name="Prefix">The name of its picture folder.</param>
    sealed record Names(Type Type, LANG_CODE Code, string Tag, string Prefix);

    static readonly Names[] languages =
    [
        new(Type.English, LANG_CODE.EN, "en", "English"),
        new(Type.French, LANG_CODE.FR, "fr", "French"),
        new(Type.German, LANG_CODE.DE, "de", "German"),
        new(Type.Italian, LANG_CODE.IT, "it", "Italian"),
        new(Type.Spanish, LANG_CODE.ES, "es", "Spanish"),
        new(Type.Portuguese, LANG_CODE.PT_BR, "pt", "Portuguese"),
        new(Type.ChineseTraditional, LANG_CODE.ZH_TW, "zh-TW", "Chinese"),
        new(Type.Japanese, LANG_CODE.JA, "ja", "JP")
    ];

    static Names current = languages[0];

    public static Type LanguageType => current.Type;

    /// <summary>Arabic exists only in texts from the server; the game itself is then in English.</summary>
    public static void SetGameLanguage(LANG_CODE code)
    {
        current = Array.Find(languages, language => language.Code == code) ?? languages[0];
        Fonts.Language = current.Tag;
        // Numbers and dates are written as in the texts around them.
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.GetCultureInfo(current.Tag);
    }

    public static LANG_CODE ConvertLangCode(Type type) => languages[(int)type].Code;

    public static string GetLanguagePrefix() => current.Prefix;

    /// <summary>Positions are written in Latin letters in every language.</summary>
    public static string GetPositionIconLanguagePrefix() =>
        LanguageType is Type.Japanese or Type.ChineseTraditional ? languages[0].Prefix : current.Prefix;
}
