namespace Vesk;

/// <summary>The check-in boosters of one rank: what they bring, which sizes the user has, and buttons to choose and to buy one.</summary>
public sealed class ItemCheckinBoosterWindow : Component
{
    public required ItemTile Tile { get; init; }
    public required AutoScrollText NameText { get; init; }
    public required IconTextUI CheckinBonusValue { get; init; }

    /// <summary>From the smallest. Those that no offer stands for are hidden.</summary>
    public required IReadOnlyList<BoosterSize> Sizes { get; init; }

    public required SimplePressButtonPane SelectButton { get; init; }
    public required SimplePressButtonPane BuyButton { get; init; }

    public CheckinBoosterInfoByRank? CheckinBoosterInfo { get; private set; }

    /// <summary>Whoever knows whether the rank can be used now says so afterwards with <see cref="SetEnable"/>.</summary>
    public void Setup(CheckinBoosterInfoByRank info)
    {
        CheckinBoosterInfo = info;
        var counts = info.CountList;
        var offers = info.ItemIDBySize.Select(id => MasterDataManager.Instance?.GetShopItemMaster(id)).ToArray();
        for (var i = 0; i < Sizes.Count; i++)
        {
            Sizes[i].Actor.ActiveSelf = i < counts.Count;
            if (i < counts.Count) Sizes[i].Set(offers[i]?.ShopItemValue?.SizeId.ToString() ?? "", counts[i] != 0);
        }
        Tile.Picture.Picture = LoadAssetUtility.LoadShopItemIcon(info.ParentID);
        SetItemCount(counts.Sum());
        var isKnown = MasterDataManager.Instance?.GetShopItemMaster(info.ParentID) != null && offers is [not null, ..];
        SetEnable(isKnown);
        if (!isKnown) return;
        NameText.Text = offers[0]!.Names.ToLString();
        NameText.ScrollStart();
        CheckinBonusValue.Text = "+" + (offers[0]!.ShopItemValue?.Coin ?? 0).Show();
    }

    public void SetEnable(bool enable) => SelectButton.Face().SetEnabled(enable);

    public void SetItemCount(int count) => Tile.Count = "×" + count.Show();

    public void SetOnSelect(Action onSelect) => SelectButton.OnReactionComplete = _ => onSelect();

    public void SetBuyButton(Action buyAction) => BuyButton.OnReactionComplete = _ => buyAction();
}
