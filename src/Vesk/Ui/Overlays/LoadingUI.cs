/*
 * Switches a cover with a loading text on and off without counting, so one Close undoes any number
 * of Opens.
 */
namespace Vesk;

/// <summary>Covers the change between two large scenes.</summary>
public sealed class LoadingUI : Component
{
    public required Actor Cover { get; init; }
    public required Label LoadingText { get; init; }

    public void Open()
    {
        LoadingText.Text = GameText.GetText("Label_Overlay_Loading");
        Cover.ActiveSelf = true;
    }

    public void Close() => Cover.ActiveSelf = false;
}
