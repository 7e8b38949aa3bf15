using System.Numerics;

namespace Kiln;

/// <summary>
/// Events from the input devices, in order, until the next frame takes them. The window fills it, and so do tests. Places are in
/// screen pixels, y up: 0, 0 is the lower left corner. Use it on the main thread.
/// </summary>
public sealed class InputQueue
{
    /// <summary>The mouse with its first button. Touches are numbered from 1.</summary>
    public const int Mouse = 0;

    /// <summary>The mouse while its second or middle button is held: these press no controls, but <see cref="Input"/> reports them.</summary>
    public const int SecondMouseButton = -1;

    public const int MiddleMouseButton = -2;

    readonly Queue<InputEvent> events = [];

    internal InputQueue()
    {
    }

    public void PointerDown(int pointer, Vector2 place) => events.Enqueue(new(InputKind.PointerDown) { Pointer = pointer, Place = place });

    /// <summary>Also for the mouse while no button is held.</summary>
    public void PointerMove(int pointer, Vector2 place) => events.Enqueue(new(InputKind.PointerMove) { Pointer = pointer, Place = place });

    public void PointerUp(int pointer, Vector2 place) => events.Enqueue(new(InputKind.PointerUp) { Pointer = pointer, Place = place });

    /// <summary>The device cancelled the touch: it is released without a click.</summary>
    public void PointerCancel(int pointer) => events.Enqueue(new(InputKind.PointerCancel) { Pointer = pointer });

    /// <param name="steps">Notches; up and right are positive.</param>
    public void Wheel(Vector2 place, Vector2 steps) => events.Enqueue(new(InputKind.Wheel) { Place = place, Steps = steps });

    public void KeyDown(Key key, KeyModifiers modifiers = KeyModifiers.None, bool isRepeat = false) =>
        events.Enqueue(new(InputKind.KeyDown) { Key = key, Modifiers = modifiers, IsRepeat = isRepeat });

    public void KeyUp(Key key, KeyModifiers modifiers = KeyModifiers.None) => events.Enqueue(new(InputKind.KeyUp) { Key = key, Modifiers = modifiers });

    /// <summary>Finished text, typed or composed.</summary>
    public void Text(string text) => events.Enqueue(new(InputKind.Text) { Text = text });

    /// <summary>Text that is still being composed and may change; empty text ends the composition.</summary>
    /// <param name="caret">The caret's position in the text, in chars; negative means the end.</param>
    public void Composition(string text, int caret = -1) => events.Enqueue(new(InputKind.Composition) { Text = text, Caret = caret });

    /// <summary>The window lost the focus: everything held is released without a click.</summary>
    public void FocusLost() => events.Enqueue(new(InputKind.FocusLost));

    internal bool TryTake(out InputEvent taken) => events.TryDequeue(out taken);
}

enum InputKind
{
    PointerDown,
    PointerMove,
    PointerUp,
    PointerCancel,
    Wheel,
    KeyDown,
    KeyUp,
    Text,
    Composition,
    FocusLost
}

readonly record struct InputEvent(InputKind Kind)
{
    public int Pointer { get; init; }
    public Vector2 Place { get; init; }
    public Vector2 Steps { get; init; }
    public Key Key { get; init; }
    public KeyModifiers Modifiers { get; init; }
    public bool IsRepeat { get; init; }
    public string? Text { get; init; }
    public int Caret { get; init; }
}
