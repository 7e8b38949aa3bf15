namespace Vesk.Team;

/// <summary>What the user wants of a training that he looks at.</summary>
/// <param name="Candies">So many make it worth more.</param>
/// <param name="Buys">First what it takes.</param>
sealed record TrainingAnswer(int Candies, bool Buys = false);

static class TrainingPurchase
{
    /// <summary>Offers what trainings take; the shop of every place has it.</summary>
    public static async Task OpenTicketBuyDialog(this StadiumMenuItemUseBuyDialogs dialogs, int itemId)
    {
        var offer = MasterDataManager.Instance!.FindOfferOf(itemId);
        if (offer != null) await dialogs.OpenItemBuyDialog(offer.ShopItemId, BuyPlace.Global);
    }
}
