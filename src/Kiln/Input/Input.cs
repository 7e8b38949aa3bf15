using System.Numerics;

namespace Kiln;

/// <summary>What is held and pressed in this frame, for code that polls instead of handling events. Places are in screen pixels, y up.</summary>
public static class Input
{
    static InputState State => KilnHost.Current.Ui.State;

    /// <summary>The first touch, or the mouse while there is none.</summary>
    public static Vector2 Place => State.Place;

    /// <summary>All current touches, and those that ended in this frame. A held mouse button counts as a touch.</summary>
    public static IReadOnlyList<Touch> Touches => State.Touches;

    /// <summary>Number of key presses and touches since the start, even those without effect: shows whether the user has been active.</summary>
    public static int Presses => State.Presses;

    /// <summary>Keys are ignored while input is blocked or text is being typed.</summary>
    public static bool IsHeld(Key key) => State.TellsKeys && State.HeldKeys.Contains(key);

    public static bool WasPressed(Key key) => State.TellsKeys && State.PressedKeys.Contains(key);

    /// <summary>Keys dropped because the window lost the focus don't count.</summary>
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
