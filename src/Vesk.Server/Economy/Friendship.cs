namespace Vesk.Server;

/// <summary>How friendship with a player grows. At some levels it stops until an armband breaks the limit.</summary>
sealed class Friendship(MD_ConfigDataValue config)
{
    readonly FriendBondsLevelValue[] levels = config.FriendBondsLevelList!;

    /// <summary>Levels that can only be reached by breaking the limit, in order.</summary>
    readonly int[] broken = [.. config.FriendBondsLevelList!.Where(level => level.NeedBreakThrough).Select(level => level.Level)];

    public int HighestLevel => levels.Length;

    /// <summary>The highest level possible after this many breaks.</summary>
    public int LimitAfter(int breaks) => breaks < broken.Length ? broken[breaks] - 1 : HighestLevel;

    /// <summary>The most points possible after this many breaks, up to the next break or the last level. Any more are lost.</summary>
    public int MostPoints(int breaks) => levels[Math.Min(LimitAfter(breaks), HighestLevel - 1)].NeedPoint;

    /// <summary>Whether only a break can take it further.</summary>
    public bool NeedsBreak(int points, int breaks) => breaks < broken.Length && points >= MostPoints(breaks);

    /// <summary>The last level is shown as if another one followed.</summary>
    public LevelStatusValue StatusOf(int points, int breaks)
    {
        var level = levels.Last(level => level.NeedPoint <= points && level.Level <= LimitAfter(breaks));
        var next = level.Level < HighestLevel ? levels[level.Level].NeedPoint : 2 * level.NeedPoint - levels[^2].NeedPoint;
        return new() { Point = points, Level = level.Level, BasePoint = level.NeedPoint, NextPoint = next };
    }

    /// <summary>A friend's strength, growing from the footballer's own to their maximum.</summary>
    public int CpAt(int level, DuelParameter player) => player.Cp + (player.MaxCp - player.Cp) * (level - 1) / (HighestLevel - 1);
}
