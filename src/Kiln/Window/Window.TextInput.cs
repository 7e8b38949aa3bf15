/*
 * Switches SDL's text input on and off to match TextInputArea, compared once after each round of
 * steps. SDL is called only when the wanted area differs from the last one.
 */
using SDL;
using static SDL.SDL3;

namespace Kiln;

public sealed unsafe partial class Window
{
    /// <summary>
    /// Null while text input is off.
    /// </summary>
    Rect? typingAt;

    /// <summary>Accepts text input while a field wants it, and keeps the list of candidates beside the caret.</summary>
    void FollowTextInput()
    {
        var wanted = TextInputArea.Area;
        if (wanted == typingAt) return;
        // Only the change from no area starts input; an area that moves is just placed again.
        if (typingAt == null) StartTextInput();
        typingAt = wanted;
        if (wanted is { } area) Place(area);
        else SDL_StopTextInput(window);
    }

    void StartTextInput()
    {
        var type = TextInputArea.IsNumeric ? SDL_TextInputType.SDL_TEXTINPUT_TYPE_NUMBER : SDL_TextInputType.SDL_TEXTINPUT_TYPE_TEXT;
        var properties = SDL_CreateProperties();
        SDL_SetNumberProperty(properties, SDL_PROP_TEXTINPUT_TYPE_NUMBER, (long)type);
        SDL_StartTextInputWithProperties(window, properties);
        SDL_DestroyProperties(properties);
    }

    void Place(Rect area)
    {
        // From pixels, y up, to window coordinates, y down: with Height 1920, Scale 2 and Top
        // 1000, y is 460.
        var place = new SDL_Rect
        {
            x = (int)(area.Left / Scale),
            y = (int)((Height - area.Top) / Scale),
            w = (int)(area.Width / Scale),
            h = (int)(area.Height / Scale)
        };
        SDL_SetTextInputArea(window, &place, 0);
    }
}
