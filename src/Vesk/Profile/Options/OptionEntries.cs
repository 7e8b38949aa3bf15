/*
 * Builds the card of rows that lead to dialogs, scenes and web pages, and keeps hold of each row
 * so that OptionController can give it an action. The rows do nothing by themselves until then.
 */
namespace Vesk.Profile;

/// <summary>What the options lead to.</summary>
sealed class OptionEntries : Component
{
    public required OptionRow Language { get; init; }
    public required OptionRow MuteList { get; init; }
    public required OptionRow CheckSNS { get; init; }
    public required OptionRow Help { get; init; }
    public required OptionRow Rules { get; init; }
    public required OptionRow Credit { get; init; }
    public required OptionRow License { get; init; }

    public static OptionEntries Build()
    {
        var (language, muted, account) = (Row(Icons.Globe, "Language"), Row(Icons.Mute, "Muted"), Row(Icons.Bond, "LinkedAccount"));
        var (help, rules, credits, licences) = (Row(Icons.Help, "Help"), Row(Icons.Page, "Rules"), Row(Icons.People, "Credits"), Row(Icons.Scales, "Licences"));
        return Ui.Options(language, muted, account, help, rules, credits, licences).Add(new OptionEntries
        {
            Language = language,
            MuteList = muted,
            CheckSNS = account,
            Help = help,
            Rules = rules,
            Credit = credits,
            License = licences
        });
    }

    /// <summary>
    /// The name is completed by OptionScene.Text, so "Help" looks up "Label_Options_Help".
    /// OptionController uses the Button of these rows, whereas OptionSwitches passes an extra false
    /// and uses the Toggle.
    /// </summary>
    static OptionRow Row(string icon, string text) => Ui.Option(icon, OptionScene.Text(text));
}
