namespace Vesk;

/// <summary>The overlays that tell the user to wait, and the cover that hides the switch between scenes.</summary>
public sealed partial class VuiUIManager : SystemInBehaver<VuiUIManager>
{
    Tween? guardFade;
    bool isGuardLocked;

    public required ConnectingUI ConnectingUI { get; init; }
    public required LoadingUI LoadingUI { get; init; }
    public required CanvasGroup FlickeringGuard { get; init; }
    public required MoviePlayer LoadingVideo { get; init; }
    public AppUpdateDialog? AppUpdateDialog { get; init; }

    public override void Initialize() => Run(async () =>
    {
        await PlayStartUpMovie();
        OpenFlickeringPrevention(0, true);
        ConnectionOpen(true);
        IsInitialized = true;
    });

    public void LoadingOpen(bool isLock)
    {
        LoadingUI.Open();
        if (isLock) UILockManager.Instance?.Lock();
    }

    public void LoadingClose(bool isUnlock)
    {
        LoadingUI.Close();
        if (isUnlock) UILockManager.Instance?.Unlock();
    }

    /// <summary>
    /// Fades the cover in or out. It holds one lock from the moment it comes until it has faded, and touches nobody else's. The
    /// last call counts.
    /// </summary>
    public void OpenFlickeringPrevention(float duration, bool open)
    {
        guardFade?.Kill();
        var fade = guardFade = FlickeringGuard.FadeTo(open ? 1 : 0, duration).Unscaled();
        if (open) LockGuard(true);
        else Run(async () =>
        {
            await Own(fade.Over);
            if (guardFade == fade) LockGuard(false);
        });
    }

    void LockGuard(bool isLocked)
    {
        if (isGuardLocked == isLocked) return;
        isGuardLocked = isLocked;
        if (isLocked) UILockManager.Instance?.Lock();
        else UILockManager.Instance?.Unlock();
    }

    /// <summary>The server wants a newer game.</summary>
    public void OpenAppUpdateDialog()
    {
        ConnectionClose(true);
        AppUpdateDialog.Live()?.OnOpen(() =>
        {
            KilnStoreOpener.OpenStore();
            SystemBuilder.ForceReboot();
        });
    }

    async Task PlayStartUpMovie()
    {
        var isOver = false;
        LoadingVideo.Ended += () => isOver = true;
        LoadingVideo.Play();
        await Until(() => isOver);
        LoadingVideo.Actor.Destroy();
    }
}
