/*
 * Shows one item with its picture, name and price, and opens a buy dialog when its button is
 * pressed. SetUp must come before a press, since OnPressed looks up the offer by the itemID stored
 * there.
 */
using System.Globalization;

namespace Vesk.Economy;

/// <summary>Sells one thing at once, wherever a screen places it.</summary>
public sealed class ShopSelectUI : Component
{
    bool safeFlag;
    int itemID;

    public required Image ItemImage { get; init; }
    public required Label ItemName { get; init; }
    public required Label Price { get; init; }
    public required SimplePressButtonPane PressButton { get; init; }
    public required StadiumMenuItemUseBuyDialogs ItemBuyDialogs { get; init; }

    /// <param name="Id">Of the item.</param>
    public sealed record ShopDateUI(string Id, int Price);

    public void SetUp(ShopDateUI item)
    {
        // An Id that isn't a whole number throws here, before the name or the price changes.
        itemID = int.Parse(item.Id, CultureInfo.InvariantCulture);
        ItemName.Text = MasterDataManager.Instance!.GetItemMaster(itemID)?.Names.ToLString() ?? "";
        Price.Text = item.Price.Show();
    }

    public void SetItemImage(Picture picture) => ItemImage.Picture = picture;

    protected override void Start() => PressButton.OnReactionComplete += _ => Run(OnPressed);

    /// <summary>The server sells it, at the price of its offer.</summary>
    async Task OnPressed()
    {
        // Drops further presses while the dialog is still awaited.
        if (safeFlag) return;
        safeFlag = true;
        try
        {
            // Only the ID counts here; the price given to SetUp is just shown.
            if (MasterDataManager.Instance!.FindOfferOf(itemID) is { } offer) await Own(ItemBuyDialogs.OpenItemBuyDialog(offer.ShopItemId, BuyPlace.Global));
            else Log.Error("アイテムIDが不正");
        }
        finally
        {
            safeFlag = false;
        }
    }
}
