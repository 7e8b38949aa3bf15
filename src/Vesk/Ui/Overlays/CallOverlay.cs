namespace Vesk;

/// <summary>Shows that the game waits for the server, until it is disposed. One that outlives its run of the game leaves the next one alone.</summary>
sealed class CallOverlay : IDisposable
{
    readonly VuiUIManager? manager = VuiUIManager.Instance;
    readonly bool forMap;

    CallOverlay(bool forMap)
    {
        this.forMap = forMap;
        if (forMap) manager?.ConnectionOpenForMap(false);
        else manager?.ConnectionOpen(true);
    }

    /// <summary>Takes no input meanwhile.</summary>
    public static CallOverlay Open() => new(forMap: false);

    public static CallOverlay OpenForMap() => new(forMap: true);

    public void Dispose() => manager.Live()?.ConnectionClose(isUnlock: !forMap, forMap);
}
