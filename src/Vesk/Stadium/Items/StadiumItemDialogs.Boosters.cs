/*
 * Lets the user use or buy a check-in booster, in a loop that ends when the dialog answers null.
 * OpenBoosters groups the shop's offers by rank and shows BoostersDialog, whose buttons answer
 * with a BoosterChoice. The loop then opens the purchase dialog or passes the item to Place, and
 * builds the dialog again from current data. The size travels with the answer, so the rebuilt
 * dialog opens at the size the user was looking at.
 */
namespace Vesk.Stadium;

/// <content>A booster brings more coins for every check-in. Only one of a higher rank can replace a running one.</content>
public sealed partial class StadiumItemDialogs
{
    public async Task OpenBoosters()
    {
        await Own(World.FetchPurse());
        var shop = await Own(BuyPlace.CheckInBooster.GetOffers());
        // A missing shop, category list or item list counts as empty, and OfType drops IDs without
        // a master entry. An offer becomes a rank if it has child offers, which stand for its
        // sizes.
        CheckinBoosterInfoByRank[] ranks =
        [
            .. (shop?.CategoryItems ?? []).SelectMany(category => category.ItemList ?? []).Select(Tables.GetShopItemMaster)
                .OfType<MD_ShopItemMaster>().Where(offer => offer.ChildShopItems is { Length: > 0 }).Select(offer => new CheckinBoosterInfoByRank(offer.ShopItemId, offer.ChildShopItems!))
        ];
        // ranks[0] is read just below and again in the dialog, so an empty list has to leave here.
        if (ranks.Length == 0)
        {
            await Own(Stage.Tell(GameText.GetText("Label_Common_Failed"), sound: UiSound.Back));
            return;
        }
        // The smallest size that the user has.
        var size = Enumerable.Range(0, ranks[0].ItemIDBySize.Count).FirstOrDefault(size => ranks.Any(rank => rank.CountList[size] > 0));
        // If the user holds no booster, the search above falls back to size 0.
        while (await Own(Stage.Ask(null, (Action<BoosterChoice?> answer) => BoostersDialog(ranks, size, answer))) is { } choice)
        {
            size = choice.Size;
            // A refresh carries no offer. It skips using and buying, and the loop simply builds
            // the dialog again.
            if (choice.Offer is not { ItemList: [{ } item, ..] } offer) continue;
            if (choice.Buys) await Own(Purchases.OpenItemBuyDialog(offer.ShopItemId, BuyPlace.CheckInBooster));
            else await Place(item.ItemId, "Word_ThisFlagUseMessage");
        }
        await Own(Stage.Close());
    }

    /// <param name="size">The size that is shown first.</param>
    internal static CardsDialog BoostersDialog(CheckinBoosterInfoByRank[] ranks, int size, Action<BoosterChoice?> answer)
    {
        var running = Tables.GetItemMaster(Stadium.GetCheckinBoostItemID());
        // cards[i] belongs to ranks[i]. The cards are made once and refilled by Show, so changing
        // the size doesn't rebuild the dialog.
        var cards = ranks.Select(_ => Ui.CheckinBooster()).ToArray();
        // Line measures its height once, on creation. The space stands in until Show sets the
        // text.
        var next = Line(" ");
        var (tabs, toggles) = Ui.BoosterToggles(Width, [.. ranks[0].ItemIDBySize.Select(Tables.GetShopItemMaster).OfType<MD_ShopItemMaster>()]);
        for (var i = 0; i < toggles.Length; i++)
        {
            // A for loop has one variable for all its rounds, so without this copy the handlers
            // would all see i at its final value, toggles.Length.
            var place = i;
            toggles[i].Set(CheckInsOf(place), i == size, () =>
            {
                Show(place);
                // The cards follow one another: the first gets 0, the second 0.04, the third 0.08.
                for (var card = 0; card < cards.Length; card++) cards[card].Pop(card * 0.04);
            });
        }
        var list = DialogParts.Stack(20, [Line(GameText.GetText(running != null ? "Label_Booster_Replace" : "Word_UsingBonusPackItemSelect")).Actor, tabs, next.Actor, .. cards.Select(card => card.Actor)]);
        // Check-ins use up a booster, and other users may start one.
        list.Add(new ItemWatch { Look = () => (Stadium.GetCheckinBoostRank(), Stadium.GetCheckinBoostRemainCount()), Changed = () => answer(new(null, size, Buys: false)) });
        // Until this call the cards have neither an offer nor button handlers.
        Show(size);
        return Ui.CardsDialog(running != null ? Running(running) : Heading(GameText.GetText("Word_UsingBonusPackItem")), list);

        // Reads the first rank alone, so toggles and text give one number per size for all ranks.
        // It is 0 if the offer, its item or the item's value is missing.
        int CheckInsOf(int place) => Tables.GetShopItemMaster(ranks[0].ItemIDBySize[place]) is { ItemList: [{ } item, ..] } ? Tables.GetItemMaster(item.ItemId)?.ItemValue?.Count ?? 0 : 0;

        // Stores the choice in the captured size parameter, which the ItemWatch above reads when
        // it answers. A refresh therefore keeps the size chosen last, not the one the dialog
        // opened with.
        void Show(int chosen)
        {
            size = chosen;
            next.Text = GameText.GetText("Label_Booster_Size", CheckInsOf(chosen).Show());
            for (var i = 0; i < cards.Length; i++)
            {
                // ElementAtOrDefault spares a rank with fewer sizes an index error; a card whose
                // offer isn't found is passed over.
                if (Tables.GetShopItemMaster(ranks[i].ItemIDBySize.ElementAtOrDefault(chosen)) is not { } offer) continue;
                var card = cards[i];
                card.Show(offer, running);
                // Assigned anew for each size, so that the buttons answer with the offer now on
                // the card.
                card.UseButton.OnReactionComplete = _ => answer(new(offer, chosen, Buys: false));
                card.PriceButton.OnReactionComplete = card.PlusButton.OnReactionComplete = _ => answer(new(offer, chosen, Buys: true));
            }
        }
    }

