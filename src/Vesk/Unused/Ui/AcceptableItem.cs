using System.Numerics;

namespace Vesk;

/// <summary>Is dragged from one slot into another. Where none takes it, it goes back.</summary>
public sealed class AcceptableItem : Component, IBeginDrag, IDrag, IEndDrag
{
    AcceptableObject? last;

    public required AcceptableManager Manager { get; init; }

    void IBeginDrag.OnBeginDrag(PointerEvent e)
    {
        last = Actor.Parent?.Get<AcceptableObject>();
        last?.Leave(this);
        // In front of all slots.
        Actor.SetParent(Manager.Actor, keepWorldPlace: true);
    }

    void IDrag.OnDrag(PointerEvent e) => Rect.Position += new Vector3(e.Moved / ScreenUnits.PixelsPerUnit, 0);

    void IEndDrag.OnEndDrag(PointerEvent e)
    {
        var slot = Manager.Check(e.Place) is { } found && found.IsEnableAccept() ? found : last;
        slot.Live()?.Accept(this);
    }
}
