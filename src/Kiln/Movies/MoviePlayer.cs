namespace Kiln;

/// <summary>
/// Shows a movie in an image. Who waits for it never waits in vain: each play tells that it is prepared, has started and has
/// ended, in three different frames, also if there is nothing to show.
/// </summary>
public sealed class MoviePlayer : Component
{
    MovieClip? clip;
    Task? preparing;
    bool shallPlay;
    double time;

    public required Image Screen { get; init; }

    /// <summary>Another clip ends the one that plays.</summary>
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

    /// <summary>A looping movie tells it after each round.</summary>
    public event Action? Ended;

    /// <summary>Makes it ready without showing it yet.</summary>
    public void Prepare()
    {
        var next = clip;
        preparing ??= Task.Run(() => next?.Prepare());
    }

    /// <summary>From the beginning, as soon as it is prepared.</summary>
    public void Play()
    {
        Prepare();
        IsPlaying = false;
        shallPlay = true;
    }

    /// <summary>Ends it now, which counts as its end.</summary>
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

    /// <summary>An invisible movie would stand still for ever.</summary>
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
