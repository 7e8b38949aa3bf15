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
            if (choice.Buys) await Own(Purchases.OpenCheckInBoosterBuyDialog(RankOf(choice.Rank)));
            else if (await Own(Stage.Ask(0, (Action<int> answer) => SizeDialog(choice.Rank, answer))) is var item and not 0) await Place(item, "Word_ThisBonusPackItemUseMessage");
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
        var list = DialogParts.Stack(28, Line(GameText.GetText(isRunning ? "Label_Booster_Replace" : "Word_UsingBonusPackItemSelect")).Actor, List(900, [.. cards]));
        return Ui.CardsDialog(isRunning ? Running() : Heading(GameText.GetText("Word_UsingBonusPackItem")).Actor, list);
    }

    static Actor Running()
    {
        var item = Tables.GetItemMaster(Stadium.GetCheckinBoostItemID());
        var name = Ui.ItemRow(item == null ? null : LoadAssetUtility.LoadItemIcon(item.ItemId), "", item?.Names.ToLString() ?? "", GameText.GetText("Label_Booster_Running"));
        name.Actor.Get<Image>()!.Picture = null;
        if (Stadium.GetCheckinBoostPresenter() is { } presenter) name.Second.SetText($"{GameText.GetText("Label_Checkin_From")} {presenter.Name}");
        var facts = Ui.Figures(Ui.Figure(GameText.GetText("Label_Booster_PerCheckin"), "+" + Stadium.GetCheckinBoostFreeCoin().Show()),
            Ui.Figure(GameText.GetText("Label_Booster_Left"), $"{Stadium.GetCheckinBoostRemainCount().Show()} / {(item?.ItemValue?.Count ?? 0).Show()}"));
        return DialogParts.Stack(20, name.Actor, facts);
    }

    /// <summary>Answers with the item. What the user doesn't have can't be used.</summary>
    internal static Dialog SizeDialog(CheckinBoosterInfoByRank rank, Action<int> answer)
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

    internal sealed record BoosterChoice(CheckinBoosterInfoByRank Rank, bool Buys);
}
