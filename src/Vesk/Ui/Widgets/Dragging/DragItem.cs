namespace Vesk;

/// <summary>Passes drags on its object to the board that it stands on. Put buttons on a child, or each drop is also a press.</summary>
sealed class DragItem : Component, IBeginDrag, IDrag, IEndDrag
{
    public DragAndDropCtr? Board { get; set; }

    void IBeginDrag.OnBeginDrag(PointerEvent e) => Board.Live()?.Take(Actor, e);

    void IDrag.OnDrag(PointerEvent e) => Board.Live()?.Carry(Actor, e);

    void IEndDrag.OnEndDrag(PointerEvent e) => Board.Live()?.Drop(Actor, e);
}
