using System.Numerics;
using System.Runtime.CompilerServices;

namespace Vesk;

/// <summary>
/// A panel that opens and closes itself, and can be awaited: <c>panel.Close(); await Own(panel.Ended);</c>. While it moves it
/// takes all touches and passes none on. An animation that is interrupted first jumps to its end, callbacks and waiters included.
/// </summary>
public class TweenableUI : Component
{
    CanvasGroup? canvasGroup;
    Sequence? sequence;
    TaskCompletionSource? ended;
    Vector2 place;
    Vector2? beginPosition, idlePosition, endPosition;

    /// <summary>Never changes whether it takes touches.</summary>
    public bool IgnoreRaycast { get; init; }

    /// <summary>Never changes whether what is on it can be used.</summary>
    public bool IgnoreInteractable { get; init; }

    /// <summary>Whether it is open when it starts.</summary>
    public bool DefaultOpen { get; init; }

    public OpenCloseType OpenType { get; set; } = OpenCloseType.Fade;

    /// <summary>If null, <see cref="CustomEasingOpen"/> is used.</summary>
    public Ease? OpenEaseType { get; set; } = Ease.InOutCirc;

    public float OpenTime { get; set; } = 0.2f;
    public Func<float, float>? CustomEasingOpen { get; set; }
    public OpenCloseType CloseType { get; set; } = OpenCloseType.Fade;

    /// <summary>If null, <see cref="CustomEasingClose"/> is used.</summary>
    public Ease? CloseEaseType { get; set; } = Ease.InOutCirc;

    public float CloseTime { get; set; } = 0.2f;
    public Func<float, float>? CustomEasingClose { get; set; }

    /// <summary>Where it rests while it is open: where it was placed, unless set otherwise.</summary>
    public Vector2 IdlePosition
    {
        get => idlePosition ?? place;
        set => idlePosition = value;
    }

    /// <summary>Where a move begins.</summary>
    public Vector2 BeginPosition
    {
        get => beginPosition ?? IdlePosition + MoveFrom;
        set => beginPosition = value;
    }

    /// <summary>Where a move ends.</summary>
    public Vector2 EndPosition
    {
        get => endPosition ?? IdlePosition + MoveFrom;
        set => endPosition = value;
    }

    /// <summary>How far from its place it appears and disappears, unless <see cref="BeginPosition"/> and <see cref="EndPosition"/> are set.</summary>
    public Vector2 MoveFrom { get; init; }

    public Vector3 StartScale { get; set; }
    public Vector3 IdleScale { get; set; } = Vector3.One;
    public Vector3 EndScale { get; set; }

    public UIState State { get; private set; }

    public bool Initialized { get; private set; }

    /// <summary>An opening begins.</summary>
    public Action? OnOpen { get; set; }

    public Action? OnOpened { get; set; }

    /// <summary>A closing begins.</summary>
    public Action? OnClose { get; set; }

    public Action? OnClosed { get; set; }

    /// <summary>Whether what is on it can be used.</summary>
    public bool Interactable
    {
        set
        {
            if (canvasGroup != null) canvasGroup.Interactable = value;
        }
    }

    /// <summary>
    /// Completes when the next opening or closing has ended, after its callback. At rest that may never happen: open or close it first.
    /// </summary>
    public Task Ended => IsDestroyed ? Task.FromCanceled(new(canceled: true)) : (ended ??= new()).Task;

    public TaskAwaiter GetAwaiter() => Ended.GetAwaiter();

    public virtual bool IsOpen() => State == UIState.Idle;

    public virtual bool IsClose() => State == UIState.Closed;

    public virtual void Init()
    {
        if (Initialized) return;
        Initialized = true;
        canvasGroup = Get<CanvasGroup>();
        place = Rect.AnchoredPosition;
    }

    public virtual void Open() => Open(OpenTime, OpenEaseType);

    /// <summary>Does nothing if it is open and at rest.</summary>
    public virtual void Open(float time, Ease? ease)
    {
        if (State != UIState.Idle) OpenForce(time, ease);
    }

    public void OpenForce() => OpenForce(OpenTime, OpenEaseType);

