namespace Vesk;

/// <summary>Shows that the game is waiting for the server, until it is disposed. If it outlives its run, it leaves the next one alone.</summary>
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

    /// <summary>Blocks input meanwhile.</summary>
    public static CallOverlay Open() => new(forMap: false);

    public static CallOverlay OpenForMap() => new(forMap: true);

    public void Dispose() => manager.Live()?.ConnectionClose(isUnlock: !forMap, forMap);
}
