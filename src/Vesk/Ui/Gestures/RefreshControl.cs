namespace Vesk;

/// <summary>Tells when its list was pulled down far enough beyond its top and let go.</summary>
public sealed class RefreshControl : Component
{
    bool isDragged;
    bool hasTold;

    public required DraggableScrollView List { get; init; }

    /// <summary>How far the list must be pulled, in canvas units. The finger moves about twice as far.</summary>
    public float RefreshDistance { get; set; } = 160;

    public Action? OnRefresh { get; set; }

    /// <summary>It tells once until then.</summary>
    public void Reset() => hasTold = false;

    protected override void Update()
    {
        var isReleased = isDragged && !List.Dragging;
        isDragged = List.Dragging;
        if (!isReleased || hasTold || -List.Content.AnchoredPosition.Y < RefreshDistance) return;
        hasTold = true;
        OnRefresh?.Invoke();
    }

    protected override void OnDisable() => isDragged = false;
}
