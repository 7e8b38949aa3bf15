/*
 * Checks the texts in the data files for their languages, tidiness and length. CheckTexts reads a
 * file as raw JSON, collects its texts with TextsIn and compares the languages of each with the
 * list from the calling test. It needs no record for a table, so a new file takes only another
 * InlineData. Profiles are also matched with the people in Tables.
 */
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Vesk.Town.Tests.Data;

public partial class TextTests
{
    /// <summary>
    /// Names after the file are languages required beyond those of the screen texts. The profiles
    /// give none, so more is empty for them.
    /// </summary>
    [Theory]
    [InlineData("master/area.json", "ar"), InlineData("master/country.json", "ar"), InlineData("master/formation.json", "ar")]
    [InlineData("master/item.json", "ar"), InlineData("master/itemCategory.json", "ar"), InlineData("master/shopItem.json", "ar")]
    [InlineData("master/shopItemCategory.json", "ar"), InlineData("master/specialSkillBase.json", "ar"), InlineData("master/userAvatar1Parts.json", "ar")]
    [InlineData("rules/awards.json", "ar"), InlineData("rules/login-bonus.json", "ar"), InlineData("rules/missions.json", "ar")]
    [InlineData("master/league.json", "ar"), InlineData("people/profiles.json")]
    public void Tables_speak_every_language(string file, params string[] more) => CheckTexts(file, [.. ScreenTextTests.Languages, .. more]);

    [Theory]
    [InlineData("master/team.json"), InlineData("master/player.json"), InlineData("master/playerBase.json")]
    public void Names_are_in_two_scripts(string file) => CheckTexts(file, ["en", "ja"]);

    static void CheckTexts(string file, string[] languages)
    {
        // TextsIn walks arrays and objects down to those with an en member and does not look
        // inside these further. Such an object must hold only strings, or its deserialization
        // throws.
        var texts = TextsIn(GameData.Installed.Read<JsonElement>(file)).ToArray();
        // Without this, a file in which no text is found would pass, as there would be nothing to
        // check.
        Assert.NotEmpty(texts);
        // The sorted keys must match exactly, so an extra language fails as well as a missing one.
        Rules.Hold(texts, text => text.GetValueOrDefault("en", "?"),
            ("is in every language", text => text.Keys.Order().SequenceEqual(languages.Order())),
            ("is tidy", text => text.Values.All(words => words.Length > 0 && words == words.Trim() && !Untidy().IsMatch(words))));
    }

    /// <summary>All texts of a table, however deep: objects that have an English entry.</summary>
    static IEnumerable<Dictionary<string, string>> TextsIn(JsonElement json) => json.ValueKind switch
    {
        JsonValueKind.Array => json.EnumerateArray().SelectMany(TextsIn),
        JsonValueKind.Object when json.TryGetProperty("en", out _) => [json.Deserialize<Dictionary<string, string>>()!],
        JsonValueKind.Object => json.EnumerateObject().SelectMany(member => TextsIn(member.Value)),
        _ => [],
    };

    sealed record About(long BaseId, Dictionary<string, string> Profile);

    [Fact]
    public void Every_footballer_has_a_profile()
    {
        var profiles = GameData.Installed.Read<About[]>("people/profiles.json");
        // Both sides are sorted lists, not sets, so a second profile for one person fails as
        // surely as a missing one.
        Assert.Equal(Tables.People.Select(person => person.BaseId).Order(), profiles.Select(about => about.BaseId).Order());
        Rules.Hold(profiles, about => about.BaseId, ("has room", about => about.Profile.Fits(110, 40)));
    }

    /// <summary>
    /// Matches two spaces in a row, braces, angle brackets, a bar, a tab or a line break.
    /// </summary>
    [GeneratedRegex(@"  |[{}<>|\t\n]")]
    private static partial Regex Untidy();
}
