using System.Numerics;

namespace Kiln;

/// <summary>Simulates the user's finger or mouse in tests.</summary>
/// <param name="frame">Runs a frame after each action; without it, they all happen in the next frame.</param>
public sealed class TestPointer(Action? frame = null, int pointer = InputQueue.Mouse)
{
    /// <summary>In screen pixels, y up.</summary>
    public Vector2 Place { get; private set; }

    static InputQueue Queue => KilnHost.Current.Input;

    /// <summary>Presses and releases in the control's middle.</summary>
    public void Click(Component control)
    {
        Press(control);
        Release();
    }

    public void Press(Component control) => Press(control.Rect.ScreenCenter());

    public void Press(Vector2 place)
    {
        Place = place;
        Queue.PointerDown(pointer, place);
        frame?.Invoke();
    }

    public void MoveTo(Component control) => MoveTo(control.Rect.ScreenCenter());

    public void MoveTo(Vector2 place)
    {
        Place = place;
        Queue.PointerMove(pointer, place);
        frame?.Invoke();
    }

    /// <summary>Moves by canvas units, so that tests don't depend on the window's size.</summary>
    public void MoveBy(Vector2 units, int steps = 1)
    {
        for (var i = 0; i < steps; i++) MoveTo(Place + units * Canvas.PixelsPerUnit / steps);
    }

    public void Release()
    {
        Queue.PointerUp(pointer, Place);
        frame?.Invoke();
    }

    /// <summary>Presses in the control's middle, moves in even steps and releases.</summary>
    public void Drag(Component control, Vector2 units, int steps = 5)
    {
        Press(control);
        MoveBy(units, steps);
        Release();
    }
}
