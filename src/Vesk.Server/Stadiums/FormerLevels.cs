namespace Vesk.Server;

/// <summary>The levels that a user had until recently, so that footballers on stage stay when the user levels up.</summary>
sealed class FormerLevels
{
    static readonly TimeSpan memory = TimeSpan.FromHours(1);

    /// <summary>Oldest first.</summary>
    public List<Former> Levels { get; set; } = [];

    public void Add(int level, DateTime now)
    {
        Levels.RemoveAll(former => former.Until < now - memory || former.Until > now);
        Levels.Add(new(level, now));
    }

    internal sealed record Former(int Level, DateTime Until);
}
