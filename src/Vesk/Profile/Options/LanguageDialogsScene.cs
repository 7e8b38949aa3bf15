/*
 * Puts the language dialogs before an options frame and opens the selection at once, as the page
 * has no button for it.
 */
namespace Vesk.Profile;

/// <summary>The choice of a language by itself.</summary>
public sealed class LanguageDialogsScene : ShowcasePage
{
    public override string Name => "LanguageDialogs";

    protected override void Build(Actor page)
    {
        Ui.MenuFrame(GameText.GetText("Label_Options_Title")).On(page);
        LanguageDialogs.Build().On(page).OpenSelectLanguageDialog();
    }
}
