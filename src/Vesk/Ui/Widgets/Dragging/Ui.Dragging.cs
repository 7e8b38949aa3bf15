namespace Vesk;

public static partial class Ui
{
    /// <summary>
    /// Lets the things on a board swap places. Put them there first, each in its own place:
    /// <code>Ui.DragAndDrop(pitch, icons).Swapped = (one, other) => squad.Swap(one, other);</code>
    /// </summary>
    public static DragAndDropCtr DragAndDrop(Component board, params ReadOnlySpan<Component> items)
    {
        var escape = Group("Escape").Add(new Button()).On(board).Fill();
        // In front of the screen's own way out.
        escape.Actor.Add(new Canvas { SortsAlone = true, Order = DropdownOrder });
        escape.Actor.Add(new KeyRole(KeyMeaning.Leave));
        var dragging = board.Actor.Add(new DragAndDropCtr { Escape = escape });
        dragging.SetItems(items);
        return dragging;
    }
}
