using System.Globalization;

namespace Vesk;

/// <summary>An item, a coin or an award on its tile, with how many there are.</summary>
public sealed class IconCtr : Component
{
    public required ItemTile Tile { get; init; }

    public void ChangeIcon(int itemId) => Show(LoadAssetUtility.LoadItemIcon(itemId));

    public void ChangeShopIcon(int shopItemId) => Show(LoadAssetUtility.LoadShopItemIcon(shopItemId));

    /// <summary>The coin that is earned.</summary>
    public void ChangeZGIcon() => Show(LoadAssetUtility.LoadItemIcon("Icon_ItemZC"));

    /// <summary>The coin that is paid for.</summary>
    public void ChangeZRIcon() => Show(LoadAssetUtility.LoadItemIcon("Icon_ItemZR"));

    public void ChangeEmblemIcon() => Show(LoadAssetUtility.LoadItemIcon("Icon_Emblem"));

    public void ChangeItemCnt(int cnt) => Tile.Count = cnt.ToString("N0", CultureInfo.CurrentCulture);

    public void SetItemCountEmpty() => Tile.Count = "";

    /// <summary>How many are about to be used.</summary>
    public void SetUseCount(int useCount) => Tile.SetBadge(useCount);

    public void SetButtonAction(Action onButton) => Tile.Button.OnReactionComplete = _ => onButton();

    /// <summary>What has no picture isn't shown.</summary>
    void Show(Picture? picture)
    {
        Tile.Picture.Picture = picture;
        Tile.Actor.ActiveSelf = picture != null;
    }
}
