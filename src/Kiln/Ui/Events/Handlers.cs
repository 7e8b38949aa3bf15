using System.Numerics;

namespace Kiln;

// A component that implements one of these receives the user's input. Each event goes to the nearest actor that
// handles it, from the touched one upwards.

public interface IPointerDown
{
    void OnPointerDown(PointerEvent e);
}

/// <summary>Called where the press began, even if it ends elsewhere, and before the click.</summary>
public interface IPointerUp
{
    void OnPointerUp(PointerEvent e);
}

/// <summary>Pressed and released on the same actor, and not dragged by another.</summary>
public interface IPointerClick
{
    void OnPointerClick(PointerEvent e);
}

/// <summary>Goes to all actors from the touched one upwards. A touch enters when it begins.</summary>
public interface IPointerEnter
{
    void OnPointerEnter(PointerEvent e);
}

public interface IPointerExit
{
    void OnPointerExit(PointerEvent e);
}

/// <summary>A press that moved further than a shaking hand does.</summary>
public interface IBeginDrag
{
    void OnBeginDrag(PointerEvent e);
}

public interface IDrag
{
    void OnDrag(PointerEvent e);
}

public interface IEndDrag
{
    void OnEndDrag(PointerEvent e);
}

public interface IScrollWheel
{
    void OnScrollWheel(PointerEvent e);
}

/// <summary>A handler that can be disabled: it still blocks touches, but doesn't receive them.</summary>
public interface IInteractable
{
    bool Interactable { get; }
}

/// <summary>Takes drags in some directions only; others go on to the next handler above.</summary>
interface IDragChooser
{
    bool Wants(Vector2 way);
}

/// <summary>Called on a press that may become a drag, to stop any ongoing scrolling.</summary>
interface IDragAhead
{
    void OnDragAhead();
}
