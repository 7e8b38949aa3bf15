/*
 * Moves the content of a scroll view and reports where it is. Each LateUpdate either measures the
 * speed of a drag or lets Roll apply the wheel, inertia and the pull back to the ends, and then
 * Tell updates the bars and raises Scrolled. All of these work on Content.AnchoredPosition, while
 * WayBack computes the correction that keeps the view filled. Setting Position goes the same way
 * but first stops any motion.
 */
using System.Numerics;

namespace Kiln;

/// <summary>Where the content is, and how it moves by itself.</summary>
public partial class ScrollView
{
    const float LeastSpeed = 1;
    const float LeastWay = 0.05f;

    Vector2 lastContent;
    Vector2 wheelLeft;
    (Vector2 Place, Vector2 Size, Vector2 View) shown;

    /// <summary>0, 0 shows the lower left end, 1, 1 the upper right one: a vertical list starts at 1.</summary>
    public Vector2 Position
    {
        get
        {
            // Pending layouts would leave the bounds used below out of date.
            LayoutPart.ArrangeNow();
            return CurrentPosition;
        }
        set
        {
            LayoutPart.ArrangeNow();
            Stop();
            var (content, view) = (ContentBounds, Rect.Bounds);
            var hidden = Vector2.Max(Vector2.Zero, content.Size - view.Size);
            // Puts the lower left of the content as far below that of the view as the value asks:
            // with content 1000 high in a view of 400, 600 are hidden, so value 1 puts its bottom
            // 600 below and shows the top.
            MoveTo(Content.AnchoredPosition + (view.Min - hidden * value - content.Min) * Axes);
            // Measured again after the first move, this corrects values outside 0 to 1 and content
            // smaller than the view.
            MoveTo(Content.AnchoredPosition + (Ends == ScrollEnds.Free ? Vector2.Zero : WayBack(Vector2.Zero)));
        }
    }

    /// <summary>1 is the top.</summary>
    public float VerticalPosition
    {
        get => Position.Y;
        set => Position = Position with { Y = value };
    }

    public float HorizontalPosition
    {
        get => Position.X;
        set => Position = Position with { X = value };
    }

    protected override void Awake()
    {
        if (VerticalBar != null) VerticalBar.Changed += share => VerticalPosition = share;
        if (HorizontalBar != null) HorizontalBar.Changed += share => HorizontalPosition = share;
    }

    protected override void LateUpdate()
    {
        var delta = Time.UnscaledDelta;
        if (delta <= 0) return;
        // Smooths the speed of the drag, so that one uneven frame hardly alters the speed left on
        // release. A frame of 0.02 seconds counts for a fifth.
        if (IsDragged) Velocity = Vector2.Lerp(Velocity, (Content.AnchoredPosition - lastContent) / delta, MathF.Min(1, delta * 10));
        else Roll(delta);
        lastContent = Content.AnchoredPosition;
        Tell();
    }

    Vector2 CurrentPosition
    {
        get
        {
            var (content, view) = (ContentBounds, Rect.Bounds);
            var (hidden, below) = (content.Size - view.Size, view.Min - content.Min);
            // With nothing hidden it reports the left and the top end, and avoids dividing by
            // almost zero.
            return new(hidden.X > LeastWay ? below.X / hidden.X : 0, hidden.Y > LeastWay ? below.Y / hidden.Y : 1);
        }
    }

    Rect ContentBounds
    {
        get
        {
            var (place, scale, bounds) = (Content.LocalPosition, Content.LocalScale, Content.Bounds);
            // Converts the content's bounds to the space of this rectangle by its position and
            // scale alone, which relies on Content being a direct child that isn't rotated.
            return new(new Vector2(place.X, place.Y) + bounds.Min * new Vector2(scale.X, scale.Y), bounds.Size * new Vector2(scale.X, scale.Y));
        }
    }

