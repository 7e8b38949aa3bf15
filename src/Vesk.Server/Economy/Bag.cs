namespace Vesk.Server;

/// <summary>A user's items.</summary>
internal sealed class Bag
{
    /// <summary>How many of each item, by its id.</summary>
    public Dictionary<int, int> Items { get; set; } = [];
}
