namespace Vesk.Server;

/// <summary>What the server has told a user of what goes on by itself.</summary>
sealed class ToldNews
{
    /// <summary>Null until the first look: nobody is told what was there before.</summary>
    public DateTime? Page { get; set; }

    public Ulid Home { get; set; }

    /// <summary>Of the home stadium.</summary>
    public int Level { get; set; }

    /// <summary>The last week whose results were told.</summary>
    public long Week { get; set; }

    /// <summary>When a great footballer nearby was last told.</summary>
    public DateTime Star { get; set; }

    /// <summary>The last loss of the store that the user knows of.</summary>
    public int Losses { get; set; }

    /// <summary>The beginning of the last maintenance that was told.</summary>
    public DateTime Maintenance { get; set; }
}
