namespace Vesk.Server;

/// <summary>A user's items.</summary>
sealed class Bag
{
    /// <summary>How many of each item, by its id. What has run out is not here.</summary>
    public Dictionary<int, int> Items { get; set; } = [];

    /// <summary>Since when the user has had each item, to tell what is new.</summary>
    public Dictionary<int, DateTime> Since { get; set; } = [];

    /// <summary>Every single piece takes room.</summary>
    public int Used => Items.Values.Sum();

    public void Set(int item, int number, DateTime now)
    {
        if (number <= 0)
        {
            Items.Remove(item);
            Since.Remove(item);
            return;
        }

        Items[item] = number;
        Since.TryAdd(item, now);
    }
}
