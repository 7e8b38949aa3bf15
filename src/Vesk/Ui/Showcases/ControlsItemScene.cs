/*
 * Shows two dialogs at the same time by moving their cards apart, one up by 440 and one down by
 * 510. Both open when the page is built. Either button of the item dialog closes it, and the
 * button of the error dialog opens it again; no handler here closes the error dialog.
 */
namespace Vesk;

/// <summary>A dialog with a picture, and one about an item.</summary>
public sealed class ControlsItemScene : ShowcasePage
{
    public override string Name => "ControlsItem";

    protected override void Build(Actor page)
    {
        // This button belongs to the error dialog but acts on the item dialog, so its handler can
        // only be set further down, once that dialog exists.
        var again = Ui.Button<SimplePressButton>(ButtonKind.Primary, ButtonSize.Large, "Retour au titre", Icons.Again);
        var error = Ui.PictureDialog(Draw.DialogPitch(), "Match interrompu", "Une erreur est survenue ou la connexion a été perdue.", null, again).On(page);
        error.Card.Pin(Corner.Middle, 0, 440);

        var back = Ui.Button<SimplePressButton>(ButtonKind.Secondary, ButtonSize.Large, "Back");
        var use = Ui.Button<SimplePressButton>(ButtonKind.Primary, ButtonSize.Large, "Use");
        var item = Ui.ItemDialog(Assets.Load<Picture>("ItemIcon/Icon_MovingCandy"), "15", "Moving candy",
            "For 30 minutes you walk the map by joystick, wherever you are.", null, back, use).On(page);
        item.Card.Pin(Corner.Middle, 0, -510);
        // The other one should be visible as well.
        item.Background.Picture = null;
        back.OnReactionComplete = use.OnReactionComplete = _ => item.Run(item.Close);
        again.OnReactionComplete = _ => item.Open();
        error.Open();
        item.Open();
    }
}
