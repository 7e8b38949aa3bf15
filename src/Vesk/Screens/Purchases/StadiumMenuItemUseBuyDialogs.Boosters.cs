namespace Vesk;

/// <content>Boosters for one's own next duel.</content>
public sealed partial class StadiumMenuItemUseBuyDialogs
{
    /// <summary>Lets the user choose how many CP boosters to use in the next round. Missing ones can be bought on the way.</summary>
    /// <param name="chosen">How many were chosen before.</param>
    /// <param name="strength">The combat power with that many.</param>
    /// <returns>How many to use, never more than the user has; null leaves it as it was.</returns>
    public Task<int?> OpenUseCPBooster(int shopItemID, BuyPlace place, int chosen, int most, Func<int, int> strength) => Serve<int?>(async () =>
    {
        if (Tables.GetShopItemMaster(shopItemID) is not { ItemList: [{ } booster, ..] } offer) return null;
        while (await Ask(null, (Action<int?> answer) => CPBoosterDialog(offer, booster.ItemId, Math.Min(chosen, most), most, strength, answer)) is { } wanted)
        {
            chosen = wanted;
            if (wanted <= World.GetItemInventryCount(booster.ItemId)) return wanted;
            if (!await Purchase(shopItemID, place, isSet: false)) return Math.Min(wanted, World.GetItemInventryCount(booster.ItemId));
        }
        return null;
    });

    internal static Dialog CPBoosterDialog(MD_ShopItemMaster offer, int itemID, int chosen, int most, Func<int, int> strength, Action<int?> answer)
    {
        var held = World.GetItemInventryCount(itemID);
        var (strip, count) = DialogParts.Count(0, most);
        Ui.Text(TextStyles.Body.Right() with { Size = 36, Wraps = false }, GameText.GetText("Label_Booster_Most", most), Palette.TextOnLightSecond).On(strip).Pin(Corner.Right, -20, 0, 150, 60);
        var (power, after) = DialogParts.Compare(Draw.Icon(Icons.Boost, 54, Palette.TextOnLight, Palette.Turf500), GameText.GetText("Label_Common_Cp"), strength(0));
        var (stock, left) = DialogParts.Compare(IconOf(offer), GameText.GetText("Label_Common_Have"), held);
        count.Changed = Show;
        count.Value = chosen;
        Show(count.Value);
        return Ui.ItemDialog(IconOf(offer), "", NameOf(offer), Description(offer), DialogParts.Stack(20, strip, power, stock),
            DialogStage.Button(ButtonKind.Secondary, GameText.GetText("Word_Return"), () => answer(null)),
            DialogStage.Button(ButtonKind.Primary, GameText.GetText("Word_Use"), () => answer(count.Value)));

        void Show(int number)
        {
            after.ShowAfter(strength(number));
            left.ShowAfter(held - number);
        }
    }
}
