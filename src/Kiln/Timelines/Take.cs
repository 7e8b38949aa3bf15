namespace Kiln;

/// <summary>One play of a timeline.</summary>
public sealed class Take
{
    static int count;

    readonly TrackPlay[] tracks;
    double speed = 1;

    internal Take(Director director, Timeline timeline)
    {
        (Director, Timeline) = (director, timeline);
        tracks = [.. timeline.Tracks.Select(track => new TrackPlay(this, track))];
    }

    public Director Director { get; }

    public Timeline Timeline { get; }

    /// <summary>Later ones have higher numbers.</summary>
    public int Number { get; } = Interlocked.Increment(ref count);

    /// <summary>Timeline seconds per second of game time; 0 freezes it. Can't be changed once the take is over.</summary>
    public double Speed
    {
        get => speed;
        set
        {
            if (!IsOver) speed = value;
        }
    }

    /// <summary>Where it is, in seconds from the timeline's beginning.</summary>
    public double Time { get; private set; }

    public bool IsOver { get; private set; }

    internal bool IsAtEnd => Time >= Timeline.Length;

    /// <summary>Whether a clip is on. One that ends with the timeline still counts at its very end.</summary>
    internal bool IsWithin(Clip clip, double time) => time >= clip.Start && (time < clip.End || time >= Timeline.Length && clip.End >= Timeline.Length);

    internal void Open(double time)
    {
        foreach (var track in tracks) track.Open();
        Begin(time);
    }

    /// <summary>Jumps to a moment, skipping whatever lies before it.</summary>
    internal void Begin(double time)
    {
        Time = time;
        Show(Math.BitDecrement(time));
    }

    /// <summary>Advances, and returns the seconds left over if the end is reached.</summary>
    internal double Advance(double seconds)
    {
        var from = Time;
        while (seconds > 0 && Speed > 0 && !IsAtEnd)
        {
            var edge = Timeline.Length;
            foreach (var track in tracks) edge = Math.Min(edge, track.NextTurn(Time));
            var needed = (edge - Time) / Speed;
            Time = needed <= seconds ? edge : Time + seconds * Speed;
            seconds -= needed;
            if (Time == edge)
                foreach (var track in tracks) track.SetPace();
        }
        Show(from);
        return Math.Max(0, seconds);
    }

    internal void EndClips()
    {
        foreach (var track in tracks) track.EndClips();
    }

    internal void Close()
    {
        if (IsOver) return;
        EndClips();
        IsOver = true;
        foreach (var track in tracks) track.Close();
    }

    void Show(double from)
    {
        foreach (var track in tracks) track.Show(from);
    }
}
