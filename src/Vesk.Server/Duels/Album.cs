namespace Vesk.Server;

/// <summary>The footballers who have ever been a user's friends, by master id.</summary>
sealed class Album
{
    public HashSet<long> Players { get; set; } = [];
}
