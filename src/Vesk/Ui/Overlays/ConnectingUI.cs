namespace Vesk;

/// <summary>Says that the game waits for the server: over a dimmed screen, or as a small ball that leaves the map alone.</summary>
public sealed class ConnectingUI : Component
{
    /// <summary>Everything of the dimmed style.</summary>
    public required Actor Cover { get; init; }

    public required Label CommentText { get; init; }

    /// <summary>The ball of the map style.</summary>
    public required Actor Ball { get; init; }

    public bool IsOpen => Cover.ActiveSelf || Ball.ActiveSelf;

    public void Open()
    {
        CommentText.Text = GameText.GetText("Label_Overlay_Connecting");
        Cover.ActiveSelf = true;
    }

    public void OpenForMap() => Ball.ActiveSelf = true;

    public void CloseCover() => Cover.ActiveSelf = false;

    public void CloseBall() => Ball.ActiveSelf = false;
}
