namespace Vesk;

/// <summary>
/// Counts the requests to lock the input. While there are any, neither touches nor keys reach what lies behind the blocker; the
/// common dialog and the error window lie in front of it.
/// </summary>
public sealed class UILockManager : SystemInBehaver<UILockManager>
{
    int lockCount;

    /// <summary>Covers the screen; active while the input is locked.</summary>
    public required Actor LockCollider { get; init; }

    public override void Initialize()
    {
        lockCount = 0;
        UnlockUI();
    }

    /// <summary>Every lock needs its own <see cref="Unlock"/>: release it in a <c>finally</c>.</summary>
    public void Lock()
    {
        if (lockCount++ > 0) return;
        Log.Info("<color=white>ロック</color>");
        LockUI();
    }

    public void Unlock()
    {
        if (lockCount == 1) Log.Info("<color=white>アンロック</color>");
        lockCount = Math.Max(0, lockCount - 1);
        if (lockCount == 0) UnlockUI();
    }

    public int GetLockCount() => lockCount;

    /// <summary>Blocks without counting.</summary>
    public void LockUI() => LockCollider.ActiveSelf = true;

    public void UnlockUI() => LockCollider.ActiveSelf = false;
}
