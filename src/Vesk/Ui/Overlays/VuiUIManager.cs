namespace Vesk;

/// <summary>The overlays that tell the user to wait, and the cover that hides the switch between scenes.</summary>
public sealed partial class VuiUIManager : SystemInBehaver<VuiUIManager>
{
    Tween? guardFade;

    /// <summary>The cover holds one lock, and gives back that one only.</summary>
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

    /// <summary>Fades the cover in, which locks the input at once, or out, which unlocks it when it has faded. The last call counts.</summary>
    public void OpenFlickeringPrevention(float duration, bool open)
    {
        if (open && !isGuardLocked)
        {
            UILockManager.Instance?.Lock();
            isGuardLocked = true;
        }
        guardFade?.Kill();
        var fade = guardFade = FlickeringGuard.FadeTo(open ? 1 : 0, duration).Unscaled();
        if (open) return;
        Run(async () =>
        {
            await Own(fade.Over);
            if (fade != guardFade || !isGuardLocked) return;
            isGuardLocked = false;
            UILockManager.Instance?.Unlock();
        });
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
