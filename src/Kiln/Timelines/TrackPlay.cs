namespace Kiln;

/// <summary>A track in a take: its own copy, and which of its clips are active.</summary>
sealed class TrackPlay
{
    readonly Take take;
    readonly Track track;
    readonly bool[] isOn;
    object? bound;
    bool hasFailed;

    public TrackPlay(Take take, Track track)
    {
        this.take = take;
        this.track = track with { Clips = [.. track.Clips.Select(clip => clip with { Act = clip.Act with { } })] };
        isOn = new bool[track.Clips.Length];
    }

    public void Open()
    {
        bound = take.Director.BoundTo(track.Name);
        foreach (var clip in track.Clips) Do(() => clip.Act.Open(take));
    }

    /// <summary>Shows the current moment. Clips that began and ended since the last one run as well, however short they were.</summary>
    public void Show(double from)
    {
        try
        {
            ShowClips(from);
            track.Frame(take, bound, take.Time);
        }
        catch (Exception e)
        {
            Tell(e);
        }
    }

    /// <summary>When the speed may change next.</summary>
    public double NextTurn(double after)
    {
        if (!track.SetsPace) return double.PositiveInfinity;
        var next = double.PositiveInfinity;
        foreach (var clip in track.Clips)
        {
            if (clip.Start > after) next = Math.Min(next, clip.Start);
            if (clip.End > after) next = Math.Min(next, clip.End);
        }
        return next;
    }

    public void SetPace()
    {
        if (track.SetsPace) track.Frame(take, bound, take.Time);
    }

    public void EndClips()
    {
        for (var i = 0; i < isOn.Length; i++)
            if (isOn[i]) End(i);
    }

    public void Close()
    {
        foreach (var clip in track.Clips) Do(() => clip.Act.Close(take));
        Do(() => track.Close(take, bound));
    }

    void ShowClips(double from)
    {
        var time = take.Time;
        for (var i = 0; i < isOn.Length; i++)
            if (isOn[i] && !take.IsWithin(track.Clips[i], time)) End(i);
        for (var i = 0; i < isOn.Length; i++)
        {
            var clip = track.Clips[i];
            var isWithin = take.IsWithin(clip, time);
            if (!isWithin && (clip.Start <= from || clip.End > time)) continue;
            if (!isOn[i])
            {
                isOn[i] = true;
                clip.Act.Begin(take, bound);
            }
            clip.Act.Frame(take, bound, clip.From + Math.Min(time - clip.Start, clip.Length));
            if (!isWithin) End(i);
        }
    }

    void End(int clip)
    {
        isOn[clip] = false;
        Do(() => track.Clips[clip].Act.End(take, bound));
    }

    /// <summary>A fault in one act doesn't keep the others from ending.</summary>
    void Do(Action what)
    {
        try
        {
            what();
        }
        catch (Exception e)
        {
            Tell(e);
        }
    }

    /// <summary>Logged once per play: it would recur in every frame.</summary>
    void Tell(Exception fault)
    {
        if (!hasFailed) Log.Error(fault, $"Track {track.Name} of {take.Timeline.Name} failed");
        hasFailed = true;
    }
}
