namespace Vesk;

/// <summary>Something in the user's bag: what it is, how many there are, and whether it is new.</summary>
public sealed class ItemUI : Component
{
    public required ItemTile Tile { get; init; }

    public ItemDataValue Value { get; private set; } = new();

    public void SetItem(ItemDataValue value)
    {
        Value = value;
        Tile.Picture.Picture = LoadAssetUtility.LoadItemIcon(value.ItemId);
        Tile.Count = value.Number.Show();
        Tile.SetNew(value.NewFlag);
    }
}
