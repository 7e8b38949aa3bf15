/*
 * Lets the user put up a flag on a free pole. OpenFlags keeps the chosen pole and the scroll
 * position between rounds, and FlagsDialog is built anew from them each time. A FlagChoice with a
 * pole alone opens its list, one with an item goes to Place, and one with an offer goes to the
 * purchase dialog. Closing leads from a list back to the poles, and from there out of the loop.
 */
using System.Numerics;

namespace Vesk.Stadium;

/// <content>One flag for a country and one for a position. They attract their players as long as they fly.</content>
public sealed partial class StadiumItemDialogs
{
    /// <summary>
    /// The order here is the order of the slots in the dialog.
    /// </summary>
    static readonly FlagType[] poles = [FlagType.Country, FlagType.Position];

    public async Task OpenFlags()
    {
        await Own(World.FetchPurse());
        // Fetched once for the whole loop. A missing shop gives an empty array, so the dialog can
        // still list flags the user holds.
        var offers = (await Own(Shop.GetOffers()))?.CategoryItems?.SelectMany(category => category.ItemList ?? []).Select(Tables.GetShopItemMaster).OfType<MD_ShopItemMaster>().ToArray() ?? [];
        var (pole, place) = (FlagType.None, Vector2.Zero);
        while (true)
        {
            // The chosen pole may have been taken since the last round, by this user or another.
            // Its list is dropped then.
            if (Stadium.GetActiveFlagEnable(pole)) pole = FlagType.None;
            var choice = await Own(Stage.Ask(null, (Action<FlagChoice?> answer) => FlagsDialog(pole, offers, answer, place)));
            // Null ends the loop if no list is open. With an open list, the next step turns null
            // into no pole, and the poles are shown again.
            if (choice == null && pole == FlagType.None) break;
            // Closing a list leads back to the poles.
            (pole, place) = (choice?.Pole ?? FlagType.None, choice?.Place ?? default);
            // Place returns true once the use was attempted, even if it was refused, and the list
            // closes. If the user declines, pole and position stay and the same list returns.
            if (choice is { Item: > 0 and var flag } && await Place(flag, "Word_ThisFlagUseMessage")) pole = FlagType.None;
            // After a purchase, the flags held can take the place of the offers, so the old scroll
            // position no longer fits.
            if (choice is { Offer: > 0 and var offer } && await Own(Purchases.OpenItemBuyDialog(offer, Shop))) place = default;
        }
        await Own(Stage.Close());
    }

