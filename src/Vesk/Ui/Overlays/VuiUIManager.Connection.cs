namespace Vesk;

/// <summary>
/// The connecting overlay closes a moment late, and an opening in that moment takes the place of the closing: calls that follow
/// one another show one steady overlay and hold one lock.
/// </summary>
public sealed partial class VuiUIManager
{
    const double CloseDelay = 0.1;

    readonly List<Closing> closings = [];

    sealed class Closing
    {
        public required bool IsUnlock { get; init; }
    }

    public void ConnectionOpen(bool isLock)
    {
        ConnectingUI.Open();
        var inherits = false;
        if (closings.Count > 0)
        {
            inherits = closings[0].IsUnlock;
            closings.RemoveAt(0);
        }
        if (isLock && !inherits) UILockManager.Instance?.Lock();
        if (!isLock && inherits) UILockManager.Instance?.Unlock();
    }

    /// <summary>A small ball instead of the dimmed screen.</summary>
    public void ConnectionOpenForMap(bool isLock)
    {
        ConnectingUI.OpenForMap();
        if (isLock) UILockManager.Instance?.Lock();
    }

    public void ConnectionClose(bool isUnlock)
    {
        var closing = new Closing { IsUnlock = isUnlock };
        closings.Add(closing);
        Run(async () =>
        {
            await UnscaledSeconds(CloseDelay);
            if (!closings.Remove(closing)) return;
            ConnectingUI.Close();
            if (isUnlock) UILockManager.Instance?.Unlock();
        });
    }
}
