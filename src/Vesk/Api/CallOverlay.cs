namespace Vesk.Api;

/// <summary>Shows that the game waits for the server, until it is disposed.</summary>
sealed class CallOverlay : IDisposable
{
    /// <summary>A call that outlives a reboot has nothing to close in the new run.</summary>
    readonly VuiUIManager? manager = VuiUIManager.Instance;
    readonly bool isLock;

    CallOverlay(bool isLock) => this.isLock = isLock;

    /// <summary>Takes no input meanwhile.</summary>
    public static CallOverlay Open()
    {
        VuiUIManager.Instance?.ConnectionOpen(true);
        return new(isLock: true);
    }

    public static CallOverlay OpenForMap()
    {
        VuiUIManager.Instance?.ConnectionOpenForMap(false);
        return new(isLock: false);
    }

    public void Dispose() => manager.Live()?.ConnectionClose(isLock);
}
