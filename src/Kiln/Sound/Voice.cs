namespace Kiln;

/// <summary>One playback of a clip. The main thread sets what it should do; the mixer's thread does it and reports when it is over.</summary>
sealed class Voice(AudioClip clip, long startAt, float pitch = 1)
{
    short[]? samples;
    double place;
    float shownVolume = -1;

    /// <summary>The mixer's frame at which it starts; one in the past means at once.</summary>
    public long StartAt { get; } = startAt;

    public volatile bool Loops;
    public volatile float Volume;
    public volatile int Priority;

    /// <summary>Fades out within one block, since cutting it off would click.</summary>
    public volatile bool ShallStop;

    volatile bool isOver;

    public bool IsOver => isOver;

    public void End() => isOver = true;

    /// <summary>Adds its sound to a block, or just keeps time if it isn't <paramref name="heard"/>.</summary>
    public void Mix(Span<float> block, long blockStart, bool heard)
    {
        if (!HasSamples()) return;
        var late = (int)Math.Clamp(StartAt - blockStart, 0, block.Length / 2);
        if (late == block.Length / 2 && !ShallStop) return;
        var volume = heard && !ShallStop ? Volume : 0;
        Add(block[(late * 2)..], (shownVolume < 0 ? volume : shownVolume) * clip.Unit, volume * clip.Unit);
        shownVolume = volume;
        if (ShallStop) End();
    }

    bool HasSamples()
    {
        if (samples != null) return true;
        if (!clip.Ready.IsCompleted)
        {
            if (ShallStop) End();
            return false;
        }
        if (!clip.Ready.IsCompletedSuccessfully)
        {
            Log.Warn($"The sound \"{clip.Name}\" could not be made: {clip.Ready.Exception?.GetBaseException().Message}");
            End();
            return false;
        }
        samples = clip.Samples;
        return true;
    }

    void Add(Span<float> block, float volume, float toVolume)
    {
        var frames = samples!.Length / clip.Channels;
        var step = (double)clip.Rate / Mixer.Rate * pitch;
        var change = (toVolume - volume) / Math.Max(1, block.Length / 2);
        for (var i = 0; i < block.Length; i += 2, place += step, volume += change)
        {
            if (place >= frames && !GoBack(frames)) return;
            var frame = (int)place;
            var share = (float)(place - frame);
            var next = share == 0 ? frame : frame + 1 < frames ? frame + 1 : Loops ? clip.LoopFrom : frame;
            block[i] += volume * Between(frame, next, share, 0);
            block[i + 1] += volume * Between(frame, next, share, clip.Channels > 1 ? 1 : 0);
        }
        if (place >= frames) GoBack(frames);
    }

    /// <summary>Jumps from the end back to the loop's start; false if it ends here.</summary>
    bool GoBack(int frames)
    {
        if (!Loops || clip.LoopFrom >= frames)
        {
            End();
            return false;
        }
        place = clip.LoopFrom + (place - frames) % (frames - clip.LoopFrom);
        return true;
    }

    float Between(int frame, int next, float share, int channel)
    {
        float a = samples![frame * clip.Channels + channel];
        return share == 0 ? a : a + (samples[next * clip.Channels + channel] - a) * share;
    }
}
