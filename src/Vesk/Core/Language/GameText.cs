using Vesk.Town;

namespace Vesk;

/// <summary>
/// The texts on screen, in the language of the game. They are available from the start of the program:
/// <code>Ui.Text(TextStyles.Body, GameText.GetText("Label_Options_Language"))</code>
/// </summary>
public static class GameText
{
    static readonly TextTable table = new("Game");

    /// <summary>Returns an empty text for an empty id. A missing text shows its id and is logged once.</summary>
    public static string GetText(string id) => table.Get(id);

    /// <summary>Returns null if there is no such text, for callers that can't be sure.</summary>
    public static string? TryGetText(string id) => table.Find(id);

    /// <summary>
    /// Fills the placeholders {0}, {1} ... of the text. The result may contain tags, so pass it to
    /// <see cref="LocalizedLabels.SetStringID"/> or to a label that reads tags.
    /// </summary>
    public static string GetText(string id, params ReadOnlySpan<object?> values) => TextTags.Format(GetText(id), values);

    /// <summary>The possible translations of an English text without placeholders into the current language.</summary>
    public static IEnumerable<string> Translate(string english) =>
        table.Rows.Concat(SystemText.Rows).Where(text => text.English == english).Select(text => text.In(Language.LanguageType));
}

/// <summary>The few words that all screens share, such as "Yes" and "No".</summary>
public static class SystemText
{
    static readonly TextTable table = new("System");

    internal static IEnumerable<LocalizeTextParam> Rows => table.Rows;

    /// <inheritdoc cref="GameText.GetText(string)"/>
    public static string GetText(string id) => table.Get(id);

    /// <inheritdoc cref="GameText.TryGetText"/>
    public static string? TryGetText(string id) => table.Find(id);
}

/// <summary>The texts of one category.</summary>
sealed class TextTable(string category)
{
    readonly Lazy<EnumeratableObject<LocalizeTextParam>> table =
        new(() => new(GameData.Installed.Read<LocalizeTextParam[]>("texts/texts.json").Where(row => row.Category == category)));

    public IEnumerable<LocalizeTextParam> Rows => table.Value.ParamList;

    public string? Find(string id) => table.Value.GetParam(id)?.In(Language.LanguageType);

    public string Get(string id)
    {
        if (id.Length == 0) return "";
        if (Find(id) is { } text) return text;
        Log.Missing($"There is no text \"{id}\" ({category}).");
        return id;
    }
}
