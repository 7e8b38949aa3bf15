namespace Vesk.Contract;

/// <summary>Progress through levels.</summary>
public partial class LevelStatusValue
{
    /// <summary>All points gathered so far.</summary>
    [Key("point")] public int Point { get; set; }

    [Key("level")] public int Level { get; set; }

    /// <summary>The total at which the current level began.</summary>
    [Key("base")] public int BasePoint { get; set; }

    /// <summary>The total at which the next level begins.</summary>
    [Key("next")] public int NextPoint { get; set; }
}
