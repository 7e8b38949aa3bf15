namespace Vesk.Server;

/// <summary>What users have made of a stadium. There is none where nobody has been.</summary>
sealed class StadiumState
{
    /// <summary>The name that a winner has given it.</summary>
    public string? Name { get; set; }

    /// <summary>Until then nobody else may rename it by the right of last week.</summary>
    public long RenamedInWeek { get; set; }

    /// <summary>Null until the first check-in.</summary>
    public StadiumStanding? Standing { get; set; }

    public DateTime LastLevelUp { get; set; }

    /// <summary>So many users call it home.</summary>
    public int Fans { get; set; }

    /// <summary>Who has given it the most points ever.</summary>
    public Ulid TopContributor { get; set; }

    public long TopPoints { get; set; }
}
