namespace Vesk.Duel;

/// <summary>
/// Shows the items that the user can take into a duel, and sells more. It appears during the preparation and between rounds. Chosen CP
/// boosters are set aside in the duel's record for the next round.
/// </summary>
sealed class DuelItemsUI : Component
{
    /// <summary>How many energy balls a round may take. With far fewer, hardly anybody wins.</summary>
    const int MostOfRound = 12;

    const int FewestToWin = 10;

    readonly Dictionary<DuelItem, DuelItemInfo> offers = [];

    public required IReadOnlyDictionary<DuelItem, DuelItemCard> Cards { get; init; }

    /// <summary>Shows how full the bag is. Its plus button enlarges it.</summary>
    public required Chip Bag { get; init; }

    public required StadiumMenuItemUseBuyDialogs ItemBuyDialogs { get; init; }

    /// <summary>Called with the number of CP boosters that the user has chosen.</summary>
    public Action<int>? BoostersChosen { get; set; }

    static DuelInformation Duel => WorldManager.DuelInformation;

    Errand Errand => field ??= new(this);

    /// <summary>Loads the shop and the bag. Ends once everything is shown.</summary>
    public async Task Setup()
    {
        var shop = Duel.DoNotConnect ? DuelItemOffers.Offline : await Own(ZRConnectionManager.Instance!.GetBattleShopItemList(Duel.GameKey));
        offers.Clear();
        foreach (var (kind, offer) in DuelItemOffers.Of(shop)) offers.Add(kind, offer);
        foreach (var (kind, card) in Cards) card.Button.OnReactionComplete = _ => Errand.Begin(() => Press(kind));
        Bag.Plus!.OnReactionComplete = _ => Errand.Begin(EnlargeBag);
        // Boosters work on the user's own footballer, who plays alone only in a single duel.
        DuelItemsBuilder.Arrange(this, hasBooster: Duel.Mode == DuelMode.Single);
        await GetDuelItemsInfo();
    }

    /// <summary>Refreshes the bag.</summary>
    public async Task GetDuelItemsInfo()
    {
        if (!Duel.DoNotConnect) await Own(WorldManager.Instance!.FetchPurse());
        Show();
    }

    public int GetItemInventoryCount(DuelItem kind) =>
        Duel.DoNotConnect ? Duel.GetInventoryItemCount(Cards[kind].ItemId) : WorldManager.Instance!.GetItemInventryCount(Cards[kind].ItemId);

    /// <summary>Whether the user has anything to throw. Practice only uses energy balls; trainings and lessons need nothing.</summary>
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
        // Boosters set aside for the last round are used up.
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

    /// <summary>Boosters from earlier rounds still work, so fewer can be chosen. They raise the user's strength in this duel.</summary>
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
