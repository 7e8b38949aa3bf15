namespace Vesk.Server;

/// <summary>What a user has done today, and which missions are done. All-time totals are in <see cref="Deeds"/>.</summary>
sealed class MissionLog
{
    public DateTime Day { get; set; }

    /// <summary>What was done on that day.</summary>
    public Deeds Today { get; set; } = new();

    /// <summary>By the mission's id. Daily missions count only on the day when they were done.</summary>
    public Dictionary<long, Result> Done { get; set; } = [];

    internal sealed class Result
    {
        public DateTime Time { get; set; }
        public bool IsRewarded { get; set; }
    }
}
