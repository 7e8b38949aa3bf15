namespace Vesk;

public static partial class Ui
{
    /// <summary>An item on its tile, chosen with <see cref="IconCtr.ChangeIcon"/>.</summary>
    public static IconCtr ItemIcon(float size = 182)
    {
        var tile = ItemTile(null, "", size);
        return tile.Actor.Add(new IconCtr { Tile = tile });
    }

    /// <summary>The same for an item in the user's bag.</summary>
    public static ItemUI BagItem(ItemDataValue value)
    {
        var tile = ItemTile(null);
        var item = tile.Actor.Add(new ItemUI { Tile = tile });
        item.SetItem(value);
        return item;
    }
}
