using System.Numerics;
using SkiaSharp;

namespace Kiln;

sealed partial class UiPainter
{
    Matrix3x2 place;

    /// <summary>Pixels per unit of the graphic that is being painted.</summary>
    public Vector2 PixelsPerUnit => perspective != null
        ? Vector2.One
        : new(MathF.Sqrt(place.M11 * place.M11 + place.M12 * place.M12), MathF.Sqrt(place.M21 * place.M21 + place.M22 * place.M22));

    /// <summary>About how many pixels a unit takes on a board in the world.</summary>
    float BoardScale { get; set; }

    /// <summary>Whether the graphic's edges are parallel to the screen's.</summary>
    public bool IsUpright => perspective == null && MathF.Abs(place.M12) < 1e-5f && MathF.Abs(place.M21) < 1e-5f && place.M11 > 0 && place.M22 > 0;

    /// <summary>Where the graphic's 0, 0 lies on the target.</summary>
    public Vector2 Origin => place.Translation;

    /// <summary>Switches the target to a rectangle's space. False if none of it would be visible.</summary>
    bool TryEnter(RectTransform rect, SKRect area, float overhang, Graphic? graphic = null)
    {
        if (perspective is { } toTarget)
        {
            var matrix = Flip(rect.ToWorld) * toTarget;
            BoardScale = MathF.Max(1e-4f, new Vector2(matrix.M21, matrix.M22).Length() / MathF.Max(1e-4f, matrix.M44));
            Target.SetMatrix(ToSkia(matrix));
            return true;
        }
        place = PlaceOf(rect);
        if (overhang > 0) area.Inflate(overhang, overhang);
        var seen = SKRect.Intersect(BoundsOf(place, area), clip);
        if (NotesPlaces) graphic?.Painted = seen;
        if (!seen.IntersectsWith(wanted)) return false;
        Return();
        return true;
    }

    /// <summary>Switches back to the space of the graphic that is being painted.</summary>
    void Return() => Target.SetMatrix(new SKMatrix(place.M11, place.M21, place.M31, place.M12, place.M22, place.M32, 0, 0, 1));

    /// <summary>Whether graphics remember where they are painted, for <see cref="PlacesOf"/>.</summary>
    public bool NotesPlaces { get; set; }

    /// <summary>Where some actors and everything below them were last painted and will be painted now.</summary>
    /// <param name="lost">Always included.</param>
    public SKRect PlacesOf(Canvas canvas, Actor[] actors, SKRect lost, Matrix3x2 newView, SKRect area)
    {
        (view, perspective) = (newView, null);
        var places = lost;
        foreach (var actor in actors)
        {
            AddPainted(actor, ref places);
            if (!actor.IsDestroyed && VisibleAt(actor, canvas, area) is { IsEmpty: false } visible) AddBounds(actor, visible, ref places);
        }
        return places;
    }

    /// <summary>Adds painted areas and resets them: some may not be painted again.</summary>
    static void AddPainted(Actor actor, ref SKRect places)
    {
        for (var graphic = actor.OwnGraphic; graphic != null; graphic = graphic.Next)
        {
            Add(graphic.Painted, ref places);
            graphic.Painted = SKRect.Empty;
        }
        foreach (var child in actor.ChildList) AddPainted(child, ref places);
    }

    /// <summary>The area that the masks above it leave visible; empty if it is faded out or no longer on the canvas.</summary>
    SKRect VisibleAt(Actor actor, Canvas canvas, SKRect area)
    {
        for (var above = actor; above != null; above = above.Parent)
        {
            if (!above.ActiveSelf || above.OwnGroup is { IsLive: true, Alpha: <= LeastAlpha }) return SKRect.Empty;
            if (above != actor && above.OwnMask is { IsLive: true } mask) area = SKRect.Intersect(area, PixelsOf(above.Rect, mask));
            if (above == canvas.Actor) return area;
        }
        return SKRect.Empty;
    }

    void AddBounds(Actor actor, SKRect visible, ref SKRect bounds)
    {
        if (!actor.ActiveSelf) return;
        for (var graphic = actor.OwnGraphic; graphic != null; graphic = graphic.Next)
        {
            var area = AreaOf(actor.Rect);
            area.Inflate(graphic.Overhang, graphic.Overhang);
            Add(SKRect.Intersect(BoundsOf(actor.Rect, area), visible), ref bounds);
        }
        var children = actor.ChildList;
        if (children.Count == 0) return;
        if (actor.OwnMask is { IsLive: true } mask) visible = SKRect.Intersect(visible, PixelsOf(actor.Rect, mask));
        if (visible.IsEmpty) return;
        foreach (var child in children) AddBounds(child, visible, ref bounds);
    }

    public static void Add(SKRect part, ref SKRect bounds)
    {
        if (!part.IsEmpty) bounds = bounds.IsEmpty ? part : SKRect.Union(bounds, part);
    }

    Matrix3x2 PlaceOf(RectTransform rect)
    {
        var world = rect.ToWorld;
        return new Matrix3x2(world.M11, world.M12, -world.M21, -world.M22, world.M41, world.M42) * view;
    }

    SKRect BoundsOf(RectTransform rect, SKRect area) => perspective != null ? clip : BoundsOf(PlaceOf(rect), area);

    /// <summary>All pixels that a mask leaves visible, even if only in part.</summary>
    SKRect PixelsOf(RectTransform rect, Mask mask)
    {
        var area = BoundsOf(rect, mask.Area);
        return new(MathF.Floor(area.Left), MathF.Floor(area.Top), MathF.Ceiling(area.Right), MathF.Ceiling(area.Bottom));
    }

    static SKRect BoundsOf(Matrix3x2 place, SKRect area)
    {
        var x1 = place.M11 * area.Left;
        var x2 = place.M11 * area.Right;
        var x3 = place.M21 * area.Top;
        var x4 = place.M21 * area.Bottom;
        var y1 = place.M12 * area.Left;
        var y2 = place.M12 * area.Right;
        var y3 = place.M22 * area.Top;
        var y4 = place.M22 * area.Bottom;
        return new(
            MathF.Min(x1, x2) + MathF.Min(x3, x4) + place.M31, MathF.Min(y1, y2) + MathF.Min(y3, y4) + place.M32,
            MathF.Max(x1, x2) + MathF.Max(x3, x4) + place.M31, MathF.Max(y1, y2) + MathF.Max(y3, y4) + place.M32);
    }

    static Matrix4x4 Flip(Matrix4x4 world)
    {
        (world.M21, world.M22, world.M23, world.M24) = (-world.M21, -world.M22, -world.M23, -world.M24);
        return world;
    }

    static SKMatrix ToSkia(Matrix4x4 m) => new(m.M11, m.M21, m.M41, m.M12, m.M22, m.M42, m.M14, m.M24, m.M44);
}
