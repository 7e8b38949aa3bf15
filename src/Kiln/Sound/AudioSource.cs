namespace Kiln;

/// <summary>Plays one clip at a time. It falls silent when its actor becomes inactive.</summary>
public sealed class AudioSource : Component
{
    AudioClip? clip;
    Voice? voice;
    float volume = 1;
    bool isMuted;
    bool loops;
    int priority = 128;

    /// <summary>A new clip stops the one that is playing.</summary>
    public AudioClip? Clip
    {
        get => clip;
        set
        {
            if (clip == value) return;
            Stop();
            clip = value;
        }
    }

    /// <summary>Whether it continues at the clip's <see cref="AudioClip.LoopFrom"/> after the end, without a gap.</summary>
    public bool Loop
    {
        get => loops;
        set
        {
            loops = value;
            Tell();
        }
    }

    public float Volume
    {
        get => volume;
        set
        {
            volume = Math.Clamp(value, 0, 1);
            Tell();
        }
    }

    public bool Mute
    {
        get => isMuted;
        set
        {
            isMuted = value;
            Tell();
        }
    }

    /// <summary>The speed, and so the pitch, of the clip from its next start on; 1 is normal.</summary>
    public float Pitch { get; set; } = 1;

    /// <summary>0 is the most important, 255 the least.</summary>
    public int Priority
    {
        get => priority;
        set
        {
            priority = value;
            Tell();
        }
    }

    /// <summary>Also true while it waits for its scheduled start or for a clip that is still being made.</summary>
    public bool IsPlaying => voice is { IsOver: false, ShallStop: false };

    /// <summary>From the beginning.</summary>
    public void Play() => PlayAt(0);

    /// <summary>Starts at a time on the audio clock (<see cref="Sound.Now"/>), accurate to the sample, or at once if that has passed.</summary>
    public void PlayAt(double time)
    {
        Stop();
        if (clip == null || !IsLive) return;
        voice = new(clip, (long)Math.Round(time * Mixer.Rate), Pitch);
        Tell();
        KilnHost.Current.Sound.Mixer.Add(voice);
    }

    public void Stop()
    {
        if (voice == null) return;
        voice.ShallStop = true;
        voice = null;
    }

    protected override void OnDisable() => Stop();

    void Tell()
    {
        if (voice == null) return;
        voice.Volume = isMuted ? 0 : volume;
        voice.Loops = loops;
        voice.Priority = priority;
    }
}
