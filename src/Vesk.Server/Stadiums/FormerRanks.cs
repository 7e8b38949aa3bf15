namespace Vesk.Server;

/// <summary>
/// The highest ranks that stadiums showed a user until lately. Those on stage stay when the user outgrows them.
/// </summary>
sealed class FormerRanks
{
    static readonly TimeSpan Memory = TimeSpan.FromHours(1);

    /// <summary>The oldest first.</summary>
    public List<Former> Ranks { get; set; } = [];

    public void Add(ABILITY_ID rank, DateTime now)
    {
        Ranks.RemoveAll(former => former.Until < now - Memory || former.Until > now);
        Ranks.Add(new(rank, now));
    }

    internal sealed record Former(ABILITY_ID Rank, DateTime Until);
}
