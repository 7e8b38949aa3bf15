/*
 * Drags two items between two slots that hold one thing each and a bench that holds any number. An
 * AcceptableManager knows the bench as its Pool and the slots as Acceptables, and its Check finds
 * who takes a thing at a point on the screen. Both items begin on the bench.
 */
using Kiln;

namespace Vesk.Tests;

/// <summary>Two slots beside each other, 300 apart, over a bench that reaches below the right one.</summary>
public sealed class SlotTests : UiTest
{
    readonly AcceptableObject left, right, bench;
    readonly AcceptableItem one, other;

    public SlotTests()
    {
        (left, right) = (Slot(-150, 0, new()), Slot(150, 0, new()));
        bench = Slot(150, -200, new() { InfiniteAccept = true });
        var manager = Canvas.Actor.Add(new AcceptableManager { Pool = bench, Acceptables = [left, right] });
        (one, other) = (Item(), Item());
        Step();

        AcceptableItem Item()
        {
            var item = Ui.Card(100, 100).Actor.Add(new AcceptableItem { Manager = manager });
            bench.Accept(item);
            return item;
        }
    }

    [Fact]
    public void Things_lie_where_they_are_dropped_and_a_full_slot_takes_no_more()
    {
        Drag(other, left);
        Assert.Equal([other], left.AcceptedChildren);
        // The left slot is full, so the item returns to the bench. Once the other has moved on to
        // the right, the same drag succeeds.
        Drag(one, left);
        Assert.Same(bench.Actor, one.Actor.Parent);
        Assert.False(left.IsEnableAccept());
        Drag(other, right);
        Drag(one, left);
        Assert.Equal([one], left.AcceptedChildren);
        Assert.Equal([other], right.AcceptedChildren);
        // Beside all of them it goes back.
        Finger.Drag(one, new(0, 400));
        Assert.Same(left.Actor, one.Actor.Parent);
        Assert.Equal(left.Rect.ScreenCenter(), one.Rect.ScreenCenter());
    }

    [Fact]
    public void Where_slots_overlap_the_bench_takes_it()
    {
        var manager = one.Manager;
        // The bench covers heights -350 to -50 and the right slot -150 to 150, so 60 below the
        // slot's middle lies in both. The factor turns canvas units into pixels.
        var between = right.Rect.ScreenCenter() - new System.Numerics.Vector2(0, 60 * Screen.Width / Canvas.Rect.Width);
        Assert.Same(bench, manager.Check(between));
        bench.Actor.ActiveSelf = false;
        Assert.Same(right, manager.Check(between));
    }

    AcceptableObject Slot(float x, float y, AcceptableObject slot) => Ui.Card(200, 300).On(Canvas.Actor).Pin(Corner.Middle, x, y).Actor.Add(slot);

    void Drag(Component item, AcceptableObject to)
    {
        var way = to.Rect.ScreenCenter() - item.Rect.ScreenCenter();
        Finger.Press(item.Rect.ScreenCenter());
        // The way is measured before the press, the target from where the item stands after it.
        Finger.MoveTo(item.Rect.ScreenCenter() + way);
        Finger.Release();
        Step();
    }
}
