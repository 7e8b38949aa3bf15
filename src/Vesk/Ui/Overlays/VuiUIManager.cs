namespace Vesk;

/// <summary>The overlays that tell the user to wait, and the cover that hides the switch between scenes.</summary>
public sealed partial class VuiUIManager : SystemInBehaver<VuiUIManager>
{
    /// <summary>How many seconds the cover takes to close, and to open.</summary>
    public const float CoverTime = 0.35f;

    Tween? guardFade;
    bool isGuardLocked, isGuardWanted;

    public required ConnectingUI ConnectingUI { get; init; }
    public required Curtain FlickeringGuard { get; init; }
    public required MoviePlayer LoadingVideo { get; init; }
    public AppUpdateDialog? AppUpdateDialog { get; init; }

    /// <summary>The cover is still closing, and what lies behind it can be seen.</summary>
    public bool IsCovering => isGuardWanted && !FlickeringGuard.IsClosed;

    protected override void Awake()
    {
        base.Awake();
        KilnSceneManager.OpenOverlay = CallOverlay.Open;
        KilnSceneManager.IsCovering = static () => Instance is { IsCovering: true };
    }

    public override void Initialize() => Run(async () =>
    {
        await PlayStartUpMovie();
        OpenFlickeringPrevention(0, true);
        ConnectionOpen(true);
        IsInitialized = true;
    });

    /// <summary>
    /// Shows or removes the cover. It holds one input lock from the moment it appears until it is gone, and releases nobody else's.
    /// The last call counts.
    /// </summary>
    public void OpenFlickeringPrevention(float duration, bool open)
    {
        guardFade?.Kill();
        isGuardWanted = open;
        if (duration == 0) FlickeringGuard.Alpha = open ? 1 : 0;
        else if (open && !FlickeringGuard.IsClosed) UiSound.Play("Battle_Swish");
        var fade = guardFade = Tweens.Value(FlickeringGuard, () => FlickeringGuard.Alpha, alpha => FlickeringGuard.Alpha = alpha, open ? 1 : 0, duration).Ease(Ease.InOutSine).Unscaled();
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

    /// <summary>The server requires a newer version.</summary>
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
