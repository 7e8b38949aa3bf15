namespace Vesk.Stadium;

/// <content>A booster brings more coins to whoever checks in. Only one of a higher rank takes the place of a running one.</content>
public sealed partial class StadiumItemDialogs
{
    public async Task OpenBoosters()
    {
        await Own(World.FetchPurse());
        var shop = await Own(BuyPlace.CheckInBooster.GetOffers());
        CheckinBoosterInfoByRank[] ranks =
        [
            .. (shop?.CategoryItems ?? []).SelectMany(category => category.ItemList ?? []).Select(Tables.GetShopItemMaster)
                .OfType<MD_ShopItemMaster>().Where(offer => offer.ChildShopItems is { Length: > 0 }).Select(offer => new CheckinBoosterInfoByRank(offer.ShopItemId, offer.ChildShopItems!))
        ];
        while (await Own(Stage.Ask(null, (Action<BoosterChoice?> answer) => BoostersDialog(ranks, answer))) is { } choice)
        {
            if (choice.Rank is not { } rank) continue;
            var hasNone = rank.CountList.All(count => count == 0);
            if (choice.Buys || hasNone && await Own(Stage.Ask(false, answer => NotEnoughDialog(rank, answer)))) await Own(Purchases.OpenCheckInBoosterBuyDialog(RankOf(rank)));
            else if (!hasNone && await Own(Stage.Ask(0, (Action<int> answer) => SizeDialog(rank, answer))) is var item and not 0) await Place(item, "Word_ThisBonusPackItemUseMessage");
        }
        await Own(Stage.Close());
    }

    static ITEM_RANK_COLOR RankOf(CheckinBoosterInfoByRank booster) => Tables.GetShopItemMaster(booster.ParentID)?.ShopItemValue?.RankColor ?? ITEM_RANK_COLOR.None;

    internal static CardsDialog BoostersDialog(CheckinBoosterInfoByRank[] ranks, Action<BoosterChoice?> answer)
    {
        var isRunning = Stadium.GetCheckinBoostEnable();
        var cards = ranks.Select(rank =>
        {
            var card = Ui.CheckinBooster();
            card.Setup(rank);
            card.SetEnable(RankOf(rank) > Stadium.GetCheckinBoostRank());
            card.SetOnSelect(() => answer(new(rank, Buys: false)));
            card.SetBuyButton(() => answer(new(rank, Buys: true)));
            return card;
        });
        var list = DialogParts.Stack(28, Line(GameText.GetText(isRunning ? "Label_Booster_Replace" : "Word_UsingBonusPackItemSelect")).Actor, List(1000, [.. cards]));
        // Check-ins use it up, and others may start one.
        list.Add(new ItemWatch { Look = () => (Stadium.GetCheckinBoostRank(), Stadium.GetCheckinBoostRemainCount()), Changed = () => answer(new(null, Buys: false)) });
        return Ui.CardsDialog(isRunning ? Running() : Heading(GameText.GetText("Word_UsingBonusPackItem")).Actor, list);
    }

