namespace Vesk;

/// <summary>Shows that the game is waiting for the server: over a dimmed screen, or as a small ball that leaves the map usable.</summary>
public sealed class ConnectingUI : Component
{
    /// <summary>Everything in the dimmed style.</summary>
    public required LateCover Cover { get; init; }

    public required Label CommentText { get; init; }

    /// <summary>The ball in the map style.</summary>
    public required LateCover Ball { get; init; }

    public required Image BallPicture { get; init; }

    public bool IsOpen => Cover.IsOpen || Ball.IsOpen;

    public void Open()
    {
        CommentText.Text = GameText.GetText("Label_Overlay_Connecting");
        Cover.Open();
    }

    public void OpenForMap() => Ball.Open();

    public void CloseCover() => Cover.Close();

    public void CloseBall() => Ball.Close();

    /// <summary>One turning ball is enough.</summary>
    protected override void Update() => BallPicture.Alpha = Cover.IsOpen ? 0 : 1;
}
