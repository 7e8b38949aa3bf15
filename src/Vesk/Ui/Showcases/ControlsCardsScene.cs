/*
 * Builds a menu frame titled Stadium and, on the same page, a dialog made of a heading and a list
 * of twelve flag rows. The dialog opens as soon as the page is built, and the menu's close button
 * opens it again.
 */
namespace Vesk;

/// <summary>A dialog of two cards, the lower one with a list.</summary>
public sealed class ControlsCardsScene : ShowcasePage
{
    public override string Name => "ControlsCards";

    protected override void Build(Actor page)
    {
        var menu = Ui.MenuFrame("Stadium").On(page);
        var now = Ui.Text(TextStyles.Heading.Left(), "Stadium flags");
        var list = Ui.List(16, 0, [.. Enumerable.Range(1, 12).Select(i => Ui.Strip(Draw.Icon(Icons.Flag), $"Striker flag {i}", "Strikers come for 24 hours", opens: true))]);
        var box = Actor.WithRect("List", rect => rect.SizeDelta = new(872, 900));
        list.On(box);
        var dialog = Ui.CardsDialog(now.Actor, box).On(page);
        menu.Close.OnReactionComplete = _ => dialog.Open();
        dialog.Open();
    }
}
