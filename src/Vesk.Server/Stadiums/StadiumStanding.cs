namespace Vesk.Server;

/// <summary>A stadium's level and the check-ins behind it.</summary>
/// <param name="CheckIns">In all.</param>
/// <param name="NextLevel">The check-ins in all that the next level takes.</param>
/// <param name="Week">The week in which <paramref name="CheckInsOfWeek"/> were counted.</param>
sealed record StadiumStanding(int Level, int CheckIns, int NextLevel, long Week, int CheckInsOfWeek)
{
    /// <summary>As if the neighbours had brought it so far: each level takes one check-in more than the last.</summary>
    /// <param name="neighbours">Their check-ins of the week.</param>
    public static StadiumStanding AtLevel(int level, long week, int neighbours = 0) =>
        new(level, level * (level - 1) / 2, level * (level + 1) / 2, week, neighbours);

    /// <summary>
    /// With the new week a stadium falls to the level that the check-ins of the old one keep, but never below its first: the neighbours
    /// alone come often enough for that.
    /// </summary>
    /// <param name="kept">For each level the weekly check-ins that keep it.</param>
    public StadiumStanding In(long week, int firstLevel, int[] kept)
    {
        // A week before the known one is told by a wrong clock, now or then.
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
