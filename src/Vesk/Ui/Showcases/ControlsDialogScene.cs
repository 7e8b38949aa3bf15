/*
 * Builds a menu with eight equal rows and a confirmation dialog added to the page after it. The
 * dialog opens at once, either of its buttons closes it, and the menu's close button brings it
 * back.
 */
namespace Vesk;

/// <summary>A menu with a dialog in front of it.</summary>
public sealed class ControlsDialogScene : ShowcasePage
{
    public override string Name => "ControlsDialog";

    protected override void Build(Actor page)
    {
        var menu = Ui.MenuFrame("Mitspieler").On(page);
        // Offsets grow by 168 from 36, so the eighth row is at 36 + 7 * 168 = 1212.
        for (var i = 0; i < 8; i++) Ui.Row(Draw.Face(null), "Joaquín Barrelo", "Freundschaftsstufe 6", opens: true).On(menu.Sheet).Across(36 + i * 168);

        var no = Ui.Button<SimplePressButton>(ButtonKind.Secondary, ButtonSize.Large, "Abbrechen");
        var yes = Ui.Button<SimplePressButton>(ButtonKind.Danger, ButtonSize.Large, "Freigeben");
        var dialog = Ui.Dialog(Icons.Card, "Spieler freigeben?",
            "Möchtest du <b>Joaquín Barrelo</b> wirklich freigeben? Er verlässt alle Mannschaften. Das lässt sich nicht rückgängig machen.", null, no, yes).On(page);
        no.OnReactionComplete = yes.OnReactionComplete = _ => dialog.Run(dialog.Close);
        menu.Close.OnReactionComplete = _ => dialog.Open();
        dialog.Open();
    }
}
