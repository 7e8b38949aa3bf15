/*
 * Translates SDL's key codes and modifier flags into Kiln's own, so that the window's key events
 * reach the input queue free of SDL types.
 */
using SDL;
using static SDL.SDL_Keycode;

namespace Kiln;

static class KeyCodes
{
    /// <summary>
    /// The ranges add an offset, so Key must number its letters, digits and function keys
    /// consecutively: SDLK_KP_3 becomes D1 + 2, which is D3. Keypad zero needs its own case because
    /// SDL numbers it after keypad nine.
    /// </summary>
    public static Key ToKey(this SDL_Keycode code) => code switch
    {
        >= SDLK_A and <= SDLK_Z => Key.A + (int)(code - SDLK_A),
        >= SDLK_0 and <= SDLK_9 => Key.D0 + (int)(code - SDLK_0),
        >= SDLK_F1 and <= SDLK_F12 => Key.F1 + (int)(code - SDLK_F1),
        >= SDLK_KP_1 and <= SDLK_KP_9 => Key.D1 + (int)(code - SDLK_KP_1),
        SDLK_KP_0 => Key.D0,
        SDLK_RETURN or SDLK_KP_ENTER or SDLK_RETURN2 => Key.Enter,
        SDLK_ESCAPE or SDLK_AC_BACK => Key.Escape,
        SDLK_BACKSPACE => Key.Backspace,
        SDLK_TAB or SDLK_LEFT_TAB => Key.Tab,
        SDLK_SPACE => Key.Space,
        SDLK_DELETE => Key.Delete,
        SDLK_INSERT => Key.Insert,
        SDLK_LEFT => Key.Left,
        SDLK_RIGHT => Key.Right,
        SDLK_UP => Key.Up,
        SDLK_DOWN => Key.Down,
        SDLK_HOME => Key.Home,
        SDLK_END => Key.End,
        SDLK_PAGEUP => Key.PageUp,
        SDLK_PAGEDOWN => Key.PageDown,
        SDLK_PLUS or SDLK_KP_PLUS => Key.Plus,
        SDLK_MINUS or SDLK_KP_MINUS => Key.Minus,
        SDLK_COMMA => Key.Comma,
        SDLK_PERIOD or SDLK_KP_PERIOD => Key.Period,
        SDLK_SLASH or SDLK_KP_DIVIDE => Key.Slash,
        SDLK_LSHIFT or SDLK_RSHIFT => Key.Shift,
        SDLK_UNKNOWN => Key.None,
        _ => Key.Other
    };

    public static KeyModifiers ToModifiers(this SDL_Keymod mod) =>
        (Has(mod, SDL_Keymod.SDL_KMOD_SHIFT) ? KeyModifiers.Shift : 0)
        | (Has(mod, SDL_Keymod.SDL_KMOD_CTRL) ? KeyModifiers.Control : 0)
        | (Has(mod, SDL_Keymod.SDL_KMOD_ALT) ? KeyModifiers.Alt : 0)
        | (Has(mod, SDL_Keymod.SDL_KMOD_GUI) ? KeyModifiers.Meta : 0);

    /// <summary>
    /// SDL's combined flags hold a left and a right bit. Either must do, so this tests for any
    /// shared bit; HasFlag would demand both Shift keys at once.
    /// </summary>
    static bool Has(SDL_Keymod mod, SDL_Keymod wanted) => (mod & wanted) != 0;
}
