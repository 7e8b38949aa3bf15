/*
 * Keeps one Press for each held pointer and a list of hovered actors for each pointer that has
 * entered something. Down fixes which actors handle the press, Move may turn it into a drag, and
 * Up or Cancel removes it and tells those same actors that it has ended. Move also works without a
 * press, for hovering. Handlers run in the middle of these methods and may cause other presses to
 * be cancelled, so entries are removed before their ending is told, and loops that cancel run over
 * copies.
 */
using System.Numerics;

namespace Kiln;

/// <summary>Turns what pointers do into events for the components under them.</summary>
sealed class PointerRouter(HitTester hits, TextFocus focus, DoubleClickGuard clicks)
{
    /// <summary>How far a press may move before it becomes a drag, in canvas units.</summary>
    const float DragThreshold = 20;

    readonly Dictionary<int, Press> presses = [];
    /// <summary>
    /// Actors that were told of entering, by pointer, nearest first, so that they can be told of
    /// leaving.
    /// </summary>
    readonly Dictionary<int, List<Actor>> entered = [];

    public void Down(int pointer, Vector2 place)
    {
        // A second press without a release ends the first one properly, so its handlers aren't
        // left waiting.
        if (presses.ContainsKey(pointer)) Cancel(pointer);
        var hit = hits.First(place);
        var e = new PointerEvent { Pointer = pointer, Place = place, Start = place, Hit = hit };
        Enter(e);
        focus.PressedOn(hit);
        var press = presses[pointer] = new(place)
        {
            Pressed = IfInteractable(hit.HandlerOf<IPointerDown>()),
            Clicked = IfInteractable(hit.HandlerOf<IPointerClick>()),
            Dragged = IfInteractable(DragHandlerOf(hit))
        };
        // A refused click also drops the press if the same actor would take both. If another actor
        // takes the press, that one still gets it.
        if (press.Clicked != null && !clicks.Allows(press.Clicked)) (press.Pressed, press.Clicked) = (press.Pressed == press.Clicked ? null : press.Pressed, null);
        press.Dragged.Tell<IDragAhead>(e, static (handler, _) => handler.OnDragAhead());
        press.Pressed.Tell<IPointerDown>(e, static (handler, e) => handler.OnPointerDown(e));
        // Set only after the press was told. An actor that handles clicks and drags but not
        // presses now counts as pressed, so BeginDrag sees that it is the one dragging and keeps
        // its click. CancelBlocked also gets an actor to check.
        press.Pressed ??= press.Clicked;
    }

    public void Move(int pointer, Vector2 place)
    {
        presses.TryGetValue(pointer, out var press);
        var e = new PointerEvent { Pointer = pointer, Place = place, Start = press?.Start ?? place, Moved = press == null ? default : place - press.Place, Hit = hits.First(place) };
        Enter(e);
        if (press == null) return;
        // Updated even below the drag threshold, so Moved is measured from the previous move and
        // not from the start.
        press.Place = place;
        if (press.Dragged == null) return;
        if (!press.IsDragging)
        {
            // Measured from the start, not along the path: at 2 pixels per unit the press must get
            // 40 pixels away. The move that does so tells both the beginning of the drag and its
            // first step.
            if (Vector2.Distance(place, press.Start) < DragThreshold * Canvas.PixelsPerUnit) return;
            BeginDrag(press, e);
        }
        press.Dragged.Tell<IDrag>(e, static (handler, e) => handler.OnDrag(e));
    }

    public void Up(int pointer, Vector2 place)
    {
        // A release at a new place counts as a move first, so a quick swipe still becomes a drag.
        // A handler may cancel the press during that move, hence the second lookup.
        if (presses.TryGetValue(pointer, out var held) && held.Place != place) Move(pointer, place);
        if (!presses.Remove(pointer, out var press)) return;
        var hit = hits.First(place);
        var e = new PointerEvent { Pointer = pointer, Place = place, Start = press.Start, Moved = place - press.Place, Hit = hit };
        press.Pressed.Tell<IPointerUp>(e, static (handler, e) => handler.OnPointerUp(e), evenIfOff: true);
        // The release must lead to the same click handler as the press did. Clicked is null if the
        // click was refused or another actor took the drag.
        if (press.Clicked.IsAlive() && press.Clicked == hit.HandlerOf<IPointerClick>())
            press.Clicked.Tell<IPointerClick>(e, static (handler, e) => handler.OnPointerClick(e));
        if (press.IsDragging) press.Dragged.Tell<IEndDrag>(e, static (handler, e) => handler.OnEndDrag(e), evenIfOff: true);
        // A lifted finger no longer hovers, while the mouse stays where it is.
        if (pointer != InputQueue.Mouse) Leave(e);
    }

    /// <summary>Releases it without a click.</summary>
    public void Cancel(int pointer)
    {
        if (!presses.Remove(pointer, out var press)) return;
        var e = new PointerEvent { Pointer = pointer, Place = press.Place, Start = press.Start };
        press.Pressed.Tell<IPointerUp>(e, static (handler, e) => handler.OnPointerUp(e), evenIfOff: true);
        if (press.IsDragging) press.Dragged.Tell<IEndDrag>(e, static (handler, e) => handler.OnEndDrag(e), evenIfOff: true);
        // This ends hovering for the mouse too. LookAgain then ignores it until the next Move or
        // Down.
        Leave(e);
    }

