namespace Vesk.Server;

/// <summary>How a user has earned points at a stadium this week, latest first; the key names both.</summary>
sealed class ContributionLog
{
    const int Remembered = 100;

    public long Week { get; set; }
    public List<Entry> Entries { get; set; } = [];

    public IEnumerable<Entry> In(long week) => week == Week ? Entries : [];

    public void Add(long week, Entry entry)
    {
        Entries = [entry, .. In(week).Take(Remembered - 1)];
        Week = week;
    }

    /// <param name="Reason">The id of a server text.</param>
    /// <param name="Item">The item used, if any; its name is then the reason.</param>
    internal sealed record Entry(Ulid Key, string Reason, int Item, int Points, DateTime Time);
}
