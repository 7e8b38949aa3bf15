using System.Numerics;

namespace Vesk;

/// <summary>Picks an item up when it has been held for a while; then it follows the finger. Until then its list scrolls as usual.</summary>
public sealed class LongPointerDraggable : Component, IPointerDown, IPointerUp, IPointerExit, IBeginDrag, IDrag, IEndDrag
{
    double? raiseTime;
    Vector2 place;

    /// <summary>Of real time.</summary>
    public float IntervalSecond { get; set; } = 1;

    /// <summary>The list that goes on scrolling under the finger.</summary>
    public ScrollView? ParentScrollView { get; init; }

    /// <summary>Its own rectangle if left out.</summary>
    public RectTransform? TargetTransform { get; init; }

    /// <summary>How far from the finger the item hangs, so that it stays in sight.</summary>
    public Vector2 DragOffset { get; set; } = new(30);

    /// <summary>Called with the finger's place on the canvas, and the item.</summary>
    public Action<Vector2, RectTransform>? OnDragStart { get; set; }

    public Action<Vector2, RectTransform>? OnDragEnd { get; set; }

    public bool IsActive { get; private set; }

    public RectTransform Target => TargetTransform ?? Rect;

    void IPointerDown.OnPointerDown(PointerEvent e)
    {
        place = e.Place;
        raiseTime = Time.UnscaledNow + IntervalSecond;
        IsActive = false;
    }

    void IPointerExit.OnPointerExit(PointerEvent e) => raiseTime = null;

    void IPointerUp.OnPointerUp(PointerEvent e) => Drop(e.Place);

    void IBeginDrag.OnBeginDrag(PointerEvent e) => ParentScrollView?.OnBeginDrag(e);

    void IDrag.OnDrag(PointerEvent e)
    {
        place = e.Place;
        if (IsActive) Follow();
        ParentScrollView?.OnDrag(e);
    }

    void IEndDrag.OnEndDrag(PointerEvent e)
    {
        ParentScrollView?.OnEndDrag(e);
        Drop(e.Place);
    }

    protected override void Update()
    {
        if (raiseTime == null || Time.UnscaledNow < raiseTime) return;
        raiseTime = null;
        IsActive = true;
        OnDragStart?.Invoke(OnCanvas(place), Target);
        Follow();
    }

    protected override void OnDisable() => (raiseTime, IsActive) = (null, false);

    void Drop(Vector2 at)
    {
        raiseTime = null;
        if (!IsActive) return;
        IsActive = false;
        OnDragEnd?.Invoke(OnCanvas(at), Target);
    }

    void Follow()
    {
        var parent = Target.Actor.Parent!.Rect;
        var point = parent.FromScreen(place) + DragOffset;
        Target.LocalPosition = new(point, Target.LocalPosition.Z);
    }

    Vector2 OnCanvas(Vector2 screenPlace) => Target.Actor.Canvas!.Rect.FromScreen(screenPlace);
}
