using System.Globalization;

namespace Vesk.Server;

static class Languages
{
    /// <summary>Words that none of our other languages has.</summary>
    static readonly HashSet<string> englishWords =
        ["the", "you", "is", "what", "where", "who", "how", "why", "this", "that", "anyone", "anybody", "everyone", "have", "with", "my", "please", "thanks", "does", "know"];

    public static bool IsEnglish(string text) => text.Split([' ', ',', '.', '?', '!']).Any(word => englishWords.Contains(word.ToLowerInvariant()));

    /// <summary>The language's name in the game data.</summary>
    public static string Name(this LANG_CODE language) => language switch
    {
        LANG_CODE.JA => "ja",
        LANG_CODE.DE => "de",
        LANG_CODE.ES => "es",
        LANG_CODE.FR => "fr",
        LANG_CODE.IT => "it",
        LANG_CODE.PT_BR => "pt",
        LANG_CODE.ZH_TW => "zhHant",
        LANG_CODE.AR => "ar",
        _ => "en",
    };

    /// <summary>The culture for writing dates. English dates put the day first, as everywhere in the game.</summary>
    /// <param name="name">Its name in the game data.</param>
    public static CultureInfo Culture(string name) => CultureInfo.GetCultureInfo(name switch
    {
        "en" => "en-GB",
        "zhHant" => "zh-TW",
        _ => name,
    });

    /// <summary>The text in a language, or else in English.</summary>
    public static string In(this LanguageStringValue text, LANG_CODE language) => language switch
    {
        LANG_CODE.JA => text.JA,
        LANG_CODE.DE => text.DE,
        LANG_CODE.ES => text.ES,
        LANG_CODE.FR => text.FR,
        LANG_CODE.IT => text.IT,
        LANG_CODE.PT_BR => text.PT_BR,
        LANG_CODE.ZH_TW => text.ZH_TW,
        LANG_CODE.AR => text.AR,
        _ => null,
    } ?? text.EN ?? "";
}