    /// <summary>What the running one does, how long, and whom to thank for it.</summary>
    static Actor Running()
    {
        const float tile = 190, left = tile + 30;
        var item = Tables.GetItemMaster(Stadium.GetCheckinBoostItemID());
        var head = Actor.WithRect("Running", rect => rect.SizeDelta = new(Width, tile));
        Ui.Picture(item == null ? null : LoadAssetUtility.LoadItemIcon(item.ItemId)).On(head).At(0, 0, tile, tile);
        Ui.Text(TextStyles.Body.Left().InOneLine(), GameText.GetText("Label_Booster_Running"), Palette.TextOnLightSecond).On(head).Fill(left, 0, 130, tile - 48);
        Ui.Text(TextStyles.Heading.Left().InOneLine(), item?.Names.ToLString() ?? "").On(head).Fill(left, 52, 110, 60);
        if (Stadium.GetCheckinBoostPresenter() is { } presenter)
            Ui.Text(TextStyles.Body.Left().InOneLine(), $"{GameText.GetText("Label_Checkin_From")} {presenter.Name}", Palette.TextOnLightSecond).On(head).Fill(left, tile - 52, 20, 4);
        var bonus = Fact("Label_Booster_PerCheckin", "+" + Stadium.GetCheckinBoostFreeCoin().Show(), Draw.Coin(paid: false));
        var uses = Fact("Label_Booster_Left", $"<color=#{Palette.TextOnLightAccent.ToHex()}>{Stadium.GetCheckinBoostRemainCount().Show()}</color> / {(item?.ItemValue?.Count ?? 0).Show()}");
        return DialogParts.Stack(28, head, Ui.Grid((Width - 24) / 2, 132, 24, 2, bonus, uses));

        static Image Fact(string caption, string value, Picture? icon = null)
        {
            var strip = Ui.Picture(Draw.Strip());
            Ui.Text(TextStyles.Caption.Left().InOneLine(), GameText.GetText(caption), Palette.TextOnLightSecond).On(strip).Fill(24, 14, 24, 76);
            if (icon != null) Ui.Picture(icon).On(strip).Pin(Corner.BottomLeft, 24, 20, 44, 44);
            Ui.Text(TextStyles.Chip.Left().InOneLine() with { Size = 46 }, value, readsTags: true).On(strip).Fill(icon == null ? 24 : 80, 54, 24, 14);
            return strip;
        }
    }

    /// <summary>For who wants to place one and has none of its rank. Answers whether he buys some.</summary>
    internal static Dialog NotEnoughDialog(CheckinBoosterInfoByRank rank, Action<bool> answer)
    {
        var name = Tables.GetShopItemMaster(rank.ItemIDBySize[0])?.Names.ToLString() ?? "";
        return Ui.ItemDialog(LoadAssetUtility.LoadShopItemIcon(rank.ParentID), "×0", name, GameText.GetText("Word_NoInventoryGlobalItem", name), null,
            DialogStage.Button(ButtonKind.Secondary, GameText.GetText("Word_Return"), () => answer(false)),
            DialogStage.Button(ButtonKind.Primary, GameText.GetText("Word_Buy"), () => answer(true)));
    }

    /// <summary>Answers with the item. What the user doesn't have can't be used.</summary>
    static Dialog SizeDialog(CheckinBoosterInfoByRank rank, Action<int> answer)
    {
        var sizes = rank.ItemIDBySize.Select(Tables.GetShopItemMaster).OfType<MD_ShopItemMaster>().ToArray();
        var counts = rank.CountList;
        var chosen = Math.Max(0, counts.ToList().FindIndex(count => count > 0));
        var use = DialogStage.Button(ButtonKind.Primary, GameText.GetText("Word_Use"), () => answer(sizes[chosen].ItemList![0]!.ItemId));
        var (row, toggles) = Ui.BoosterToggles(sizes);
        var dialog = Ui.ItemDialog(LoadAssetUtility.LoadShopItemIcon(rank.ParentID), "", "", "", row,
            DialogStage.Button(ButtonKind.Secondary, GameText.GetText("Word_Return"), () => answer(0)), use);
        for (var i = 0; i < toggles.Length; i++)
        {
            var place = i;
            toggles[i].Set(counts[i], i == chosen, () => Choose(place));
        }
        Choose(chosen);
        return dialog;

        void Choose(int size)
        {
            chosen = size;
            (dialog.Title.Text, dialog.Text.Text) = (sizes[size].Names.ToLString(), TextTags.Literal(sizes[size].Descriptions.ToLString()));
            use.SetEnable(counts[size] > 0);
        }
    }

    /// <param name="Rank">Null only to show everything anew.</param>
    internal sealed record BoosterChoice(CheckinBoosterInfoByRank? Rank, bool Buys);
}
