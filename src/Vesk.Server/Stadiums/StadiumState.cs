namespace Vesk.Server;

/// <summary>What users have made of a stadium. Doesn't exist where nobody has been.</summary>
sealed class StadiumState
{
    /// <summary>The name given by a weekly winner, if any.</summary>
    public string? Name { get; set; }

    /// <summary>The week in which a winner last renamed it. That uses up the right for the week.</summary>
    public long RenamedInWeek { get; set; }

    /// <summary>Null until the first check-in.</summary>
    public StadiumStanding? Standing { get; set; }

    public DateTime LastLevelUp { get; set; }

    /// <summary>How many users call it home.</summary>
    public int Fans { get; set; }

    /// <summary>Who has given it the most points ever.</summary>
    public Ulid TopContributor { get; set; }

    public long TopPoints { get; set; }
}
