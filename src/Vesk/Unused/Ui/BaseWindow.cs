namespace Vesk;

/// <summary>A panel that can be dimmed while something else must be dealt with first.</summary>
public sealed class BaseWindow : TweenableUI
{
    /// <summary>Dims the window.</summary>
    public required Actor Filter { get; init; }

    public void SetActive(bool active)
    {
        Interactable = active;
        Filter.ActiveSelf = !active;
    }
}
