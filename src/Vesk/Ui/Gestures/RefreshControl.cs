namespace Vesk;

/// <summary>
/// Reports when its list has been pulled down far enough beyond its top, held there for a moment and released. Merely flicking back
/// to the top does nothing.
/// </summary>
public sealed class RefreshControl : Component
{
    const double HoldSeconds = 0.25;

    bool isDragged;
    double held;
    bool hasTold;

    public required DraggableScrollView List { get; init; }

    /// <summary>How far the list must be pulled, in canvas units. The finger moves about twice as far.</summary>
    public float RefreshDistance { get; set; } = 160;

    public Action? OnRefresh { get; set; }

    /// <summary>Allows it to report again.</summary>
    public void Reset() => hasTold = false;

    protected override void Update()
    {
        var isReleased = isDragged && !List.Dragging;
        isDragged = List.Dragging;
        var wasHeld = held >= HoldSeconds;
        held = isDragged && -List.Content.AnchoredPosition.Y >= RefreshDistance ? held + Time.Delta : 0;
        if (!isReleased || hasTold || !wasHeld) return;
        hasTold = true;
        OnRefresh?.Invoke();
    }

    protected override void OnDisable() => isDragged = false;
}
