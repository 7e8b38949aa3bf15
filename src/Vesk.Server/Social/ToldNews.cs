namespace Vesk.Server;

/// <summary>Which automatic news a user has already been told.</summary>
sealed class ToldNews
{
    /// <summary>The newest page known to the user. Null at first: older ones aren't announced.</summary>
    public DateTime? Page { get; set; }

    public Ulid Home { get; set; }

    /// <summary>Of the home stadium.</summary>
    public int Level { get; set; }

    /// <summary>The week in which results were last announced.</summary>
    public long Week { get; set; }

    /// <summary>When a star nearby was last announced.</summary>
    public DateTime Star { get; set; }

    /// <summary>The last data loss that the user was told of.</summary>
    public int Losses { get; set; }

    /// <summary>Start of the last maintenance that was announced.</summary>
    public DateTime Maintenance { get; set; }
}
