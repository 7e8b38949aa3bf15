using System.Numerics;

namespace Vesk;

/// <summary>Follows a finger or the mouse from event to event. Positions and movements are in canvas units, y up.</summary>
public sealed class OriginalSwipeGesture : Component, IBeginDrag, IDrag, IEndDrag
{
    public Action? OnSwipeStart { get; set; }
    public Action? OnSwipe { get; set; }
    public Action? OnSwipeEnd { get; set; }

    public Vector2 BasePostion { get; private set; }

    /// <summary>Since the last event.</summary>
    public Vector2 DeltaPosition { get; private set; }

    void IBeginDrag.OnBeginDrag(PointerEvent e)
    {
        BasePostion = PlaceOf(e);
        OnSwipeStart?.Invoke();
    }

    void IDrag.OnDrag(PointerEvent e)
    {
        DeltaPosition = PlaceOf(e) - BasePostion;
        BasePostion = PlaceOf(e);
        OnSwipe?.Invoke();
    }

    void IEndDrag.OnEndDrag(PointerEvent e)
    {
        BasePostion = DeltaPosition = Vector2.Zero;
        OnSwipeEnd?.Invoke();
    }

    static Vector2 PlaceOf(PointerEvent e) => e.Place / ScreenUnits.PixelsPerUnit;
}
