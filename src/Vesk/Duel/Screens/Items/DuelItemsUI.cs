namespace Vesk.Duel;

/// <summary>
/// What the user can take into a duel, and how he gets more of it. It lies in the preparation and between rounds. CP boosters
/// that he chooses are set aside in the duel's record for the next round.
/// </summary>
sealed class DuelItemsUI : Component
{
    /// <summary>So many energy balls a round may take. With much fewer hardly anybody wins.</summary>
    const int MostOfRound = 12;

    const int FewestToWin = 10;

    readonly Dictionary<DuelItem, DuelItemInfo> offers = [];

    public required IReadOnlyDictionary<DuelItem, DuelItemCard> Cards { get; init; }

    /// <summary>How full it is. Its plus makes it larger.</summary>
    public required Chip Bag { get; init; }

    public required StadiumMenuItemUseBuyDialogs ItemBuyDialogs { get; init; }

    /// <summary>Told how many CP boosters the user has chosen.</summary>
    public Action<int>? BoostersChosen { get; set; }

    static DuelInformation Duel => WorldManager.DuelInformation;

    Errand Errand => field ??= new(this);

    /// <summary>Asks for shop and bag. Ends when all of it is shown.</summary>
    public async Task Setup()
    {
        var shop = Duel.DoNotConnect ? DuelItemOffers.Offline : await Own(ZRConnectionManager.Instance!.GetBattleShopItemList(Duel.GameKey));
        offers.Clear();
        foreach (var (kind, offer) in DuelItemOffers.Of(shop)) offers.Add(kind, offer);
        foreach (var (kind, card) in Cards) card.Button.OnReactionComplete = _ => Errand.Begin(() => Press(kind));
        Bag.Plus!.OnReactionComplete = _ => Errand.Begin(EnlargeBag);
        // Boosters help the user himself, who stands alone in a single duel only.
        DuelItemsBuilder.Arrange(this, hasBooster: Duel.Mode == DuelMode.Single);
        await GetDuelItemsInfo();
    }

    /// <summary>The bag as it is now.</summary>
    public async Task GetDuelItemsInfo()
    {
        if (!Duel.DoNotConnect) await Own(WorldManager.Instance!.FetchPurse());
        Show();
    }

    public int GetItemInventoryCount(DuelItem kind) =>
        Duel.DoNotConnect ? Duel.GetInventoryItemCount(Cards[kind].ItemId) : WorldManager.Instance!.GetItemInventryCount(Cards[kind].ItemId);

    /// <summary>Whether the user holds anything to throw. Practice takes energy balls only, trainings and lessons take nothing.</summary>
    public bool DuelRetryNextButtleCheck() => Duel.Mode switch
    {
        DuelMode.Single or DuelMode.Challenge => Enumerable.Range((int)DuelItem.EnergyBall, 4).Any(kind => GetItemInventoryCount((DuelItem)kind) > 0),
        DuelMode.Practice => GetItemInventoryCount(DuelItem.EnergyBall) > 0,
        _ => true
    };

    void Show()
    {
        foreach (var (kind, card) in Cards)
        {
            var count = GetItemInventoryCount(kind);
            card.Show(count, kind == DuelItem.EnergyBall && count < FewestToWin ? GameText.GetText("Label_Duel_FewBalls", MostOfRound) : null);
        }
        // What was set aside for the last round has been used.
        Cards[DuelItem.CPBooster].Picture.SetBadge(Duel.GetGameRoundUseItem(LocalItemUtility.CP_BOOSTER));
        var box = WorldManager.Instance!.UserInfomation.ItemBox;
        Bag.Label.Text = $"<color=#{Palette.TextOnDarkAccent.ToHex()}>{box.GetTotalNumber().Show()}</color> / {box.Capacity.Show()}";
    }

    async Task Press(DuelItem kind)
    {
        if (offers.GetValueOrDefault(kind) is not { } offer) return;
        var place = BuyPlace.Battle(Duel.GameKey);
        if (kind == DuelItem.CPBooster) await ChooseBoosters(offer, place);
        else if (offer.BuyNumber > 1) await Own(ItemBuyDialogs.OpenSingleBuyDialog(offer.ShopItemID, place));
        else await Own(ItemBuyDialogs.OpenItemBuyDialog(offer.ShopItemID, place));
        Show();
    }

    /// <summary>Boosters of earlier rounds go on working, so fewer are left to choose. They raise the strength that the user has in this duel.</summary>
    async Task ChooseBoosters(DuelItemInfo offer, BuyPlace place)
    {
        var (cp, earlier) = (Duel.MyTeamData.Members[0].EnergyParameter.BaseCP, Duel.CPBoosterTotalCount);
        var most = Math.Max(0, CPBooster.GetCPBoostCanUseMax(cp) - earlier);
        if (await Own(ItemBuyDialogs.OpenUseCPBooster(offer.ShopItemID, place, Duel.GetGameRoundUseItem(LocalItemUtility.CP_BOOSTER), most,
                count => CPBooster.CalcCPBoostValue(cp, earlier + count))) is not { } chosen) return;
        Duel.SetGameRoundUseItem(LocalItemUtility.CP_BOOSTER, chosen);
        var picture = Cards[DuelItem.CPBooster].Picture.Transform;
        _ = Tweens.Sequence(picture).Append(picture.ScaleTo(1.15f, 0.12)).Append(picture.ScaleTo(1, 0.2).Ease(Ease.OutBack));
        UiSound.Play(UiSound.Press);
        BoostersChosen?.Invoke(chosen);
    }

    async Task EnlargeBag()
    {
        await Own(ItemBuyDialogs.OpenBagExtensionItemChoiceDialog());
        Show();
    }
}
