using SDL;
using static SDL.SDL3;

namespace Kiln;

/// <summary>Starts and ends SDL's subsystems, one at a time, since several threads may ask for them.</summary>
static class Sdl
{
    static readonly Lock gate = new();

    public static bool TryStart(SDL_InitFlags part)
    {
        lock (gate) return SDL_InitSubSystem(part);
    }

    public static void End(SDL_InitFlags part)
    {
        lock (gate) SDL_QuitSubSystem(part);
    }

    public static string Error => SDL_GetError() is { Length: > 0 } text ? text : "no reason given";

    public static void Hint(ReadOnlySpan<byte> name, string value) => SDL_SetHint(System.Text.Encoding.UTF8.GetString(name), value);
}
