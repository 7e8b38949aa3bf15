using Vesk.Town;

namespace Vesk;

/// <summary>
/// The texts on screen, in the language of the game. They are there from the start of the program:
/// <code>Ui.Text(TextStyles.Body, GameText.GetText("Label_Options_Language"))</code>
/// </summary>
public static class GameText
{
    static readonly Lazy<EnumeratableObject<LocalizeTextParam>> table = new(() => TextFile.Read("Game"));

    /// <summary>Empty if there is no such text.</summary>
    public static string GetText(string id) => table.Value.GetParam(id)?.In(Language.LanguageType) ?? "";

    /// <summary>
    /// Fills the places {0}, {1} ... of the text. It may contain marks, so give it to <see cref="LocalizedLabels.SetStringID"/>
    /// or to a label that reads tags.
    /// </summary>
    public static string GetText(string id, params ReadOnlySpan<object?> values) => TextTags.Format(GetText(id), values);

    /// <summary>What an English text, without places to fill, may be called in the present language.</summary>
    public static IEnumerable<string> Translate(string english) =>
        table.Value.ParamList.Where(text => text.English == english).Select(text => text.In(Language.LanguageType));
}

/// <summary>The few words that all screens share, such as "Yes" and "No".</summary>
public static class SystemText
{
    static readonly Lazy<EnumeratableObject<LocalizeTextParam>> table = new(() => TextFile.Read("System"));

    /// <inheritdoc cref="GameText.GetText(string)"/>
    public static string GetText(string id) => table.Value.GetParam(id)?.In(Language.LanguageType) ?? "";
}

static class TextFile
{
    public static EnumeratableObject<LocalizeTextParam> Read(string category) =>
        new(GameData.Installed.Read<LocalizeTextParam[]>("texts/texts.json").Where(row => row.Category == category));
}
