/*
 * Walks the canvases from front to back and, within each, the actor tree from the last child to
 * the first, children before their parent, so the first match is the foremost. A Probe converts
 * the screen point once per canvas, to a flat point or a ray, and then searches that canvas's
 * tree. InputBlockers add themselves to the shared Blockers list and end the walk after their own
 * canvas. Nested canvases that aren't separate are searched as part of the canvas around them, and
 * SeparateCanvasOf maps actors to canvases by the same rule.
 */
using System.Numerics;

namespace Kiln;

/// <summary>The one hit test for events and gestures alike: finds what lies under a point on the screen, foremost first.</summary>
sealed class HitTester(Canvases canvases)
{
    public List<InputBlocker> Blockers { get; } = [];

    /// <param name="seesThrough">Skips canvases that have a blocker.</param>
    public Actor? First(Vector2 place, bool seesThrough = false)
    {
        foreach (var canvas in canvases.FrontToBack)
        {
            // Skipping the whole canvas also leaves out its own buttons, so the search goes on to
            // what lies behind the blocker.
            if (seesThrough && BlockerOn(canvas) != null) continue;
            var probe = new Probe(canvas, place);
            if (probe.IsPossible && probe.Find(canvas.Actor, null) is { } hit) return hit;
            // Where the blocker's canvas has nothing at this point, its actor is the answer, so
            // the caller gets neither null nor something from behind.
            if (BlockerOn(canvas) is { } blocker) return blocker.Actor;
        }
        return null;
    }

    public List<Actor> All(Vector2 place)
    {
        var found = new List<Actor>();
        foreach (var canvas in canvases.FrontToBack)
        {
            var probe = new Probe(canvas, place);
            if (probe.IsPossible) probe.Find(canvas.Actor, found);
            // Checked after the search, so what lies on the blocker's own canvas is still listed.
            if (BlockerOn(canvas) != null) break;
        }
        return found;
    }

    /// <summary>Whether a blocker keeps input away from it.</summary>
    public bool IsBlocked(Actor actor)
    {
        if (Blockers.Count == 0) return false;
        var own = SeparateCanvasOf(actor);
        foreach (var canvas in canvases.FrontToBack)
        {
            // Must come before the blocker check: a blocker doesn't block its own canvas, only
            // those after it.
            if (canvas == own) return false;
            if (BlockerOn(canvas) != null) return true;
        }
        return false;
    }

    /// <summary>Whether an actor would be touched at a place if nothing lay in front of it.</summary>
    public bool Reaches(Actor actor, Vector2 place) =>
        SeparateCanvasOf(actor) is { IsLive: true } canvas && new Probe(canvas, place) is { IsPossible: true } probe && AllOn(canvas, probe).Contains(actor);

    /// <summary>Whether one actor is drawn over another.</summary>
    public bool IsInFront(Actor actor, Actor other)
    {
        var (mine, its) = (SeparateCanvasOf(actor), SeparateCanvasOf(other));
        if (mine == its) return ComesLater(actor, other);
        // Whichever of the two canvases turns up first is in front. If neither is in the list, the
        // answer is false.
        foreach (var canvas in canvases.FrontToBack)
            if (canvas == mine || canvas == its) return canvas == mine;
        return false;
    }

    /// <summary>
    /// Compares the paths from the root down. Where they part, the higher sibling index is in
    /// front: under one parent, anything below child 2 beats anything below child 1. If one path
    /// contains the other, the descendant wins; an actor doesn't come later than itself.
    /// </summary>
    static bool ComesLater(Actor actor, Actor other)
    {
        var (mine, its) = (PathOf(actor), PathOf(other));
        for (var i = 0; i < Math.Min(mine.Count, its.Count); i++)
            if (mine[i] != its[i]) return mine[i].SiblingIndex > its[i].SiblingIndex;
        return mine.Count > its.Count;
    }

    static List<Actor> PathOf(Actor actor)
    {
        var path = new List<Actor>();
        for (var above = actor; above != null; above = above.Parent) path.Insert(0, above);
        return path;
    }

    static List<Actor> AllOn(Canvas canvas, Probe probe)
    {
        var found = new List<Actor>();
        probe.Find(canvas.Actor, found);
        return found;
    }

