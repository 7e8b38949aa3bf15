namespace Vesk;

/// <summary>Closes a panel on a flick downwards.</summary>
public sealed class FlickCloseWindow : OriginalFlickGesture
{
    public required TweenableUI BaseWindow { get; init; }

    /// <summary>Hidden when the panel has closed.</summary>
    public required Actor CloseObj { get; init; }

    protected override void Start() => OnDownComplete += () => Run(Finish);

    async Task Finish()
    {
        if (BaseWindow.IsClose()) return;
        BaseWindow.Close();
        await Own(BaseWindow.Ended);
        CloseObj.ActiveSelf = false;
    }
}