    void Roll(float delta)
    {
        if (wheelLeft != Vector2.Zero) RollByWheel(delta);
        var back = Ends == ScrollEnds.Free ? Vector2.Zero : WayBack(Vector2.Zero);
        if (Velocity == Vector2.Zero && back == Vector2.Zero) return;

        var (place, speed) = (Content.AnchoredPosition, Velocity);
        (place.X, speed.X) = RollAxis(place.X, speed.X, back.X, delta);
        (place.Y, speed.Y) = RollAxis(place.Y, speed.Y, back.Y, delta);
        Velocity = speed * Axes;
        MoveTo(place);
        if (Ends != ScrollEnds.Clamped) return;
        // The roll may have carried it past an end, so the way is measured anew. Hitting an end
        // stops the motion.
        back = WayBack(Vector2.Zero);
        MoveTo(Content.AnchoredPosition + back);
        if (back != Vector2.Zero) Velocity = Vector2.Zero;
    }

    (float Place, float Speed) RollAxis(float place, float speed, float back, float delta)
    {
        // Comes before the inertia check, so content springs back even when it has no inertia.
        if (back != 0 && Ends == ScrollEnds.Elastic) return Spring(place, speed, place + back, delta);
        if (!HasInertia) return (place, 0);
        // The power makes the loss of speed independent of the frame rate: at 0.135, a speed of
        // 1000 drops to 135 in a second, however many frames that takes.
        speed *= MathF.Pow(Deceleration, delta);
        return MathF.Abs(speed) < LeastSpeed ? (place, 0) : (place + speed * delta, speed);
    }

    /// <summary>A critically damped spring: it comes to rest without overshooting.</summary>
    (float Place, float Speed) Spring(float place, float speed, float end, float delta)
    {
        var strength = 2 / MathF.Max(0.001f, Elasticity);
        var (way, fade) = (place - end, MathF.Exp(-strength * delta));
        // Solves the spring exactly instead of in small steps, so long frames don't make it
        // unstable. With Elasticity 0.1 the strength is 20: from rest 100 away, after 0.05 seconds
        // about 74 are left.
        var step = (speed + strength * way) * delta;
        (place, speed) = (end + (way + step) * fade, (speed - strength * step) * fade);
        // Snaps to the end once close and slow, as the curve itself would only approach it.
        return MathF.Abs(place - end) < LeastWay && MathF.Abs(speed) < LeastSpeed ? (end, 0) : (place, speed);
    }

    void RollByWheel(float delta)
    {
        // Takes a share of what is left, about a quarter at 60 frames a second, and all of it
        // below one unit so that it finishes.
        var step = wheelLeft.Length() < 1 ? wheelLeft : wheelLeft * (1 - MathF.Exp(-delta * 18));
        wheelLeft -= step;
        var back = Ends == ScrollEnds.Free ? Vector2.Zero : WayBack(step);
        // At an end the rest is dropped; otherwise it would keep pushing against it.
        if (back != Vector2.Zero) wheelLeft = Vector2.Zero;
        MoveTo(Content.AnchoredPosition + step + back);
    }

    /// <summary>How far the content, after a step, must move back to fill the view. Content smaller than the view stays at the upper left.</summary>
    Vector2 WayBack(Vector2 step)
    {
        var (content, view) = (ContentBounds, Rect.Bounds);
        var (min, max) = (content.Min + step, content.Max + step);
        // Positive moves right. Content that fits is aligned to the left; larger content moves
        // only if a gap shows at one side.
        var x = content.Width <= view.Width || min.X > view.Left ? view.Left - min.X : max.X < view.Right ? view.Right - max.X : 0;
        var y = content.Height <= view.Height || max.Y < view.Top ? view.Top - max.Y : min.Y > view.Bottom ? view.Bottom - min.Y : 0;
        var way = new Vector2(x, y) * Axes;
        // Callers compare the result with zero, so rounding errors must not count as a way.
        return new(MathF.Abs(way.X) < 0.001f ? 0 : way.X, MathF.Abs(way.Y) < 0.001f ? 0 : way.Y);
    }

    void MoveTo(Vector2 place) => Content.AnchoredPosition = place;

    void Tell()
    {
        var now = (Content.AnchoredPosition, Content.Size, Rect.Size);
        if (now == shown) return;
        shown = now;
        var (content, view, position) = (ContentBounds.Size, Rect.Size, CurrentPosition);
        // Raising Changed here would set the position through the handler from Awake, and that
        // would stop the motion being shown.
        VerticalBar?.SetSilently(position.Y, content.Y > 0 ? view.Y / content.Y : 1);
        HorizontalBar?.SetSilently(position.X, content.X > 0 ? view.X / content.X : 1);
        Scrolled?.Invoke(position);
    }
}
