using System.Numerics;

namespace Kiln;

/// <summary>
/// What is held and pressed in this frame, for those who ask instead of being told. Places are pixels of the screen, y up.
/// </summary>
public static class Input
{
    static InputState State => KilnHost.Current.Ui.State;

    /// <summary>The first touch, or the mouse while there is none.</summary>
    public static Vector2 Place => State.Place;

    /// <summary>All that touch the screen, and those that left it in this frame. A held mouse button is a touch.</summary>
    public static IReadOnlyList<Touch> Touches => State.Touches;

    /// <summary>Keys and touches since the start, also those that reached nothing: tells whether the user has done anything in between.</summary>
    public static int Presses => State.Presses;

    /// <summary>Keys don't count while input is blocked or a text is being typed.</summary>
    public static bool IsHeld(Key key) => State.TellsKeys && State.HeldKeys.Contains(key);

    public static bool WasPressed(Key key) => State.TellsKeys && State.PressedKeys.Contains(key);

    /// <summary>By the user: a window that is left lets go of all keys, and none was.</summary>
    public static bool WasReleased(Key key) => State.TellsKeys && State.ReleasedKeys.Contains(key);
}

public enum TouchPhase
{
    Began,
    Held,
    Ended
}

/// <param name="Pointer">See <see cref="InputQueue"/>.</param>
/// <param name="Moved">Since the last frame.</param>
public readonly record struct Touch(int Pointer, Vector2 Place, Vector2 Moved, TouchPhase Phase);
