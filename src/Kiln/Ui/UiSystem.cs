/*
 * Runs the interface's share of a frame. TakeInput drains the input queue and routes each event to
 * the pointers, gestures, text focus or buttons; Arrange fits and lays out the canvases, steps the
 * picture rasters and reports where text is typed. Keys press buttons by sending a pointer of
 * their own through the same routers that fingers and the mouse use.
 */
namespace Kiln;

/// <summary>The interface's own work in each frame.</summary>
sealed class UiSystem
{
    /// <summary>A pointer that no device uses.</summary>
    const int KeyPointer = int.MaxValue;

    readonly DoubleClickGuard clicks = new();
    readonly PointerRouter pointers;
    long hoveredChanges;

    /// <summary>The way out that was requested while input was blocked. It is taken afterwards, unless something else is pressed meanwhile.</summary>
    KeyRole? wayOut;

    public UiSystem()
    {
        // Canvases already exists here because initializers run before the constructor's body.
        // Hits has to come first and Focus before Buttons, as the later objects are given them.
        Hits = new(Canvases);
        Gestures = new(Hits, clicks);
        KeyRoles = new(Hits);
        Focus = new(Hits);
        Buttons = new(Hits, Focus);
        pointers = new(Hits, Focus, clicks);
    }

    public Canvases Canvases { get; } = new();
    public PictureRasters Rasters { get; } = new();
    public LayoutLoop Layouts { get; } = new();
    public InputState State { get; } = new();
    public HitTester Hits { get; }
    public GestureRouter Gestures { get; }
    public KeyRoles KeyRoles { get; }
    public TextFocus Focus { get; }
    public ButtonFocus Buttons { get; }

    /// <summary>Grows whenever something on any canvas has changed.</summary>
    public long Changes { get; set; }

    public void TakeInput()
    {
        State.BeginFrame();
        pointers.CancelBlocked();
        Gestures.LoseBlocked();
        while (KilnHost.Current.Input.TryTake(out var e))
        {
            // The state is updated before routing, so whatever reacts to the event already finds
            // it there.
            State.Take(e);
            Route(e);
        }
        // A change on a canvas can put something else under a mouse that hasn't moved, and no
        // event would tell.
        if (hoveredChanges != Changes) pointers.LookAgain(State.MousePlace);
        // Stored after the look, so changes made by the look itself don't cause another one in the
        // next frame.
        hoveredChanges = Changes;
        if (wayOut != null && Hits.Blockers.Count == 0) LeaveLate();
        // Worked out last, so a field or blocker that came or went during this frame's events
        // already counts.
        State.TellsKeys = Focus.Field == null && Hits.Blockers.Count == 0;
    }

    public void Arrange()
    {
        Canvases.FitScreen();
        Layouts.Arrange();
        Rasters.Step();
        // Follows the layout, so that the caret's reported place matches what was just arranged.
        Focus.TellPlace();
    }

    public void Shutdown() => Rasters.Clear();

    void Route(in InputEvent e)
    {
        switch (e.Kind)
        {
            // Pointer events with a number below InputQueue.Mouse match no case and are dropped.
            case InputKind.PointerDown when e.Pointer >= InputQueue.Mouse:
                wayOut = null;
                Buttons.Clear();
                clicks.Begin(e.Place);
                pointers.Down(e.Pointer, e.Place);
                Gestures.Down(e.Pointer, e.Place);
                break;
            case InputKind.PointerMove when e.Pointer >= InputQueue.Mouse:
                pointers.Move(e.Pointer, e.Place);
                Gestures.Move(e.Pointer, e.Place);
                break;
            case InputKind.PointerUp when e.Pointer >= InputQueue.Mouse:
                pointers.Up(e.Pointer, e.Place);
                Gestures.Up(e.Pointer, e.Place);
                break;
            case InputKind.PointerCancel when e.Pointer >= InputQueue.Mouse:
                pointers.Cancel(e.Pointer);
                Gestures.Lose(e.Pointer);
                break;
            case InputKind.Wheel:
                pointers.Wheel(e.Place, e.Steps);
                break;
            case InputKind.KeyDown:
                Press(e);
                break;
            case InputKind.Text:
                Focus.Type(e.Text!);
                break;
            case InputKind.Composition:
                Focus.Compose(e.Text!, e.Caret);
                break;
            case InputKind.FocusLost:
                pointers.CancelAll();
                Gestures.LoseAll();
                break;
        }
    }

    void Press(in InputEvent e)
    {
        // Repeats don't count as a new press: holding Escape would otherwise cancel the request
        // that its first press made.
        if (!e.IsRepeat) wayOut = null;
        // Tab skips the text field and steps on with each repeat. Other keys go to the field
        // first, repeats included, and only a first press that it doesn't take gets further.
        if (e.Key == Key.Tab) Buttons.Step((e.Modifiers & KeyModifiers.Shift) != 0 ? -1 : 1);
        else if (Focus.Press(e.Key, e.Modifiers) || e.IsRepeat) return;
        Buttons.Heed(e.Key);
        if (e.Key == Key.Escape) Leave();
        if (e.Key == Key.Enter) Tap(Buttons.Button ?? KeyRoles.Find(KeyMeaning.Confirm));
    }

    /// <summary>Goes back one step; if that isn't possible, clears the focus.</summary>
    void Leave()
    {
        if (KeyRoles.Find(KeyMeaning.Leave) is { } way) Tap(way);
        else if (Hits.Blockers.Count > 0) wayOut = KeyRoles.Find(KeyMeaning.Leave, seesThrough: true);
        else Buttons.Clear();
    }

    void LeaveLate()
    {
        // Taken only if the search, now without blockers, finds the same component. The request is
        // dropped either way, so it isn't tried again in the next frame.
        if (KeyRoles.Find(KeyMeaning.Leave) == wayOut) Tap(wayOut);
        wayOut = null;
    }

    /// <summary>Touches a button as a finger would.</summary>
    void Tap(Component? button)
    {
        if (button == null) return;
        var place = button.Rect.ScreenCenter();
        // A pointer press passes its place here; a key has none to pass.
        clicks.Begin(null);
        // The whole press and release happens at once, with the pointers before the gestures each
        // time, as in Route.
        pointers.Down(KeyPointer, place);
        Gestures.Down(KeyPointer, place);
        pointers.Up(KeyPointer, place);
        Gestures.Up(KeyPointer, place);
    }
}
