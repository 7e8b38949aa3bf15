/*
 * Offers a button for each language and restarts the game in the chosen one. Build makes two
 * dialogs and wires them: a language button notes the choice and opens the confirmation over the
 * selection. No leads back to the selection, while a press on either background closes both. Yes
 * closes both as well, stores the language and reboots.
 */
namespace Vesk.Profile;

/// <summary>
/// Lets the user choose the game's language, and asks for confirmation, because the game restarts in it. Put it in front of a
/// screen: <code>var languages = LanguageDialogs.Build().On(canvas);</code>
/// </summary>
public sealed class LanguageDialogs : Component
{
    /// <summary>
    /// Set by OpenConfirmLanguageDialog before the confirmation opens, and read by SetLanguage only
    /// after that.
    /// </summary>
    Language.Type chosen;

    public required Dialog SelectLanguageDialog { get; init; }
    public required Dialog ConfirmLanguageDialog { get; init; }

    public static LanguageDialogs Build()
    {
        var names = Enum.GetValues<Language.Type>();
        // The button of the language in use carries a check mark. Buttons keep the order of the
        // names, so one index serves both in the loop below.
        var buttons = Array.ConvertAll(names, language =>
            Ui.Button(ButtonKind.Secondary, ButtonSize.Medium, NameOf(language), Language.ConvertLangCode(language) == SystemSetting.GetLangCode() ? Icons.Check : null));
        var no = Ui.Button(ButtonKind.Secondary, ButtonSize.Large, SystemText.GetText("No"));
        var yes = Ui.Button(ButtonKind.Primary, ButtonSize.Large, SystemText.GetText("Yes"));

        var select = Ui.ChoiceDialog(Icons.Globe, GameText.GetText("Label_Options_Language"), buttons);
        var confirm = Ui.Dialog(Icons.Globe, "", GameText.GetText("Label_Options_LanguageConfirm"), null, no, yes);
        var dialogs = Ui.Group("LanguageDialogs", select.Actor, confirm.Actor)
            .Add(new LanguageDialogs { SelectLanguageDialog = select, ConfirmLanguageDialog = confirm });

        for (var i = 0; i < names.Length; i++)
        {
            // Copied for each turn, because the action runs long after the loop, when i has
            // reached names.Length and would lie outside the array.
            var language = names[i];
            buttons[i].OnReactionComplete = _ => dialogs.OpenConfirmLanguageDialog(language);
        }
        yes.OnReactionComplete = _ => dialogs.SetLanguage();
        // Closes the confirmation alone, so the user can pick another language from the dialog
        // still open beneath.
        Leave(no, () => confirm.Run(confirm.Close));
        foreach (var dialog in new[] { select, confirm }) Leave(dialog.Background.Actor.Add(new SimplePressButtonPane()), dialogs.CloseAllDialogs);
        select.CloseButton!.OnReactionComplete = _ => dialogs.CloseAllDialogs();
        return dialogs;
    }

    public void OpenSelectLanguageDialog() => SelectLanguageDialog.Open();

    void OpenConfirmLanguageDialog(Language.Type language)
    {
        chosen = language;
        ConfirmLanguageDialog.Title.Text = NameOf(language);
        ConfirmLanguageDialog.Open();
    }

    void CloseAllDialogs()
    {
        // Also called while only the selection is open, so Close has to put up with a dialog that
        // was never opened.
        Run(SelectLanguageDialog.Close);
        Run(ConfirmLanguageDialog.Close);
    }

    void SetLanguage()
    {
        CloseAllDialogs();
        // The language has to be stored before the reboot, since the game takes it up only when it
        // starts again.
        SystemSetting.SetSystemLangCodeForLangCode(Language.ConvertLangCode(chosen));
        FirstTown.Choose(Language.ConvertLangCode(chosen));
        SystemBuilder.ForceReboot();
    }

    static void Leave(SimplePressButtonPane button, Action action) => (button.SEName, button.OnReactionComplete) = (UiSound.Back, _ => action());

    static string NameOf(Language.Type language) => GameText.GetText(language.ToString());
}