    InputBlocker? BlockerOn(Canvas canvas)
    {
        foreach (var blocker in Blockers)
            if (!blocker.IsDestroyed && SeparateCanvasOf(blocker.Actor) == canvas) return blocker;
        return null;
    }

    /// <summary>
    /// Climbs out of nested canvases until one is separate; null if there is none.
    /// </summary>
    static Canvas? SeparateCanvasOf(Actor actor)
    {
        var canvas = actor.Canvas;
        while (canvas is { IsSeparate: false }) canvas = canvas.Actor.Parent?.Canvas;
        return canvas;
    }

    /// <summary>A point on the screen as one canvas sees it.</summary>
    readonly struct Probe
    {
        readonly Canvas canvas;
        readonly Vector2 point;
        readonly Ray? ray;

        public Probe(Canvas canvas, Vector2 place)
        {
            this.canvas = canvas;
            var root = canvas.Root;
            // A canvas whose camera is off or has a target can't be touched. The groups above the
            // canvas are checked here because Find starts at the canvas and looks only downwards.
            IsPossible = root.Camera is null or { IsLive: true, Target: null } && LetsThrough(canvas.Actor);
            if (!IsPossible) return;
            if (root.StandsInWorld)
            {
                IsPossible = root.Camera != null;
                ray = root.Camera?.ScreenToRay(place);
                return;
            }
            // The inverted matrix takes the screen point into the flat world, where Find converts
            // it for each rectangle.
            IsPossible = root.FillsScreen || root.Covers(place);
            Matrix3x2.Invert(root.WorldToScreen, out var toWorld);
            point = Vector2.Transform(place, toWorld);
        }

        public bool IsPossible { get; }

        /// <summary>Finds the foremost actor, or adds all of them to a list.</summary>
        public Actor? Find(Actor actor, List<Actor>? all)
        {
            if (!actor.ActiveSelf || actor.IsDestroyed) return null;
            // A nested canvas that is off hides its whole branch, and a separate one isn't part of
            // this canvas.
            if (actor.OwnCanvas is { } inner && inner != canvas && (!inner.IsLive || inner.IsSeparate)) return null;
            if (actor.OwnGroup is { IsLive: true, BlocksTouches: false }) return null;

            // Without a rectangle the place is NaN and the actor can't be hit itself, but its
            // children can still be searched.
            var local = !actor.HasRect ? new(float.NaN) : ray is { } line ? actor.Rect.OnBoard(line) : actor.Rect.FromFlatWorld(point);
            // The mask limits only the children; the actor's own hit areas are tested below either
            // way.
            if (actor.OwnMask is not { IsLive: true } mask || mask.Covers(local))
            {
                var children = actor.ChildList;
                // When collecting, the recursive calls return null, so this loop visits all the
                // children instead of stopping at the first hit.
                for (var i = children.Count - 1; i >= 0; i--)
                    if (Find(children[i], all) is { } hit) return hit;
            }
            if (!actor.HasRect || !IsCovered(actor, local)) return null;
            all?.Add(actor);
            return all == null ? actor : null;
        }

        static bool IsCovered(Actor actor, Vector2 local)
        {
            var components = actor.Components;
            for (var i = 0; i < components.Count; i++)
                if (components[i] is IHitArea area && components[i] is { IsLive: true, IsDestroyed: false } && area.Covers(local)) return true;
            return false;
        }

        static bool LetsThrough(Actor actor)
        {
            for (var above = actor.Parent; above != null; above = above.Parent)
                if (above.OwnGroup is { IsLive: true, BlocksTouches: false }) return false;
            return true;
        }
    }
}

/// <summary>Finds what lies under a point on the screen, in pixels with y up.</summary>
public static class HitTest
{
    /// <summary>The foremost actor that takes touches there.</summary>
    public static Actor? First(Vector2 place) => KilnHost.Current.Ui.Hits.First(place);

    /// <summary>All of them, the foremost first.</summary>
    public static IReadOnlyList<Actor> All(Vector2 place) => KilnHost.Current.Ui.Hits.All(place);
}
