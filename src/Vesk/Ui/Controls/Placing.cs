using System.Numerics;

namespace Vesk;

/// <summary>
/// Short ways to put things in their place. Pivots stay in the middle, so that things pop about their own centre. A width or height
/// of 0 keeps the present size.
/// </summary>
public static class Placing
{
    /// <summary>As measured on a drawing: from the parent's upper left corner, y down.</summary>
    public static T At<T>(this T component, float x, float y, float width = 0, float height = 0) where T : Component
    {
        component.Rect.At(x, y, width, height);
        return component;
    }

    public static Actor At(this Actor actor, float x, float y, float width = 0, float height = 0)
    {
        actor.Rect.At(x, y, width, height);
        return actor;
    }

    /// <summary>Puts its corner on the same corner of the parent, moved right by x and up by y. See <see cref="Corner"/>.</summary>
    public static T Pin<T>(this T component, Vector2 corner, float x = 0, float y = 0, float width = 0, float height = 0) where T : Component
    {
        component.Rect.Pin(corner, x, y, width, height);
        return component;
    }

    public static Actor Pin(this Actor actor, Vector2 corner, float x = 0, float y = 0, float width = 0, float height = 0)
    {
        actor.Rect.Pin(corner, x, y, width, height);
        return actor;
    }

    /// <summary>Fills the parent, less these margins.</summary>
    public static T Fill<T>(this T component, float left = 0, float top = 0, float right = 0, float bottom = 0) where T : Component
    {
        component.Rect.Fill(left, top, right, bottom);
        return component;
    }

    public static Actor Fill(this Actor actor, float left = 0, float top = 0, float right = 0, float bottom = 0)
    {
        actor.Rect.Fill(left, top, right, bottom);
        return actor;
    }

    /// <summary>As wide as the parent less the margins, from y below its upper edge.</summary>
    public static T Across<T>(this T component, float y, float height = 0, float margin = 36) where T : Component
    {
        var rect = component.Rect;
        if (height <= 0) height = rect.Height;
        rect.Pivot = new(0.5f);
        rect.AnchorMin = new(0, 1);
        rect.AnchorMax = Vector2.One;
        rect.SizeDelta = new(-2 * margin, height);
        rect.AnchoredPosition = new(0, -y - height / 2);
        return component;
    }

    /// <summary>A page in the middle of the window: as wide as a phone, and as high as the window.</summary>
    public static T Upright<T>(this T page) where T : Component
    {
        var rect = page.Rect;
        rect.Pivot = Corner.Middle;
        (rect.AnchorMin, rect.AnchorMax) = (Corner.Bottom, Corner.Top);
        (rect.SizeDelta, rect.AnchoredPosition) = (new(Canvas.Reference.X, 0), Vector2.Zero);
        return page;
    }

    /// <summary>Makes it a child of a parent, in front of its other children.</summary>
    public static T On<T>(this T component, Actor parent) where T : Component
    {
        component.Actor.SetParent(parent);
        return component;
    }

    public static T On<T>(this T component, Component parent) where T : Component => component.On(parent.Actor);

    public static Actor On(this Actor actor, Actor parent)
    {
        actor.SetParent(parent);
        return actor;
    }

    public static Actor On(this Actor actor, Component parent) => actor.On(parent.Actor);

    static void At(this RectTransform rect, float x, float y, float width, float height)
    {
        var size = SizeOf(rect, width, height);
        rect.Pivot = new(0.5f);
        rect.Anchor = new(0, 1);
        rect.SizeDelta = size;
        rect.AnchoredPosition = new(x + size.X / 2, -y - size.Y / 2);
    }

    static void Pin(this RectTransform rect, Vector2 corner, float x, float y, float width, float height)
    {
        var size = SizeOf(rect, width, height);
        rect.Pivot = new(0.5f);
        rect.Anchor = corner;
        rect.SizeDelta = size;
        rect.AnchoredPosition = new Vector2(x, y) + size * (new Vector2(0.5f) - corner);
    }

    static Vector2 SizeOf(RectTransform rect, float width, float height) => new(width > 0 ? width : rect.Width, height > 0 ? height : rect.Height);
}

/// <summary>Points of a rectangle, for <see cref="Placing"/>.</summary>
public static class Corner
{
    public static readonly Vector2 TopLeft = new(0, 1);
    public static readonly Vector2 Top = new(0.5f, 1);
    public static readonly Vector2 TopRight = new(1, 1);
    public static readonly Vector2 Left = new(0, 0.5f);
    public static readonly Vector2 Middle = new(0.5f, 0.5f);
    public static readonly Vector2 Right = new(1, 0.5f);
    public static readonly Vector2 BottomLeft = new(0, 0);
    public static readonly Vector2 Bottom = new(0.5f, 0);
    public static readonly Vector2 BottomRight = new(1, 0);
}
