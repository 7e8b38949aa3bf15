using System.Numerics;

namespace Vesk;

/// <summary>A list that reports when it is dragged and when it has come to rest.</summary>
public sealed class DraggableScrollView : ScrollView
{
    /// <summary>In canvas units a second: slower counts as rest.</summary>
    const float Rest = 10;

    Vector2 lastPlace;

    public bool Dragging { get; private set; }
    public bool Scrolling { get; private set; }

    /// <summary>If false, drags do nothing.</summary>
    public bool DragActive { get; set; } = true;

    public Action<PointerEvent>? OnBegin { get; set; }
    public Action<PointerEvent>? OnDragging { get; set; }
    public Action<PointerEvent>? OnEnd { get; set; }

    /// <summary>Raised once after each movement by the user.</summary>
    public Action? OnScrollEnd { get; set; }

    public override void OnBeginDrag(PointerEvent e)
    {
        if (!DragActive) return;
        base.OnBeginDrag(e);
        Dragging = Scrolling = true;
        OnBegin?.Invoke(e);
    }

    public override void OnDrag(PointerEvent e)
    {
        if (!DragActive) return;
        base.OnDrag(e);
        OnDragging?.Invoke(e);
    }

    public override void OnEndDrag(PointerEvent e)
    {
        // Even if dragging was switched off meanwhile: what began must end.
        if (!Dragging) return;
        base.OnEndDrag(e);
        Dragging = false;
        OnEnd?.Invoke(e);
    }

    public override void OnScrollWheel(PointerEvent e)
    {
        base.OnScrollWheel(e);
        Scrolling = true;
    }

    protected override void LateUpdate()
    {
        base.LateUpdate();
        var moved = Vector2.Abs(Content.AnchoredPosition - lastPlace) / MathF.Max(0.001f, Time.UnscaledDelta);
        lastPlace = Content.AnchoredPosition;
        if (!Scrolling || Dragging || !IsSlow(moved) || !IsSlow(Vector2.Abs(Velocity))) return;
        Scrolling = false;
        OnScrollEnd?.Invoke();
    }

    protected override void OnDisable()
    {
        Dragging = false;
        base.OnDisable();
    }

    static bool IsSlow(Vector2 speed) => speed.X < Rest && speed.Y < Rest;
}