    /// <param name="pole">The pole whose flags are listed; None for no list.</param>
    /// <param name="place">The scroll position of the list.</param>
    internal static CardsDialog FlagsDialog(FlagType pole, MD_ShopItemMaster[] offers, Action<FlagChoice?> answer, Vector2 place = default)
    {
        var slots = Ui.Grid((Width - 24) / 2, 190, 24, 2, [.. poles.Select(each => Slot(each, each == pole, answer))]);
        var head = DialogParts.Stack(28, Heading(GameText.GetText("Label_Flag_Title")), slots);
        // A flag may come down, or somebody else may put one up.
        head.Add(new ItemWatch
        {
            Look = () => (Stadium.GetActiveFlagEnable(FlagType.Country), Stadium.GetActiveFlagEnable(FlagType.Position)),
            Changed = () => answer(new(pole))
        });
        if (pole == FlagType.None) return Ui.CardsDialog(head);

        // None has returned above, so whatever isn't the country is the position.
        var type = pole == FlagType.Country ? ITEM_TYPE.CountryFlag : ITEM_TYPE.PositionFlag;
        var held = Tables.ItemMasterList.Where(item => item.ItemType == type && World.GetItemInventryCount(item.ItemId) > 0).ToArray();
        // Offers appear only if the user holds no flag of this type. The pattern takes offers with
        // exactly one item, so bundles are left out.
        var sold = held.Length > 0 ? [] : offers.Where(offer => offer.ItemList is [{ } item] && Tables.GetItemMaster(item.ItemId)?.ItemType == type).ToArray();
        // The same test picks the text and the number of rows. With neither flags nor offers, the
        // list stays empty under its message.
        var (text, rows) = held.Length > 0 ? ("Word_UsingFlagSelect", held.Length) : sold.Length > 0 ? ("Word_lItemNotInventoryBuy", sold.Length) : ("Word_NotUseBuyFlagMessage", 0);
        var list = Ui.InfiniteList(FlagRow, Fill, padding: 0);
        // The list grows by 202 per row up to 900: four rows take 808, while five would need 1010
        // and scroll.
        var room = Actor.WithRect("List", rect => rect.SizeDelta = new(Width, MathF.Min(rows * 202, 900)));
        list.On(room);
        list.Init(rows);
        // Restores the position after a question.
        list.View.Content.AnchoredPosition = place;
        // Comes after the position is set, so that the refresh meets the restored offset.
        list.Refresh();
        return Ui.CardsDialog(head, DialogParts.Stack(28, Line(GameText.GetText(text)).Actor, room));

        // Handlers are assigned, not added, so a row that is filled again answers for its latest
        // index alone.
        void Fill(int index, Row row)
        {
            if (held.Length > 0)
            {
                var item = held[index];
                row.Set(LoadAssetUtility.LoadItemIcon(item.ItemId), item.Names.ToLString(), item.Descriptions.ToLString());
                row.Tile!.Count = "×" + World.GetItemInventryCount(item.ItemId).Show();
                // The scroll position is read when the button is pressed, not when the row is
                // filled.
                row.Button!.OnReactionComplete = _ => answer(new(pole, Item: item.ItemId, Place: row.Actor.GetInParents<ScrollView>()!.Content.AnchoredPosition));
                return;
            }
            // No flags are held here, so the index counts in the offers.
            var offer = sold[index];
            row.Set(LoadAssetUtility.LoadShopItemIcon(offer.ShopItemId), offer.Names.ToLString(), offer.Descriptions.ToLString());
            row.Button!.OnReactionComplete = _ => answer(new(pole, Offer: offer.ShopItemId, Place: row.Actor.GetInParents<ScrollView>()!.Content.AnchoredPosition));
        }
    }

    static Row FlagRow()
    {
        var row = Ui.ItemRow(null, "", "", opens: true);
        row.Wraps = true;
        row.Actor.Get<Image>()!.Picture = Draw.Strip();
        row.Rect.SizeDelta = new(Width, row.Rect.Height);
        return row;
    }

    /// <summary>A pole, pressable only if it is free.</summary>
    static SimplePressButtonPane Slot(FlagType pole, bool isChosen, Action<FlagChoice?> answer)
    {
        var caption = GameText.GetText(pole == FlagType.Country ? "Label_Common_Country" : "Label_Common_Position");
        var isFree = !Stadium.GetActiveFlagEnable(pole);
        // On a taken pole, the text to choose is a placeholder that the LiveText below replaces
        // with the time left.
        var fact = Ui.Fact(isFree ? Draw.Icon(Icons.Plus) : LoadAssetUtility.LoadItemIcon(Stadium.GetActiveFlagItemID(pole)), caption, GameText.GetText("Label_Flag_Choose")).InTwoLines();
        var card = Ui.FactCard(fact, opens: false);
        card.Actor.Get<Image>()!.Picture = isChosen ? Draw.Card(26, chosen: true) : Draw.Strip();
        // The chosen pole is locked too, as its list is already open.
        card.Interactable = isFree && !isChosen;
        // Item and Offer stay 0, so the loop neither uses nor buys anything and just opens the
        // list.
        card.OnReactionComplete = _ => answer(new(pole));
        if (isFree) return card;
        // Item icons have their own background.
        fact.Picture.Fill();
        fact.Value.Color = Palette.TextOnLightAccent;
        card.Actor.Add(new LiveText { Label = fact.Value, Text = () => Written(Stadium.GetActiveFlagRemainTime(pole)) });
        return card;
    }

    /// <summary>
    /// Hours come from the total, as the hour part of a TimeSpan starts again after a day: 1 day
    /// 2:03:04 becomes 26:03:04.
    /// </summary>
    static string Written(TimeSpan left) => $"{(int)left.TotalHours:00}:{left:mm\\:ss}";

    /// <summary>A chosen pole, and possibly one of the user's flags for it, or an offer to buy one.</summary>
    /// <param name="Place">The scroll position of the list.</param>
    internal sealed record FlagChoice(FlagType Pole, int Item = 0, int Offer = 0, Vector2 Place = default);
}
