namespace Vesk.Server;

/// <summary>A stadium's level and the check-ins behind it.</summary>
/// <param name="CheckIns">In total.</param>
/// <param name="NextLevel">Total check-ins needed for the next level.</param>
/// <param name="Week">The week in which <paramref name="CheckInsOfWeek"/> were counted.</param>
sealed record StadiumStanding(int Level, int CheckIns, int NextLevel, long Week, int CheckInsOfWeek)
{
    /// <summary>As if neighbours had raised it to this level: each one takes one more check-in than the last.</summary>
    /// <param name="neighbours">Their check-ins this week.</param>
    public static StadiumStanding AtLevel(int level, long week, int neighbours = 0) =>
        new(level, level * (level - 1) / 2, level * (level + 1) / 2, week, neighbours);

    /// <summary>
    /// In a new week, a stadium falls to the level that last week's check-ins can keep, but never below its first: the neighbours alone
    /// come often enough for that.
    /// </summary>
    /// <param name="kept">The weekly check-ins needed to keep each level.</param>
    public StadiumStanding In(long week, int firstLevel, int[] kept)
    {
        // An earlier week than the known one means that the clock is wrong now, or was then.
        if (week <= Week) return this;
        var enough = week == Week + 1 ? Array.FindLastIndex(kept, need => need <= CheckInsOfWeek) : 0;
        var level = Math.Min(Level, Math.Max(enough, firstLevel));
        return this with
        {
            Level = level,
            NextLevel = level == Level ? NextLevel : CheckIns + level,
            Week = week,
            CheckInsOfWeek = kept[firstLevel],
        };
    }

    public StadiumStanding WithCheckIn(int highestLevel)
    {
        var next = this with { CheckIns = CheckIns + 1, CheckInsOfWeek = CheckInsOfWeek + 1 };
        return next.CheckIns >= NextLevel && Level < highestLevel
            ? next with { Level = Level + 1, NextLevel = next.CheckIns + Level + 1 }
            : next;
    }
}
