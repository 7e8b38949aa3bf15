namespace Vesk;

/// <summary>A stadium's check-ins on their way to the next level.</summary>
public sealed class CheckinCountGaugeUI : Component
{
    int keepCount;

    public required Gauge Gauge { get; init; }

    /// <summary>Lies across the track.</summary>
    public required Image KeepMark { get; init; }

    public int NowCheckinCount
    {
        get => (int)Gauge.Value;
        set => Gauge.Set(value, Gauge.Max);
    }

    public int NextCheckinCount
    {
        get => (int)Gauge.Max;
        set
        {
            Gauge.Set(Gauge.Value, value);
            PlaceMark();
        }
    }

    /// <summary>How many are needed to keep the level; 0 shows no mark.</summary>
    public int KeepCount
    {
        get => keepCount;
        set
        {
            keepCount = value;
            PlaceMark();
        }
    }

    void PlaceMark()
    {
        KeepMark.Actor.ActiveSelf = keepCount > 0 && keepCount <= NextCheckinCount;
        if (KeepMark.Actor.ActiveSelf) KeepMark.Rect.Anchor = new(keepCount / Gauge.Max, 0.5f);
    }
}
