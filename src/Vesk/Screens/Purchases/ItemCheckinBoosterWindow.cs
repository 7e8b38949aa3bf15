using System.Numerics;

namespace Vesk;

/// <summary>A check-in booster of one rank: what it brings, and one button, which starts it or buys one.</summary>
public sealed class ItemCheckinBoosterWindow : Component
{
    const double PopSeconds = 0.15;

    public required ItemTile Tile { get; init; }
    public required AutoScrollText NameText { get; init; }
    public required IconTextUI CheckinBonusValue { get; init; }
    public required SimplePressButtonPane UseButton { get; init; }
    public required SimplePressButtonPane PriceButton { get; init; }
    public required Image Coin { get; init; }
    public required Label Price { get; init; }

    /// <summary>Buys more of the user's boosters.</summary>
    public required SimplePressButtonPane PlusButton { get; init; }

    /// <summary>The button that is shown.</summary>
    public SimplePressButtonPane SelectButton => UseButton.Actor.ActiveSelf ? UseButton : PriceButton;

    /// <param name="running">The booster in effect now; only one of a higher rank can replace it.</param>
    public void Show(MD_ShopItemMaster offer, MD_ItemMaster? running)
    {
        var (item, isPaid) = (offer.ItemList?.FirstOrDefault()?.ItemId ?? 0, offer.FreeCoinPrice < 1);
        var held = WorldManager.Instance?.GetItemInventryCount(item) ?? 0;
        var isRunning = item == running?.ItemId;
        var isHigher = offer.ShopItemValue?.RankColor > (running?.ItemValue?.RankColor ?? default);
        Tile.Picture.Picture = LoadAssetUtility.LoadShopItemIcon(offer.ShopItemId);
        Tile.Count = "×" + held.Show();
        NameText.Text = offer.Names.ToLString();
        NameText.ScrollStart();
        CheckinBonusValue.Text = "+" + (offer.ShopItemValue?.Coin ?? 0).Show();
        UseButton.Actor.ActiveSelf = isRunning || held > 0;
        UseButton.Face().Text = GameText.GetText(isRunning ? "Label_Booster_Running" : "Word_Use");
        PriceButton.Actor.ActiveSelf = !UseButton.Actor.ActiveSelf;
        (Coin.Picture, Price.Text) = (Draw.Coin(isPaid), (isPaid ? offer.PaidCoinPrice : offer.FreeCoinPrice).Show());
        foreach (var button in (ReadOnlySpan<SimplePressButtonPane>)[UseButton, PriceButton]) button.Face().SetEnabled(isHigher);
        PlusButton.Actor.ActiveSelf = held > 0 && isHigher;
    }

    /// <summary>Draws attention to the changed number and button.</summary>
    /// <param name="delay">In seconds.</param>
    public void Pop(double delay)
    {
        foreach (var part in (ReadOnlySpan<Transform>)[Tile.Plate.Transform, SelectButton.Transform])
        {
            Tweens.Kill(part);
            Tweens.Play(part, PopSeconds, share => part.LocalScale = Vector3.One * (1 + 0.1f * MathF.Sin(share * MathF.PI))).Delay(delay);
        }
    }
}