    public virtual void OpenForce(float time, Ease? ease)
    {
        Init();
        if (canvasGroup == null) return;
        if (OpenType.HasFlag(OpenCloseType.Fade)) canvasGroup.Alpha = 0;
        if (OpenType.HasFlag(OpenCloseType.Scale)) Rect.LocalScale = StartScale;
        if (OpenType.HasFlag(OpenCloseType.Move)) Rect.AnchoredPosition = BeginPosition;
        Play(OpenType, new(1, IdleScale, IdlePosition, time, ease, CustomEasingOpen), UIState.Opening);
    }

    public virtual void Close() => Close(CloseTime, CloseEaseType);

    /// <summary>Does nothing if it is closed.</summary>
    public virtual void Close(float time, Ease? ease)
    {
        if (State != UIState.Closed) CloseForce(time, ease);
    }

    public void CloseForce() => CloseForce(CloseTime, CloseEaseType);

    public virtual void CloseForce(float time, Ease? ease)
    {
        Init();
        if (canvasGroup == null) return;
        Play(CloseType, new(0, EndScale, EndPosition, time, ease, CustomEasingClose), UIState.Closing);
    }

    /// <summary>Opens it without an animation: it is open, with all callbacks, before the next frame is drawn.</summary>
    public void SetOpen() => OpenForce(0, Ease.Linear);

    public void SetClose() => CloseForce(0, Ease.Linear);

    protected override void Start()
    {
        Init();
        // If it has been opened or closed before, that counts.
        if (sequence != null) return;
        if (DefaultOpen) SetOpen();
        else SetClose();
    }

    protected override void OnDestroy()
    {
        var waiters = ended;
        ended = null;
        waiters?.TrySetCanceled();
    }

    void Play(OpenCloseType type, End end, UIState state)
    {
        var tweens = MakeTweens(type, end);
        if (tweens.Count == 0)
        {
            Log.Warn("TweenableUI に 挙動が設定されていません。" + Actor.Path);
            return;
        }
        sequence?.Kill(complete: true);
        // A callback of that end may have started another animation, which this call replaces.
        sequence?.Kill();
        Settle(type);

        State = state;
        Allow(touches: true, use: false);
        sequence = Tweens.Sequence(this);
        foreach (var tween in tweens) sequence.Insert(0, tween);
        sequence.OnComplete(() => Finish(state));
        (state == UIState.Opening ? OnOpen : OnClose)?.Invoke();
    }

    /// <summary>Resets what this animation leaves alone, wherever the last one left it.</summary>
    void Settle(OpenCloseType type)
    {
        if (!type.HasFlag(OpenCloseType.Fade)) canvasGroup!.Alpha = 1;
        if (!type.HasFlag(OpenCloseType.Scale)) Rect.LocalScale = Vector3.One;
        if (!type.HasFlag(OpenCloseType.Move)) Rect.AnchoredPosition = IdlePosition;
    }

    /// <summary>They take their start values now, before a running animation jumps to its end.</summary>
    List<Tween> MakeTweens(OpenCloseType type, End end)
    {
        var tweens = new List<Tween>(3);
        if (type.HasFlag(OpenCloseType.Fade)) tweens.Add(canvasGroup!.FadeTo(end.Alpha, end.Time));
        if (type.HasFlag(OpenCloseType.Scale)) tweens.Add(Rect.ScaleTo(end.Scale, end.Time));
        if (type.HasFlag(OpenCloseType.Move)) tweens.Add(Rect.AnchoredMoveTo(end.Position, end.Time));
        foreach (var tween in tweens)
        {
            if (end.Ease is { } ease) tween.Ease(ease);
            else if (end.Curve != null) tween.Ease(end.Curve);
        }
        return tweens;
    }

    void Finish(UIState moving)
    {
        var isOpen = moving == UIState.Opening;
        State = isOpen ? UIState.Idle : UIState.Closed;
        Allow(touches: isOpen, use: isOpen);
        var waiters = ended;
        ended = null;
        try
        {
            (isOpen ? OnOpened : OnClosed)?.Invoke();
        }
        finally
        {
            waiters?.TrySetResult();
        }
    }

    void Allow(bool touches, bool use)
    {
        if (!IgnoreRaycast) canvasGroup!.BlocksTouches = touches;
        if (!IgnoreInteractable) canvasGroup!.Interactable = use;
    }

    readonly record struct End(float Alpha, Vector3 Scale, Vector2 Position, float Time, Ease? Ease, Func<float, float>? Curve);
}
