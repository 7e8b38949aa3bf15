/*
 * Checks the screen texts and the tutorial script in all languages, and the longer pages. Both
 * JSON files are read once into static fields as rows that share the base Line, so the typographic
 * rules in wellSet run over both. The set of languages comes from the keys of the texts
 * themselves. Other tests compare the ids with what the client and the sources ask for, the latter
 * through NamedTexts. The generated patterns at the end define what counts as a token, a
 * placeholder or a wide character.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.RegularExpressions;

namespace Vesk.Town.Tests.Data;

/// <summary>The texts of the screens and the guide's script.</summary>
public partial class ScreenTextTests
{
    /// <summary>Once a single text is in a new language, all others must be, too.</summary>
    public static string[] Languages { get; } = [.. GameData.Installed.Read<Dictionary<string, JsonElement>[]>("texts/texts.json")
        .SelectMany(row => row.Keys).Distinct().Except(["id", "category", "args", "where"])];

    sealed record Row(string Id, string Category, Dictionary<string, string> Args, string Where) : Line(Id);

    sealed record Bubble(string Id, string Hook, string Pose, bool Save) : Line(Id);

    /// <summary>A language that is left out counts as empty, so that the text is named.</summary>
    abstract record Line(string Id)
    {
        /// <summary>
        /// Takes the JSON properties that no member claims, which is how the language keys get here
        /// without being declared.
        /// </summary>
        [JsonExtensionData]
        public Dictionary<string, JsonElement> Texts { get; init; } = [];

        /// <summary>
        /// The empty string makes a missing language fail the first rule of wellSet instead of
        /// throwing.
        /// </summary>
        public string this[string language] => Texts.TryGetValue(language, out var text) ? text.GetString()! : "";

        public IEnumerable<string> All => Languages.Select(language => this[language]);
    }

    /// <summary>
    /// With these options a missing constructor value or an unexpected null throws while reading.
    /// Static initialisers run from top to bottom, so this field has to stay above the two that
    /// call Read.
    /// </summary>
    static readonly JsonSerializerOptions strict = new(GameData.Json) { RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true };
    static readonly Row[] texts = Read<Row>("texts/texts.json");
    static readonly Bubble[] tutorial = Read<Bubble>("texts/tutorial.json");

    [Fact]
    public void Every_text_is_well_set() => Rules.Hold([.. texts, .. tutorial], line => line.Id, wellSet);

    /// <summary>
    /// Tokens are compared sorted, so a translation may swap {0} and {1} but not drop or repeat
    /// one. Trim names its three characters, so a no-break space at an edge isn't reported. A text
    /// of width 10 in English may be up to 10 * 1.5 + 9 = 24 wide in another language; the 9 gives
    /// short words room.
    /// </summary>
    static readonly (string, Func<Line, bool>)[] wellSet =
    [
        ("is in every language", line => line.All.All(text => text.Length > 0)),
        ("has the same placeholders and tags everywhere", line => line.All.All(text => Tokens(text).SequenceEqual(Tokens(line["en"])))),
        ("doesn't shout", line => !line.All.Any(text => text.IndexOfAny(['!', '！', '¡']) >= 0)),
        ("has no stray spaces, typewriter quotes or dots", line => !line.All.Any(text => text != text.Trim(' ', '\n', '\t') || Typewriter().IsMatch(text))),
        ("has no-break spaces before French punctuation", line => !FrenchWithoutNoBreak().IsMatch(line["fr"])),
        ("opens Spanish questions", line => line["es"].Count(sign => sign == '?') == line["es"].Count(sign => sign == '¿')),
        ("has wide punctuation in Chinese and Japanese", line => !NarrowPunctuation().IsMatch(line["zhHant"] + "\n" + line["ja"])),
        ("is hardly longer than in English", line => line.All.All(text => Width(text) <= Width(line["en"]) * 1.5 + 9)),
    ];

    [Fact]
    public void Every_text_is_explained()
    {
        // An id may occur again in another category.
        Rules.Unique(texts.Select(row => (row.Category, row.Id)));
        // The keys of Args include the braces, as in "{0}". Sets are compared, so a placeholder
        // used twice is explained once, and an explanation without a placeholder fails too.
        Rules.Hold(texts, row => row.Id,
            ("has a known category", row => row.Category is "Game" or "System" or "Server"),
            ("names its screen", row => row.Where.Length > 0),
            ("explains its placeholders", row => Placeholder().Matches(row["en"]).Select(match => match.Value).ToHashSet().SetEquals(row.Args.Keys)));
    }

    [Theory]
    [InlineData("System", "Yes No Close")]
    [InlineData("Game", AskedTexts.Ids)]
    public void Texts_that_the_game_names(string category, string ids) =>
        Assert.Empty(ids.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Except(texts.Where(row => row.Category == category).Select(row => row.Id)));

    [Fact]
    public void Every_text_that_the_sources_name_exists()
    {
        var named = new NamedTexts();
        named.Read(NamedTexts.SourcesOf("Vesk", "Vesk.Server", "Vesk.Content"));
        // The category doesn't matter here, since the sources name only the id. Distinct removes
        // an id that was found twice at one place.
        Assert.Empty(named.Found.Where(text => !texts.Any(row => row.Id == text.Id)).Select(text => $"{text.Place} {text.Id}").Distinct());
    }

    [Fact]
    public void Names_of_texts_are_found_where_they_are_put_together()
    {
        var named = new NamedTexts();
        // The sample covers the forms that NamedTexts knows: direct calls, a prefix with a
        // parameter, a local function, a call from another class and a literal inside a
        // conditional. "Key", "Text_Win" and the bare "Label_A_" must not turn up.
        named.Read([("A", """
            class A
            {
                string One = GameText.GetText("60"), Other = Preferences.GetText("Key"), Picture = "Text_Win";
                static string Text(string name) => GameText.GetText("Label_A_" + name);
                void Go() { Tile(1, "Word_Item"); label.SetStringID("Percent", 5); Text("Title"); void Tile(int x, string id) => GameText.GetText(id); }
            }
            """), ("B", """class B { string Hint = A.Text("Hint"), Late = isLate ? "Word_Late" : ""; }""")]);
        // Word_Item is found twice, as a literal and as an argument of Tile, hence Distinct.
        // Ordinal order puts digits before letters.
        Assert.Equal("60 Label_A_Hint Label_A_Title Percent Word_Item Word_Late", string.Join(' ', named.Found.Select(text => text.Id).Distinct().Order(StringComparer.Ordinal)));
    }

    [Fact]
    public void The_tutorial_keeps_its_numbers()
    {
        // The ids have to be "1", "2", "3" and so on in the order of the file; Every_bubble relies
        // on them being numbers.
        Assert.Equal(Enumerable.Range(1, tutorial.Length).Select(number => $"{number}"), tutorial.Select(bubble => bubble.Id));
        Assert.True(tutorial.Length >= 101);
        Assert.Equal("1 3 4 5 6 23 28 31 35", string.Join(' ', tutorial.Where(bubble => bubble.Save).Select(bubble => bubble.Id)));
        // Only bubbles with a hook are listed, so 3 is absent. The line ends of the literal become
        // spaces, which together with the commas before them match the separator of the join.
        Assert.Equal(
            """
            1 Start, 2 CreateName, 4 CreateAvatar, 5 CreatePosition, 6 CreateSupporterTeam, 7 Stadium, 9 StadiumMenu, 10 EnergyBall,
            11 CPExplanation, 16 InGameStart, 17 Example, 18 Example, 19 Example, 20 Example, 24 StadiumMenu, 25 InGameStart, 26 Example,
            27 Example, 29 StadiumMenu, 30 InGameStart, 32 HomeStadium, 33 SearchStadium, 34 NotStadium, 35 NotStadium, 36 Finish, 38 Title
            """.ReplaceLineEndings(" "),
            string.Join(", ", tutorial.Where(bubble => bubble.Hook != "").Select(bubble => $"{bubble.Id} {bubble.Hook}")));
    }

    /// <summary>
    /// Poses 3 to 7 are allowed only up to bubble 7 and from bubble 32 on. Bubble 3 alone has a
    /// placeholder, exactly one {0}. The width of 130 applies to the longest line, not to the whole
    /// text.
    /// </summary>
    [Fact]
    public void Every_bubble() => Rules.Hold(tutorial, bubble => bubble.Id,
        ("has a drawing of the guide, from the side where it fades", bubble => bubble.Pose is "" or "0" or "1" or "2"
            || bubble.Pose is "3" or "4" or "5" or "6" or "7" && int.Parse(bubble.Id) is < 8 or > 31),
        ("takes what the user chose", bubble => Tokens(bubble["en"]).SequenceEqual(bubble.Id is "3" ? ["{0}"] : [])),
        ("fits the bubble", bubble => bubble.All.All(text => Width(text) <= 130)));

    [Theory]
    [InlineData("terms-of-use"), InlineData("privacy-policy"), InlineData("help"), InlineData("credits"), InlineData("licences")]
    [InlineData("notice-trade"), InlineData("notice-funds"), InlineData("news-kick-off"), InlineData("news-better-throws"), InlineData("news-home-stadium")]
    public void Pages_have_the_same_shape_in_every_language(string page)
    {
        var texts = Languages.Select(language => GameData.Installed.Text($"pages/{page}.{language}.md")).ToArray();
        // A page starts with a top heading, ends with a line break and has no exclamation mark of
        // any kind in between.
        Assert.All(texts, text => Assert.Matches(@"\A# [^!！¡]+\n\z", text));
        // The shape is the number of lines, the number of pieces between ** marks and the slots in
        // their order. Two bold phrases give five pieces. One differing language makes a second
        // distinct shape and fails.
        Assert.Single(texts.Select(text => (text.Count(sign => sign == '\n'), text.Split("**").Length, string.Join(' ', Slot().Matches(text)))).Distinct());
    }

    static T[] Read<T>(string name) => JsonSerializer.Deserialize<T[]>(GameData.Installed.Text(name), strict)!;

    /// <summary>
    /// Sorted but with repetitions, so that word order is free while the number of uses is not.
    /// </summary>
    static IEnumerable<string> Tokens(string text) => Token().Matches(text).Select(match => match.Value).Order(StringComparer.Ordinal);

    /// <summary>Rough width of the longest line: a wide character counts as two letters, a placeholder as six.</summary>
    static int Width(string text) =>
        Placeholder().Replace(Tag().Replace(text, ""), "xxxxxx").Split('\n').Max(line => line.Sum(sign => Wide().IsMatch([sign]) ? 2 : 1));

    [GeneratedRegex(@"\{[^}]*\}|##\w+##|</?\w[^>]*>")]
    private static partial Regex Token();

    [GeneratedRegex(@"</?\w[^>]*>")]
    private static partial Regex Tag();

    /// <summary>
    /// Only a single digit counts, whereas Token takes anything in braces. Width replaces these by
    /// six letters.
    /// </summary>
    [GeneratedRegex(@"\{\d\}|##LIMIT##")]
    private static partial Regex Placeholder();

    [GeneratedRegex(@"\{\{\w+\}\}")]
    private static partial Regex Slot();

    /// <summary>
    /// Finds straight quotes, three single dots and double spaces.
    /// </summary>
    [GeneratedRegex(@"['""]|\.\.\.|  ")]
    private static partial Regex Typewriter();

    /// <summary>
    /// A colon counts only before white space or the end and not after a digit, so 12:30 passes.
    /// The other marks are reported after anything but a no-break space.
    /// </summary>
    [GeneratedRegex("[^\u00A0][?;»]|[^\u00A0\\d]:(?=\\s|$)")]
    private static partial Regex FrenchWithoutNoBreak();

    /// <summary>
    /// Looks only behind kana and Chinese characters, so the dot in 3.5 is allowed.
    /// </summary>
    [GeneratedRegex(@"(?<=[\u3040-\u9FFF])[,.?:;]")]
    private static partial Regex NarrowPunctuation();

    /// <summary>
    /// Applied to one character at a time by Width: four Chinese characters measure 8.
    /// </summary>
    [GeneratedRegex(@"[\u1100-\u115F\u2E80-\u303E\u3041-\uA4CF\uAC00-\uD7A3\uF900-\uFAFF\uFE30-\uFE6F\uFF00-\uFF60\uFFE0-\uFFE6]")]
    private static partial Regex Wide();
}