    /// <summary>Shows what the running booster does, how long it lasts and whom to thank for it.</summary>
    static Actor Running(MD_ItemMaster item)
    {
        const float tile = 190, left = tile + 30;
        var head = Actor.WithRect("Running", rect => rect.SizeDelta = new(Width, tile));
        Ui.Picture(LoadAssetUtility.LoadItemIcon(item.ItemId)).On(head).At(0, 0, tile, tile);
        Ui.Text(TextStyles.Body.Left().InOneLine(), GameText.GetText("Label_Booster_Running"), Palette.TextOnLightSecond).On(head).Fill(left, 0, 130, tile - 48);
        Ui.Text(TextStyles.Heading.Left().InOneLine(), item.Names.ToLString()).On(head).Fill(left, 52, 110, 60);
        if (Stadium.GetCheckinBoostPresenter() is { } presenter)
            Ui.Text(TextStyles.Body.Left().InOneLine(), $"{GameText.GetText("Label_Checkin_From")} {presenter.Name}", Palette.TextOnLightSecond).On(head).Fill(left, tile - 52, 20, 4);
        // Both facts are read once. They stay current because a change of rank or remaining count
        // makes the ItemWatch answer, and the dialog is then rebuilt.
        var bonus = Fact("Label_Booster_PerCheckin", Stadium.GetCheckinBoostFreeCoin().Show() + GameText.GetText("Word_NameZG"));
        var uses = Fact("Label_Booster_Left", $"<color=#{Palette.TextOnLightAccent.ToHex()}>{Stadium.GetCheckinBoostRemainCount().Show()}</color><size=32><color=#{Palette.TextOnLightSecond.ToHex()}>/{(item.ItemValue?.Count ?? 0).Show()}</color></size>");
        // Two cells and the gap fill the width: (872 - 24) / 2 = 424 each.
        return DialogParts.Stack(28, head, Ui.Grid((Width - 24) / 2, 132, 24, 2, bonus, uses));

        static Image Fact(string caption, string value)
        {
            var strip = Ui.Picture(Draw.Strip());
            Ui.Text(TextStyles.Caption.Left().InOneLine(), GameText.GetText(caption), Palette.TextOnLightSecond).On(strip).Fill(24, 14, 24, 76);
            // The tags have to be read because the remaining uses arrive with colour and size
            // markup.
            Ui.Text(TextStyles.Chip.Left().InOneLine() with { Size = 46 }, value, readsTags: true).On(strip).Fill(24, 54, 24, 14);
            return strip;
        }
    }

    /// <param name="Offer">Null to just refresh the dialog.</param>
    internal sealed record BoosterChoice(MD_ShopItemMaster? Offer, int Size, bool Buys);
}
