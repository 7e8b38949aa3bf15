/*
 * Empties SDL's event queue before the host steps and turns each event into a call to the host's
 * input or a change of the window's state. Take picks the handler by event type; positions are
 * converted to pixels with y up on the way. Mouse buttons have fixed pointer numbers, while
 * fingers get theirs from a list that keeps a number for as long as the finger is down. Pausing is
 * decided last, from the state that the events left behind.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Kiln;

public sealed unsafe partial class Window
{
    /// <summary>Fingers on the screen; the index in the list, from 1, is the pointer's number.</summary>
    readonly List<SDL_FingerID?> fingers = [null];

    internal void TakeEvents()
    {
        SDL_Event e;
        while (SDL_PollEvent(&e)) Take(e);
        // Comes after the whole queue, so that a window minimised and restored within one batch
        // doesn't pause the game in between.
        PauseWhileUnseen();
    }

    void Take(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                // Only sets a flag: the remaining events are still taken, and Run ends afterwards.
                Close();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED or SDL_EventType.SDL_EVENT_WINDOW_RESIZED:
                // Events later in the queue are converted with the new Height and Scale.
                Measure();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                host.Display.Refresh();
                // On Wayland, being exposed or occluded stands in for being restored or minimised,
                // which it doesn't report.
                if (IsOnWayland) isMinimised = false;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_OCCLUDED:
                if (IsOnWayland) isMinimised = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                isMinimised = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
                isMinimised = false;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                host.Input.FocusLost();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                TakeMotion(e.motion);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                TakeButton(e.button);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                host.Input.Wheel(ToPlace(e.wheel.mouse_x, e.wheel.mouse_y), new(e.wheel.x, e.wheel.y));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN or SDL_EventType.SDL_EVENT_FINGER_MOTION
                or SDL_EventType.SDL_EVENT_FINGER_UP or SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                TakeFinger(e.tfinger);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                host.Input.KeyDown(e.key.key.ToKey(), e.key.mod.ToModifiers(), e.key.repeat);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP:
                host.Input.KeyUp(e.key.key.ToKey(), e.key.mod.ToModifiers());
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                host.Input.Text(ToText(e.text.text));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                TakeComposition(e.edit);
                break;
        }
    }

    void TakeMotion(in SDL_MouseMotionEvent e)
    {
        var place = ToPlace(e.x, e.y);
        host.Input.PointerMove(InputQueue.Mouse, place);
        // Each button is a pointer of its own, so a drag with the right button moves two pointers:
        // the mouse itself and the second button's.
        if (e.state.HasFlag(SDL_MouseButtonFlags.SDL_BUTTON_RMASK)) host.Input.PointerMove(InputQueue.SecondMouseButton, place);
        if (e.state.HasFlag(SDL_MouseButtonFlags.SDL_BUTTON_MMASK)) host.Input.PointerMove(InputQueue.MiddleMouseButton, place);
    }

    void TakeButton(in SDL_MouseButtonEvent e)
    {
        int? pointer = e.Button switch
        {
            SDLButton.SDL_BUTTON_LEFT => InputQueue.Mouse,
            SDLButton.SDL_BUTTON_RIGHT => InputQueue.SecondMouseButton,
            SDLButton.SDL_BUTTON_MIDDLE => InputQueue.MiddleMouseButton,
            _ => null
        };
        if (pointer == null) return;
        if (e.down) host.Input.PointerDown(pointer.Value, ToPlace(e.x, e.y));
        else host.Input.PointerUp(pointer.Value, ToPlace(e.x, e.y));
    }

    void TakeFinger(in SDL_TouchFingerEvent e)
    {
        // SDL gives fingers as fractions of the window, y down. On 1080 by 1920 pixels, (0.5,
        // 0.25) becomes (540, 1440). Scale plays no part, as Width and Height are already pixels.
        var place = new Vector2(e.x * Width, (1 - e.y) * Height);
        if (e.type == SDL_EventType.SDL_EVENT_FINGER_DOWN)
        {
            host.Input.PointerDown(PointerFor(e.fingerID), place);
            return;
        }
        var pointer = fingers.IndexOf(e.fingerID);
        // A finger without a number, for which no press was taken, is ignored.
        if (pointer < 0) return;
        if (e.type == SDL_EventType.SDL_EVENT_FINGER_MOTION)
        {
            host.Input.PointerMove(pointer, place);
            return;
        }
        // Frees the number for the next finger; the local copy still serves the call below.
        fingers[pointer] = null;
        if (e.type == SDL_EventType.SDL_EVENT_FINGER_UP) host.Input.PointerUp(pointer, place);
        else host.Input.PointerCancel(pointer);
    }

    int PointerFor(SDL_FingerID finger)
    {
        // Takes the lowest free number. The search skips index 0, whose null is a permanent filler
        // and would otherwise be handed out. If fingers 1 and 2 are down and 1 lifts, the next
        // finger becomes 1 while 2 keeps its number.
        var free = fingers.IndexOf(null, 1);
        if (free < 0)
        {
            free = fingers.Count;
            fingers.Add(null);
        }
        fingers[free] = finger;
        return free;
    }

    void TakeComposition(in SDL_TextEditingEvent e)
    {
        var text = ToText(e.text);
        // A negative start means that no cursor position is set, and goes on as -1.
        host.Input.Composition(text, e.start < 0 ? -1 : CharsOf(text, e.start));
    }

    /// <summary>Converts an index in code points to one in chars.</summary>
    static int CharsOf(string text, int letters)
    {
        // Characters outside the basic plane take two chars: in a text of "a", an emoji of one
        // code point and "b", index 2 becomes 1 + 2 = 3. An index beyond the end gives the text's
        // length.
        var chars = 0;
        foreach (var rune in text.EnumerateRunes())
        {
            if (letters-- <= 0) break;
            chars += rune.Utf16SequenceLength;
        }
        return chars;
    }

    /// <summary>
    /// Copies the text into a managed string, because SDL owns the memory; a null pointer becomes
    /// an empty string.
    /// </summary>
    static string ToText(byte* text) => Marshal.PtrToStringUTF8((nint)text) ?? "";
}
