using System.Globalization;

namespace Vesk;

/// <summary>An item on its tile, with how many there are.</summary>
public sealed partial class IconCtr : Component
{
    public required ItemTile Tile { get; init; }

    public void ChangeIcon(int itemId) => Show(LoadAssetUtility.LoadItemIcon(itemId));

    public void ChangeItemCnt(int cnt) => Tile.Count = cnt.ToString("N0", CultureInfo.CurrentCulture);

    /// <summary>Hides an item without a picture.</summary>
    void Show(Picture? picture)
    {
        Tile.Picture.Picture = picture;
        Tile.Actor.ActiveSelf = picture != null;
    }
}
