namespace Vesk;

/// <content>
/// Every opening needs a closing; the overlay goes with the last. It goes a moment late, and an opening in that moment cancels the
/// closing, so calls in quick succession show one steady overlay and hold one lock.
/// </content>
public sealed partial class VuiUIManager
{
    const double CloseDelay = 0.1;

    readonly List<Closing> closings = [];
    int covers, balls;

    public void ConnectionOpen(bool isLock)
    {
        covers++;
        ConnectingUI.Open();
        TakeLock(isLock, forMap: false);
    }

    /// <summary>A small ball instead of the dimmed screen.</summary>
    public void ConnectionOpenForMap(bool isLock)
    {
        balls++;
        ConnectingUI.OpenForMap();
        TakeLock(isLock, forMap: true);
    }

    public void ConnectionClose(bool isUnlock) => ConnectionClose(isUnlock, forMap: covers == closings.Count(closing => !closing.ForMap) && balls > 0);

    internal void ConnectionClose(bool isUnlock, bool forMap)
    {
        var closing = new Closing { IsUnlock = isUnlock, ForMap = forMap };
        closings.Add(closing);
        Run(async () =>
        {
            await UnscaledSeconds(CloseDelay);
            if (!closings.Remove(closing)) return;
            Uncount(forMap);
            if (isUnlock) UILockManager.Instance?.Unlock();
        });
    }

    void TakeLock(bool isLock, bool forMap)
    {
        var inherits = false;
        if (closings.Find(closing => closing.ForMap == forMap) is { } closing)
        {
            closings.Remove(closing);
            Uncount(forMap);
            inherits = closing.IsUnlock;
        }
        if (isLock && !inherits) UILockManager.Instance?.Lock();
        if (!isLock && inherits) UILockManager.Instance?.Unlock();
    }

    void Uncount(bool forMap)
    {
        if (forMap) balls = Math.Max(0, balls - 1);
        else covers = Math.Max(0, covers - 1);
        if (covers == 0) ConnectingUI.CloseCover();
        if (balls == 0) ConnectingUI.CloseBall();
    }

    sealed class Closing
    {
        public required bool IsUnlock { get; init; }
        public required bool ForMap { get; init; }
    }
}
