namespace Vesk.Contract;

/// <summary>How often a stadium is visited, and what that does to its level.</summary>
public partial class StadiumCheckinInfo
{
    [Key("leveluped")] public bool IsLevelUpped { get; set; }
    [Key("total")] public int TotalCount { get; set; }

    /// <summary>The total that the next level needs.</summary>
    [Key("next")] public int NextLevelCount { get; set; }

    [Key("weekly")] public int WeeklyCount { get; set; }

    /// <summary>The weekly check-ins that fill the week's gauge.</summary>
    [Key("need")] public int NeedWeeklyCount { get; set; }

    /// <summary>The weekly check-ins below which the level goes down.</summary>
    [Key("down")] public int LevelDownWeeklyCount { get; set; }
}
