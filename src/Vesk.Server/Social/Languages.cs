using System.Globalization;

namespace Vesk.Server;

static class Languages
{
    /// <summary>Words that none of our other languages has.</summary>
    static readonly HashSet<string> englishWords =
        ["the", "you", "is", "what", "where", "who", "how", "why", "this", "that", "anyone", "anybody", "everyone", "have", "with", "my", "please", "thanks", "does", "know"];

    /// <summary>What the game data call each language, in the order in which texts are stored.</summary>
    public static OrderedDictionary<LANG_CODE, string> Names { get; } = new()
    {
        [LANG_CODE.JA] = "ja",
        [LANG_CODE.EN] = "en",
        [LANG_CODE.DE] = "de",
        [LANG_CODE.ES] = "es",
        [LANG_CODE.FR] = "fr",
        [LANG_CODE.IT] = "it",
        [LANG_CODE.PT_BR] = "pt",
        [LANG_CODE.ZH_TW] = "zhHant",
        [LANG_CODE.AR] = "ar",
    };

    public static bool IsEnglish(string text) => text.Split([' ', ',', '.', '?', '!']).Any(word => englishWords.Contains(word.ToLowerInvariant()));

    /// <summary>The language's name in the game data.</summary>
    public static string Name(this LANG_CODE language) => Names.GetValueOrDefault(language, "en");

    /// <summary>The culture for writing dates. English dates put the day first, as everywhere in the game.</summary>
    /// <param name="name">Its name in the game data.</param>
    public static CultureInfo Culture(string name) => CultureInfo.GetCultureInfo(name switch
    {
        "en" => "en-GB",
        "zhHant" => "zh-TW",
        _ => name,
    });

    /// <summary>The text in a language, or else in English.</summary>
    public static string In(this LanguageStringValue text, LANG_CODE language) => text[language] ?? text.EN ?? "";
}
