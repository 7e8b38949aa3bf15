namespace Vesk;

public sealed partial class IconCtr
{
    public void ChangeShopIcon(int shopItemId) => Show(LoadAssetUtility.LoadShopItemIcon(shopItemId));

    /// <summary>The coin that is earned.</summary>
    public void ChangeZGIcon() => Show(LoadAssetUtility.LoadItemIcon("Icon_ItemZC"));

    /// <summary>The coin that is paid for.</summary>
    public void ChangeZRIcon() => Show(LoadAssetUtility.LoadItemIcon("Icon_ItemZR"));

    public void ChangeEmblemIcon() => Show(LoadAssetUtility.LoadItemIcon("Icon_Emblem"));

    public void SetItemCountEmpty() => Tile.Count = "";

    /// <summary>How many are about to be used.</summary>
    public void SetUseCount(int useCount) => Tile.SetBadge(useCount);

    public void SetButtonAction(Action onButton) => Tile.Button.OnReactionComplete = _ => onButton();
}
