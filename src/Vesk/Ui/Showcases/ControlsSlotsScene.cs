/*
 * Builds three slots, a bench and three cards that can be dragged between them. A manager joins
 * them: it knows the slots and uses the bench as its pool, and each card refers to it. It is
 * therefore created after the slots and the bench and before the cards.
 */
namespace Vesk;

/// <summary>Cards that are dragged into slots. Those that miss go back to the bench.</summary>
public sealed class ControlsSlotsScene : ShowcasePage
{
    const int Count = 3;

    public override string Name => "ControlsSlots";

    protected override void Build(Actor page)
    {
        Ui.Section("Drag into a slot").On(page).At(30, 30);
        var slots = new AcceptableObject[Count];
        for (var i = 0; i < Count; i++)
        {
            // Slots begin at 30, 376 and 722 and are 328 wide, which leaves 18 between them.
            var slot = Ui.Picture(Draw.Flat(Palette.Ink900.WithAlpha(0.12f), 30), takesTouches: true).On(page).At(30 + i * 346, 120, 328, 400);
            slots[i] = slot.Actor.Add(new AcceptableObject());
        }
        var bench = Ui.Picture(Draw.MenuFrame(), takesTouches: true).On(page).At(0, 580, 1080, 460).Actor.Add(new AcceptableObject { InfiniteAccept = true });
        var manager = page.Add(new AcceptableManager { Pool = bench, Acceptables = slots });
        for (var i = 0; i < Count; i++)
        {
            // The first card starts in the first slot, the other two on the bench, so filled and
            // empty slots are both visible.
            var card = Ui.Card(280, 340);
            Ui.Picture(Draw.Face(null)).On(card).Pin(Corner.Middle, 0, 0, 190, 190);
            (i == 0 ? slots[i] : bench).Accept(card.Actor.Add(new AcceptableItem { Manager = manager }));
        }
    }
}
