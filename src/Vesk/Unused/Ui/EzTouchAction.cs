/*
 * Passes a click to whatever Callback holds at that moment; null ignores it.
 */
namespace Vesk;

/// <summary>Hands a click on.</summary>
public sealed class EzTouchAction : Component, IPointerClick
{
    public Action? Callback { get; set; }

    void IPointerClick.OnPointerClick(PointerEvent e) => Callback?.Invoke();
}
