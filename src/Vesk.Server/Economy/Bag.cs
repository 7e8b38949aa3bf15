namespace Vesk.Server;

/// <summary>A user's items.</summary>
sealed class Bag
{
    /// <summary>The number of each item, by id. Items that have run out are removed.</summary>
    public Dictionary<int, int> Items { get; set; } = [];

    /// <summary>When the user got each item, to tell which are new.</summary>
    public Dictionary<int, DateTime> Since { get; set; } = [];

    /// <summary>Every single piece takes up room.</summary>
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
