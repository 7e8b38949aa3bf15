/*
 * Answers requests about friend players: listing, locking, releasing for coins, and raising bonds
 * with hearts or limit break items. Changes to a card start at EditFriendPlayer, which refuses an
 * unknown key, and the bond requests return the status before and after. Both listing requests
 * share DescribeFriendPlayers, which adds one entry per BaseId to the cards because hearts are
 * held per BaseId and not per card.
 */
namespace Vesk.Server;

sealed partial class GameCall
{
    const int ReleaseCoinsPerRank = 10;

    public async Task<FriendListResponse?> GetFriendList() => DescribeFriendPlayers();

    public async Task<MyFriendMenuResponse?> GetMyFriendMenu()
    {
        Count(Deed.OpenFriendMenu);
        return new() { UserDetail = Detail(User), FriendListResponse = DescribeFriendPlayers() };
    }

    /// <summary>Releases cards in return for free coins: all of them or none.</summary>
    public async Task<FriendDropResponse?> DropFriends(UlidListValue friendKeys)
    {
        var coins = 0;
        // Without Distinct, a key sent twice would be refused the second time, because its card is
        // already gone. A missing list releases nothing and pays 0 coins.
        foreach (var key in friendKeys.UlidList?.Distinct() ?? [])
        {
            var card = EditFriendPlayer(key);
            if (card.IsLocked) throw new Refusal(ERROR_CODE.UserFriendPlayerIsLocked);
            if (DecksWith(key).Length > 0) throw new Refusal(ERROR_CODE.UserFriendPlayerExistsInDeck);
            Edit<FriendPlayers>().Cards.Remove(card);
            coins += ReleaseCoins(card);
        }

        GiveCoins(COIN_TYPE.Free, coins);
        return new() { FreeCoin = coins, TotalFreeCoin = Read<Wallet>().FreeCoins };
    }

    public async Task<LockFriendResponse?> LockFriend(Ulid friendKey, bool lockFlag) =>
        new() { IsLocked = EditFriendPlayer(friendKey).IsLocked = lockFlag };

    /// <summary>Takes no more hearts than the friendship can use now.</summary>
    public async Task<FriendBondsResult?> HeartToFriendshipPoint(Ulid friendKey, int heartCount)
    {
        var card = EditFriendPlayer(friendKey);
        var player = Master.Players[card.MasterId];
        var missing = Friendship.MostPoints(card.Breaks) - card.Points;
        if (missing <= 0) throw new Refusal(ERROR_CODE.UserFriendPlayerLevelIsAlreadyMax);
        if (heartCount < 1 || heartCount > HeartsFor(player.BaseId)) throw new Refusal(ERROR_CODE.FriendBaseStateHeartIsNotEnough);

        var perHeart = Master.Config.FriendHeartToPointList!.First(row => row.Rank == player.Ability).Point;
        // Rounds up, so the last heart may be used only in part: with 25 points missing and 10 per
        // heart, (25 + 9) / 10 takes 3 hearts, and GainPoints cuts the 30 points down to 25.
        var hearts = Math.Min(heartCount, (missing + perHeart - 1) / perHeart);
        GiveHearts(player.BaseId, -hearts);
        return new() { FriendBonds = GainPoints(card, hearts * perHeart) };
    }

    public async Task<FriendBondsResult?> UseLimitBreakItem(Ulid friendKey)
    {
        var card = EditFriendPlayer(friendKey);
        if (!Friendship.NeedsBreak(card.Points, card.Breaks)) throw new Refusal(ERROR_CODE.UserFriendPlayerLevelIsAlreadyMax);
        // This status and the armband both depend on Breaks, so they must be worked out before the
        // increment; afterwards ArmbandFor would look for the next colour.
        var before = Friendship.StatusOf(card.Points, card.Breaks);
        TakeItem(ArmbandFor(card), 1);
        card.Breaks++;
        return new() { FriendBonds = TellBonds(card, before) };
    }

    int NewFriendPlayers() => Read<FriendPlayers>().Cards.Count(IsNew);

    bool IsNew(FriendPlayers.Card card) => IsNew(card.Since, seen => seen.FriendPlayers);

    int HeartsFor(long baseId) => Read<FriendPlayers>().Hearts.GetValueOrDefault(baseId);

    /// <summary>
    /// The enum's number is the factor, so a rank with value 3 pays 30 coins, and renumbering
    /// ABILITY_ID would change the payout.
    /// </summary>
    int ReleaseCoins(FriendPlayers.Card card) => (int)RankOf(card) * ReleaseCoinsPerRank;

    /// <summary>Each of the four breaks needs a nobler armband; players of rank S and above start where the others end.</summary>
    int ArmbandFor(FriendPlayers.Card card)
    {
        // Breaks counts those already done, so 0 asks for bronze and each further break moves one
        // value up. This relies on the order of the enum.
        var colour = ITEM_RANK_COLOR.Bronze + (short)card.Breaks;
        if (RankOf(card) >= ABILITY_ID.S) colour += (short)ITEM_RANK_COLOR.Platinum;
        return OneOf(ITEM_TYPE.LimitBreakPass, item => item.ItemValue!.RankColor == colour);
    }

    /// <summary>
    /// Cards that share a BaseId form one entry, whose flags are set as soon as one card qualifies:
    /// with 20 hearts and cards that need 10 and 50, CanRelation is true.
    /// </summary>
    FriendListResponse DescribeFriendPlayers()
    {
        var cards = Read<FriendPlayers>().Cards;
        return new()
        {
            FriendList = [.. cards.Select(DescribeForOwner)],
            FriendBaseList =
            [
                .. cards.GroupBy(card => Master.Players[card.MasterId].BaseId).Select(person => new FriendBasePlayer
                {
                    BaseId = person.Key,
                    Heart = HeartsFor(person.Key),
                    CanRelation = person.Any(card => Master.Players[card.MasterId].InvitationHeart <= HeartsFor(person.Key)),
                    NewFlag = person.Any(IsNew),
                }),
            ],
            MaxTime = Now,
        };
    }

    FriendPlayerDetail DescribeForOwner(FriendPlayers.Card card)
    {
        var detail = DescribeCard<FriendPlayerDetail>(card);
        detail.BaseMasterId = Master.Players[card.MasterId].BaseId;
        detail.UseCount = card.Uses;
        detail.Locked = card.IsLocked;
        detail.DropZG = ReleaseCoins(card);
        detail.InDeckList = DecksWith(card.Key);
        detail.InDeck = detail.InDeckList.Length > 0;
        detail.Exp = Friendship.StatusOf(card.Points, card.Breaks);
        detail.BondsLevelLimit = Friendship.LimitAfter(card.Breaks);
        detail.BondsLevelNextLimit = Friendship.LimitAfter(card.Breaks + 1);
        detail.NewFlag = IsNew(card);
        detail.CreateTime = card.Since;
        // The item fields are filled by the same test with which UseLimitBreakItem accepts a card,
        // so clients see an armband only when it can be used.
        if (Friendship.NeedsBreak(card.Points, card.Breaks)) (detail.LimitBreakItemId, detail.LimitBreakItemCount) = (ArmbandFor(card), 1);
        return detail;
    }
}
