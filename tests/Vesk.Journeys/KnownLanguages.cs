/*
 * Runs one theory case per language over a table of places where a language has to be entered,
 * from string tables and cultures to pictures, people and page files. Each case switches the game
 * to its language, works out a true or false for each place, and fails once with the names of
 * those that are false. The language and the device's position are static and outlive a case, so
 * Dispose sets the language back to English before the host goes.
 */
using System.Text.Json;
using Kiln;
using Vesk.Content;
using Vesk.Contract;
using Vesk.Server;
using Vesk.Tests;
using Vesk.Town;

namespace Vesk.Journeys;

/// <summary>Where a language has been forgotten, the game falls back to English without a word. These tests name the places.</summary>
public sealed class KnownLanguages : IDisposable
{
    readonly KilnHost host = new();

    /// <summary>All but Arabic, which exists only in texts from the server.</summary>
    public static TheoryData<LANG_CODE> Offered => [.. Enum.GetValues<LANG_CODE>().Distinct().Where(language => language != LANG_CODE.AR)];

    [Theory]
    [MemberData(nameof(Offered))]
    public void A_language_is_known_everywhere(LANG_CODE language)
    {
        GameContent.Open(SharedMade.Folder);
        // English comes first, so that the position read next is the English town. For another
        // language the "FirstTown" place holds only if the second Choose has moved the walker.
        FirstTown.Choose(LANG_CODE.EN);
        var london = Device;
        FirstTown.Choose(language);
        Language.SetGameLanguage(language);
        // A language without a name gets "?", so the table can still be built and the lookups by
        // name come out false instead of throwing.
        var (type, name) = (Language.LanguageType, Languages.Names.GetValueOrDefault(language, "?"));
        // When the type converts back to another code, the && below skips looking up the picture
        // and the text, and both are listed as missing too.
        var isOffered = Language.ConvertLangCode(type) == language;
        var yes = GameData.Installed.Read<JsonElement[]>("texts/texts.json").First(row => row.GetProperty("id").ValueEquals("Yes"));

        (string Place, bool IsKnown)[] places =
        [
            ("LanguageStringValue", new LanguageStringValue { [language] = "Yes" } != new LanguageStringValue()),
            ("Languages.Names", name != "?"),
            ("Languages.Culture", Languages.Culture(language.Name()).TwoLetterISOLanguageName == language.ToString()[..2].ToLowerInvariant()),
            ("Language", isOffered),
            ("LocalizeTextParam", yes.TryGetProperty(name, out var text) && text.ValueEquals(SystemText.GetText("Yes"))),
            ("SystemSetting.SystemLanguageToLangCode", SystemSetting.SystemLanguageToLangCode(Fonts.Language) == language),
            ("FirstTown", language == LANG_CODE.EN || Device != london),
            ("Words", isOffered && Assets.Load<Picture>($"TextImage/{Language.GetLanguagePrefix()}/Text_Win") != null),
            ("data/texts/texts.json, its own name", isOffered && GameText.TryGetText($"{type}") is { Length: > 0 }),
            ("data/people/people.json", GameData.Installed.ReadRows<Bot[]>("people/people.json").Any(bot => bot.Speaks == language)),
            ("data/pages", Directory.GetFiles(Path.Combine(GameData.Installed.Folder, "pages"), "*.en.md")
                .All(page => File.Exists(page.Replace(".en.md", $".{name}.md", StringComparison.Ordinal)))),
        ];

        var missing = places.Where(place => !place.IsKnown).Select(place => place.Place).ToArray();
        Assert.True(missing.Length == 0, $"{language} is missing in:\n{string.Join('\n', missing)}");
    }

    /// <summary>
    /// Tuples compare by value, so a difference in either coordinate counts as another town.
    /// </summary>
    static (double, double) Device => (DeviceLocation.Walker.Latitude, DeviceLocation.Walker.Longitude);

    public void Dispose()
    {
        Language.SetGameLanguage(LANG_CODE.EN);
        host.Dispose();
    }
}
