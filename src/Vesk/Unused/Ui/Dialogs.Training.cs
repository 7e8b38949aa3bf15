/*
 * Holds a yes-or-no question before a training and a one-button description of a skill. Both pass
 * their texts through TextTags.Literal, and both end in the shared Show.
 */
namespace Vesk;

public sealed partial class Dialogs
{
    /// <summary>Asks whether a training shall begin.</summary>
    /// <param name="message">Shown as it is.</param>
    public void OpenTrainingConfirmationMessageDialog(string message, DialogButton no, DialogButton yes,
        bool bgCloseEnable = false, Action? onClose = null) =>
        Show(Ui.Dialog(Icons.Cone, "", TextTags.Literal(message), null, No(no), Yes(yes)), bgCloseEnable, onClose);

    /// <summary>Tells what a special skill does.</summary>
    public void OpenSpecialSkillDetailDialog(Picture? skill, ABILITY_ID rank, string name, string description, DialogButton ok,
        bool bgCloseEnable = false, Action? onClose = null)
    {
        var dialog = Ui.Dialog(Icons.Star, name, TextTags.Literal(description), null, Yes(ok));
        // Order matters for these three, as later ones lie in front: plate, skill, rank. The plate
        // is 196 wide and the skill 172, which leaves a rim of 12 on each side.
        Ui.Picture(Draw.Flat(Palette.Chalk0, 98)).On(dialog.Head).Pin(Corner.Middle, 0, 0, 196, 196);
        Ui.Picture(skill).On(dialog.Head).Pin(Corner.Middle, 0, 0, 172, 172);
        Ui.Picture(Draw.Rank(rank, 52)).On(dialog.Head).Pin(Corner.BottomLeft, -34, -14);
        Show(dialog, bgCloseEnable, onClose);
    }
}
