namespace Kiln;

/// <summary>
/// Shows a movie in an image. Waiting for it never hangs: each clip reports that it is prepared, and each play that it has started and
/// ended, in separate frames, even if there is nothing to show.
/// </summary>
public sealed class MoviePlayer : Component
{
    MovieClip? clip;
    Task? preparing;
    bool shallPlay;
    double time;

    public required Image Screen { get; init; }

    /// <summary>A new clip stops the one that is playing.</summary>
    public MovieClip? Clip
    {
        get => clip;
        set
        {
            if (clip == value) return;
            Stop();
            clip = value;
            preparing = null;
            IsPrepared = false;
        }
    }

    public bool Loops { get; set; }
    public bool IsPrepared { get; private set; }

    /// <summary>From the first picture to the end.</summary>
    public bool IsPlaying { get; private set; }

    public event Action? Prepared;
    public event Action? Started;

    /// <summary>A looping movie raises it after every loop.</summary>
    public event Action? Ended;

    /// <summary>Prepares the clip without showing it yet.</summary>
    public void Prepare()
    {
        var next = clip;
        preparing ??= Task.Run(() => next?.Prepare());
    }

    /// <summary>Plays from the beginning, as soon as it is prepared.</summary>
    public void Play()
    {
        Prepare();
        IsPlaying = false;
        shallPlay = true;
    }

    /// <summary>Stops it now, which raises <see cref="Ended"/>.</summary>
    public void Stop()
    {
        if (!IsPlaying && !shallPlay) return;
        IsPlaying = shallPlay = false;
        Ended?.Invoke();
    }

    protected override void Update()
    {
        if (!IsPrepared) FollowPreparation();
        else if (IsPlaying) GoOn();
        else if (shallPlay) Begin();
    }

    /// <summary>Without updates, a hidden movie would never end.</summary>
    protected override void OnDisable()
    {
        if (!IsDestroyed) Stop();
    }

    void FollowPreparation()
    {
        if (preparing is not { IsCompleted: true }) return;
        if (preparing.Exception is { } failure) Log.Warn($"{clip} could not be prepared: {failure.GetBaseException().Message}");
        IsPrepared = true;
        Prepared?.Invoke();
    }

    void Begin()
    {
        (shallPlay, IsPlaying, time) = (false, true, 0);
        Show();
        Started?.Invoke();
    }

    void GoOn()
    {
        time += Time.UnscaledDelta;
        var length = clip is { Seconds: > 0 } && preparing is { IsCompletedSuccessfully: true } ? clip.Seconds : 0;
        if (time < length - 1e-6)
        {
            Show();
            return;
        }
        if (Loops && length > 0) time %= length;
        else (IsPlaying, time) = (false, length);
        Show();
        Ended?.Invoke();
    }

    void Show()
    {
        if (clip == null || preparing is not { IsCompletedSuccessfully: true }) return;
        try
        {
            Screen.Picture = clip.At(time);
        }
        catch (Exception e)
        {
            Log.Warn($"{clip} could not be shown: {e.Message}");
            preparing = Task.FromException(e);
        }
    }
}