    public void CancelAll()
    {
        foreach (var pointer in presses.Keys.ToArray()) Cancel(pointer);
    }

    public void Wheel(Vector2 place, Vector2 steps)
    {
        var hit = hits.First(place);
        var e = new PointerEvent { Pointer = InputQueue.Mouse, Place = place, Wheel = steps, Hit = hit };
        // If the nearest wheel handler is disabled, the event ends there and isn't passed further
        // up.
        hit.HandlerOf<IScrollWheel>().Tell<IScrollWheel>(e, static (handler, e) => handler.OnScrollWheel(e));
    }

    /// <summary>Cancels presses that are now behind a newly enabled blocker.</summary>
    public void CancelBlocked()
    {
        if (hits.Blockers.Count == 0 || presses.Count == 0) return;
        // The pressed actor decides; the drag handler does so only if nothing was pressed.
        foreach (var (pointer, press) in presses.ToArray())
            if ((press.Pressed ?? press.Dragged).Live() is { } held && hits.IsBlocked(held)) Cancel(pointer);
    }

    /// <summary>Updates hovering for things that move under a resting mouse.</summary>
    public void LookAgain(Vector2 mouse)
    {
        if (entered.ContainsKey(InputQueue.Mouse)) Enter(new() { Pointer = InputQueue.Mouse, Place = mouse, Hit = hits.First(mouse) });
    }

    /// <summary>
    /// A nearest handler in a disabled group gives null; handlers above it aren't tried instead.
    /// </summary>
    static Actor? IfInteractable(Actor? actor) => actor != null && Handling.IsInteractable(actor) ? actor : null;

    /// <summary>A swipe along a list scrolls the list; one across it turns the pages around it.</summary>
    static Actor ChooseDragHandler(Actor nearest, Vector2 way)
    {
        // A drag handler without a chooser takes any direction. If all of them decline, the
        // nearest one gets the drag after all.
        for (var actor = nearest; actor != null; actor = DragHandlerOf(actor.Parent))
            if (actor.Get<IDragChooser>() is not { } chooser || chooser.Wants(way)) return actor;
        return nearest;
    }

    static Actor? DragHandlerOf(Actor? actor)
    {
        for (; actor != null; actor = actor.Parent)
            if (Handling.Handles<IDrag>(actor) || Handling.Handles<IBeginDrag>(actor)) return actor;
        return null;
    }

    /// <summary>When another actor takes the drag, the pressed one is released without a click.</summary>
    static void BeginDrag(Press press, PointerEvent e)
    {
        press.IsDragging = true;
        press.Dragged = ChooseDragHandler(press.Dragged!, e.Place - press.Start);
        // Releasing comes before the drag begins, so the two actors never hold the press together.
        // A slider that was pressed and takes the drag itself stays pressed.
        if (press.Pressed != press.Dragged)
        {
            press.Pressed.Tell<IPointerUp>(e, static (handler, e) => handler.OnPointerUp(e), evenIfOff: true);
            press.Pressed = press.Clicked = null;
        }
        press.Dragged.Tell<IBeginDrag>(e, static (handler, e) => handler.OnBeginDrag(e));
    }

    /// <summary>
    /// Tells only the differences: moving from one button to another in the same panel exits the
    /// first and enters the second, while the panel hears nothing. Exits come before enters and
    /// reach disabled handlers too.
    /// </summary>
    void Enter(PointerEvent e)
    {
        if (!entered.TryGetValue(e.Pointer, out var before)) entered[e.Pointer] = before = [];
        var now = new List<Actor>();
        for (var actor = e.Hit; actor != null; actor = actor.Parent)
            if (Handling.Handles<IPointerEnter>(actor) || Handling.Handles<IPointerExit>(actor)) now.Add(actor);
        foreach (var actor in before)
            if (!now.Contains(actor)) actor.Tell<IPointerExit>(e, static (handler, e) => handler.OnPointerExit(e), evenIfOff: true);
        entered[e.Pointer] = now;
        foreach (var actor in now)
            if (!before.Contains(actor)) actor.Tell<IPointerEnter>(e, static (handler, e) => handler.OnPointerEnter(e));
    }

    void Leave(PointerEvent e)
    {
        if (!entered.Remove(e.Pointer, out var before)) return;
        foreach (var actor in before) actor.Tell<IPointerExit>(e, static (handler, e) => handler.OnPointerExit(e), evenIfOff: true);
    }

    /// <summary>A held pointer and the actors that handle it.</summary>
    sealed class Press(Vector2 start)
    {
        public Vector2 Start { get; } = start;
        public Vector2 Place { get; set; } = start;
        public Actor? Pressed { get; set; }
        public Actor? Clicked { get; set; }
        public Actor? Dragged { get; set; }
        public bool IsDragging { get; set; }
    }
}
