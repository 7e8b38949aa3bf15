using System.Numerics;

namespace Kiln;

public enum ScrollEnds
{
    /// <summary>Can be pulled beyond its ends and springs back.</summary>
    Elastic,
    Clamped,
    Free
}

/// <summary>Scrolls content that is larger than its own rectangle. Add a <see cref="Mask"/> to hide the rest.</summary>
public partial class ScrollView : Component, IHitArea, IBeginDrag, IDrag, IEndDrag, IDragAhead, IDragChooser, IScrollWheel
{
    Vector2 dragPlace;
    Vector2 dragContent;

    /// <summary>A direct child of this actor. Its anchors and pivot decide where it starts: at the top for a list.</summary>
    public required RectTransform Content { get; set; }

    public bool IsHorizontal { get; set; }
    public bool IsVertical { get; set; } = true;
    public ScrollEnds Ends { get; set; }

    /// <summary>Whether it keeps scrolling when released.</summary>
    public bool HasInertia { get; set; } = true;

    /// <summary>The fraction of its speed left after a second.</summary>
    public float Deceleration { get; set; } = 0.135f;

    /// <summary>Seconds it takes to spring back.</summary>
    public float Elasticity { get; set; } = 0.1f;

    /// <summary>Canvas units for each notch of the wheel.</summary>
    public float WheelStep { get; set; } = 160;

    public ScrollBar? VerticalBar { get; init; }
    public ScrollBar? HorizontalBar { get; init; }

    /// <summary>Raised after the content moved, with <see cref="Position"/>.</summary>
    public Action<Vector2>? Scrolled { get; set; }

    public bool IsDragged { get; private set; }

    /// <summary>In canvas units a second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>Stops inertia and wheel scrolling.</summary>
    public void Stop()
    {
        Velocity = Vector2.Zero;
        wheelLeft = Vector2.Zero;
    }

    /// <summary>Scrolls just far enough to show a part of the content completely.</summary>
    public void Reveal(RectTransform part)
    {
        const float margin = 24;
        LayoutPart.ArrangeNow();
        var (view, bounds) = (Rect.Bounds, part.Bounds);
        var (one, other) = (Rect.FromScreen(part.ToScreen(bounds.Min)), Rect.FromScreen(part.ToScreen(bounds.Max)));
        var (min, max) = (Vector2.Min(one, other) - new Vector2(margin), Vector2.Max(one, other) + new Vector2(margin));
        var way = new Vector2(WayInto(min.X, max.X, view.Left, view.Right), WayInto(min.Y, max.Y, view.Bottom, view.Top)) * Axes;
        if (way == Vector2.Zero) return;
        Stop();
        MoveTo(Content.AnchoredPosition + way + (Ends == ScrollEnds.Free ? Vector2.Zero : WayBack(way)));

        static float WayInto(float min, float max, float from, float to) => max > to ? to - max : min < from ? from - min : 0;
    }

    bool IHitArea.Covers(Vector2 point) => Rect.Bounds.Contains(point);

    void IDragAhead.OnDragAhead() => Stop();

    bool IDragChooser.Wants(Vector2 way) => MathF.Abs(way.X) > MathF.Abs(way.Y) ? IsHorizontal : IsVertical;

    public virtual void OnBeginDrag(PointerEvent e)
    {
        IsDragged = true;
        Stop();
        (dragPlace, dragContent) = (e.PlaceIn(Rect), Content.AnchoredPosition);
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (!IsDragged) return;
        var wanted = dragContent + (e.PlaceIn(Rect) - dragPlace) * Axes;
        if (Ends != ScrollEnds.Free)
        {
            var back = WayBack(wanted - Content.AnchoredPosition);
            wanted += back;
            if (Ends == ScrollEnds.Elastic) wanted -= Pull(back);
        }
        MoveTo(wanted);
    }

    public virtual void OnEndDrag(PointerEvent e) => IsDragged = false;

    public virtual void OnScrollWheel(PointerEvent e)
    {
        if (IsDragged) return;
        Velocity = Vector2.Zero;
        wheelLeft += (IsVertical ? new Vector2(-e.Wheel.X, -e.Wheel.Y) : new Vector2(e.Wheel.Y - e.Wheel.X, 0)) * WheelStep * Axes;
    }

    protected override void OnDisable()
    {
        IsDragged = false;
        Stop();
    }

    Vector2 Axes => new(IsHorizontal ? 1 : 0, IsVertical ? 1 : 0);

    /// <summary>The further it is pulled, the less it follows; never further than its own size.</summary>
    Vector2 Pull(Vector2 back)
    {
        var size = Rect.Size;
        return new(Pull(back.X, size.X), Pull(back.Y, size.Y));
    }

    static float Pull(float back, float size) => size <= 0 ? 0 : MathF.CopySign(size * (1 - 1 / (MathF.Abs(back) * 0.55f / size + 1)), back);
}
