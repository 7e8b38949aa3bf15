namespace Vesk;

/// <summary>The client's own count of the user's items, which follows purchases without asking the server.</summary>
public sealed class UserItemBox
{
    public List<ItemDataValue> List { get; set; } = [];

    /// <summary>How many items it holds at most, all kinds together.</summary>
    public int Capacity { get; set; }

    /// <summary>Negative if something was given to a full bag.</summary>
    public int FreeRoom => Capacity - GetTotalNumber();

    public bool Exists(int itemID) => Find(itemID) != null;

    /// <summary>Adds an item that isn't in the bag yet.</summary>
    public void Entry(int itemID, int number)
    {
        if (Exists(itemID)) Log.Warn("既に所持している");
        else List.Add(new() { ItemId = itemID, Number = number });
    }

    public int GetNumber(int itemID) => Find(itemID)?.Number ?? 0;

    public int GetTotalNumber() => List.Sum(item => item.Number);

    public void AddNumber(int itemID, int count)
    {
        if (Find(itemID) is { } item) item.Number += count;
    }

    public void DecNumber(int itemID, int count) => AddNumber(itemID, -count);

    ItemDataValue? Find(int itemID) => List.Find(item => item.ItemId == itemID);
}
