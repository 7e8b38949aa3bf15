/*
 * Folds input events into the touches and key sets that polling code reads. BeginFrame must run
 * before the frame's events go through Take: it drops what lasted for one frame only. Ended
 * touches stay listed until then, and a key tapped within one frame shows up as both pressed and
 * released though it is no longer held.
 */
using System.Numerics;

namespace Kiln;

/// <summary>Sums up the events of a frame.</summary>
sealed class InputState
{
    readonly List<Touch> touches = [];

    public IReadOnlyList<Touch> Touches => touches;
    public HashSet<Key> HeldKeys { get; } = [];
    public HashSet<Key> PressedKeys { get; } = [];
    public HashSet<Key> ReleasedKeys { get; } = [];
    public Vector2 MousePlace { get; private set; }
    public bool TellsKeys { get; set; } = true;
    public int Presses { get; private set; }

    public Vector2 Place
    {
        get
        {
            // The mouse's other buttons have negative numbers and are passed over.
            foreach (var touch in touches)
                if (touch.Pointer >= InputQueue.Mouse) return touch.Place;
            return MousePlace;
        }
    }

    public void BeginFrame()
    {
        PressedKeys.Clear();
        ReleasedKeys.Clear();
        // Backwards, so that RemoveAt doesn't shift entries still to be visited.
        for (var i = touches.Count - 1; i >= 0; i--)
        {
            if (touches[i].Phase == TouchPhase.Ended) touches.RemoveAt(i);
            else touches[i] = touches[i] with { Phase = TouchPhase.Held, Moved = Vector2.Zero };
        }
    }

    public void Take(in InputEvent e)
    {
        switch (e.Kind)
        {
            case InputKind.PointerDown:
                Presses++;
                Follow(e);
                // A second press without a release ends the older touch, which leaves at most one
                // live touch per pointer.
                End(e.Pointer);
                touches.Add(new(e.Pointer, e.Place, Vector2.Zero, TouchPhase.Began));
                break;
            case InputKind.PointerMove:
                Follow(e);
                Move(e.Pointer, e.Place);
                break;
            case InputKind.PointerUp:
                Follow(e);
                // Before End, because Move skips ended touches and the last stretch would be lost.
                Move(e.Pointer, e.Place);
                End(e.Pointer);
                break;
            case InputKind.PointerCancel:
                End(e.Pointer);
                break;
            case InputKind.KeyDown:
                // A repeat finds the key already held and counts neither as a press nor in
                // Presses.
                if (!HeldKeys.Add(e.Key)) break;
                Presses++;
                PressedKeys.Add(e.Key);
                break;
            case InputKind.KeyUp:
                if (HeldKeys.Remove(e.Key)) ReleasedKeys.Add(e.Key);
                break;
            case InputKind.FocusLost:
                HeldKeys.Clear();
                // Over a copy, as End writes to the list.
                foreach (var touch in touches.ToArray()) End(touch.Pointer);
                break;
        }
    }

    void Follow(in InputEvent e)
    {
        // Fingers are numbered from 1 and leave the mouse where it was.
        if (e.Pointer <= InputQueue.Mouse) MousePlace = e.Place;
    }

    void Move(int pointer, Vector2 place)
    {
        for (var i = 0; i < touches.Count; i++)
        {
            var touch = touches[i];
            // Moved adds up over a frame's events: from x 10 to 13 and then 18 it becomes 3, then
            // 8.
            if (touch.Pointer == pointer && touch.Phase != TouchPhase.Ended)
                touches[i] = touch with { Place = place, Moved = touch.Moved + place - touch.Place };
        }
    }

    void End(int pointer)
    {
        for (var i = 0; i < touches.Count; i++)
            if (touches[i].Pointer == pointer) touches[i] = touches[i] with { Phase = TouchPhase.Ended };
    }
}
