/*
 * Checks what the user owns: bag items, presents, shop purchases, footballers and decks. A test
 * typically sets up its stock through the server's Test calls, sends the real request and reads
 * the result back. EmptyBag makes room for the shop tests. AddFriendPlayers supplies new cards to
 * the tests that drop, improve or field them, and gives up cards that are in no deck.
 * GetChallengerDeckList stores the first deck's key in _deckKey, and UpdateChallengerDeck calls it
 * again after deleting its own deck.
 */
namespace Vesk.DevTools;

/// <content>Items, presents, shops, footballers who were won, and the teams they play in.</content>
public sealed partial class APITest
{
    /// <summary>
    /// LimitBreaks is the number of consecutive item ids, counted from LIMIT_BREAK_PASS_BRONZE,
    /// that UseLimitBreakItem stocks.
    /// </summary>
    const int Balls = 1010014, LimitBreaks = 8, EnoughBonds = 10_000_000;

    static readonly int[] roomOffers = [1040001, 1040010];

    async Task DropItem()
    {
        await TestSetUserItem(LocalItemUtility.ENERGY_BALL, 3);
        Judge.Begin(nameof(DropItem));
        await Judge.Does(Server.DropItem(LocalItemUtility.ENERGY_BALL, 1));
        Judge.Equal(2, await Held(LocalItemUtility.ENERGY_BALL));
        // Two are left after one of three was dropped, so dropping three asks for more than the
        // user has.
        await Judge.Refuses(Server.DropItem(LocalItemUtility.ENERGY_BALL, 3));
    }

    async Task UseItemOnMap(int item)
    {
        await TestSetUserItem(item, 1);
        Judge.Begin(nameof(UseItemOnMap));
        await Judge.Does(Server.UseItemOnMap(Item(item, 1)));
        Judge.Equal(0, await Held(item));
        // The single item was just used up, so the same request must now fail.
        await Judge.Refuses(Server.UseItemOnMap(Item(item, 1)));
    }

    async Task UseItemOnMyMenu(int item)
    {
        await TestSetUserItem(item, 1);
        Judge.Begin(nameof(UseItemOnMyMenu));
        await Judge.Does(Server.UseItemOnMyMenu(Item(item, 1)));
        Judge.Equal(0, await Held(item));
    }

    /// <summary>Clears items of this type before and afterwards.</summary>
    async Task UseItemOnStadium(int item, ITEM_TYPE type, bool isHomeOnly = false)
    {
        await TestSetUserItem(item, 1);
        await Server.TestDisableStadiumItem(_stadiumKey, type);
        Judge.Begin(nameof(UseItemOnStadium));
        // Items for the home stadium go through a different request with the same arguments, so
        // the caller has to say which kind it passes.
        await Judge.Does(isHomeOnly ? Server.UseItemOnHomeStadium(_stadiumKey, Item(item, 1)) : Server.UseItemOnStadium(_stadiumKey, Item(item, 1)));
        await Server.TestDisableStadiumItem(_stadiumKey, type);
    }

    /// <summary>Each expires on a different day, or they would share a row.</summary>
    async Task AddPresents(int count)
    {
        Judge.Begin("TestAddPresentBox");
        // The expiry moves back a day per present: the first gets the latest possible date, the
        // fourth a date three days earlier. Each present holds one energy ball.
        for (var i = 0; i < count; i++)
            await Server.TestAddPresentBox(user.Key, new() { Type = PRESENT_TYPE.Item, Id = LocalItemUtility.ENERGY_BALL, Number = 1 }, Time.UtcNow, DateTime.MaxValue.AddDays(-i));
    }

    async Task PresentBox()
    {
        // Cleared first, so that the box holds exactly the four presents added next.
        await Server.TestClearPresentBox(user.Key);
        await AddPresents(4);
        var presents = (await GetPresentBoxListSuccess()).ItemList!;
        // Counted before any present is opened, as the sum at the end builds on it.
        var balls = await Held(LocalItemUtility.ENERGY_BALL);
        Judge.Begin("OpenPresentBox");
        Judge.Holds(presents.Length == 4);
        await Judge.Does(Server.OpenPresentBox(presents[0].PresentBoxKey));
        // A present can be opened once, so its key must be refused the second time.
        await Judge.Refuses(Server.OpenPresentBox(presents[0].PresentBoxKey));
        Judge.Begin("DropPresentBox");
        await Judge.Does(Server.DropPresentBox(presents[1].PresentBoxKey));
        Judge.Begin("OpenAllPresentBox");
        await Judge.Does(Server.OpenAllPresentBox(dryRun: false));
        Judge.Equal(0, (await GetPresentBoxListSuccess()).ItemList!.Length);
        // One ball came from the present opened alone and two from opening the rest. The dropped
        // present gives nothing, hence 3 and not 4.
        Judge.Equal(balls + 3, await Held(LocalItemUtility.ENERGY_BALL));
    }

    async Task BuyGlobalShopItem()
    {
        Judge.Begin("GetGlobalShopItemList");
        await Judge.Does(Server.GetGlobalShopItemList(), shop => shop.CategoryItems is { Length: > 0 });
        // A full bag would have purchases refused for lack of room, whatever the coins.
        await EmptyBag();
        Judge.Begin(nameof(BuyGlobalShopItem));
        await Server.TestSetFreeCoin(user.Key, 50000);
        await Judge.Does(Server.BuyGlobalShopItem(Balls, 2, COIN_TYPE.Free));
        // Balls come first, then the room offers. Paid coins are set anew before each purchase, so
        // the price of one doesn't affect the next.
        foreach (var offer in roomOffers.Prepend(Balls))
        {
            await Server.TestSetPaidCoin(user.Key, 10000);
            await Judge.Does(Server.BuyGlobalShopItem(offer, 1, COIN_TYPE.Paid));
        }
        await Server.TestSetPaidCoin(user.Key, 0);
        // With no paid coins left, the offer that was accepted above must be refused.
        await Judge.Refuses(Server.BuyGlobalShopItem(Balls, 1, COIN_TYPE.Paid));
    }

    /// <summary>Without room the user can't buy anything, and keeps the coins.</summary>
    async Task BuyIntoFullBag()
    {
        await EmptyBag();
        Judge.Begin(nameof(BuyIntoFullBag));
        // Demanding an empty bag first makes BagMax the exact number of items that fills it.
        var room = (await Judge.Does(Server.GetGlobalShopItemList(), shop => shop is { BagUsed: 0, BagMax: > 0 })).BagMax;
        await Server.TestSetUserItem(user.Key, LocalItemUtility.ENERGY_BALL, room);
        await Server.TestSetPaidCoin(user.Key, 10000);
        // The coins are there, so room is what's missing. The next two checks prove that the
        // refusal changed neither the bag nor the coins.
        await Judge.Refuses(Server.BuyGlobalShopItem(Balls, 1, COIN_TYPE.Paid));
        await Judge.Does(Server.GetGlobalShopItemList(), shop => shop.BagUsed == room);
        await Judge.Does(Server.GetUserDetail(), detail => detail.UserState!.PaidCoin == 10000);
        // Leaves room again for tests that add items.
        await EmptyBag();
    }

    /// <summary>Removes all items, as the bag's room is limited.</summary>
    async Task EmptyBag()
    {
        foreach (var item in (await GetItemList()).ItemCategoryList!.SelectMany(category => category.ItemList!).ToArray())
            await Server.TestSetUserItem(user.Key, item.ItemId, 0);
    }

    async Task GetStadiumShopItemList()
    {
        Judge.Begin(nameof(GetStadiumShopItemList));
        await Judge.Does(Server.GetStadiumShopItemList(_stadiumKey), shop => shop.CategoryItems is { Length: > 0 });
    }

    /// <summary>Adds players the user hasn't won yet. Others make room for them.</summary>
    async Task<FriendPlayerDetail[]> AddFriendPlayers(int count)
    {
        Judge.Begin("TestAddFriendPlayer");
        var all = (await GetFriendList()).FriendList!;
        // Cards in a deck are kept, and the rest are dropped to make room.
        var (kept, gone) = (all.Where(friend => friend.InDeck).ToArray(), all.Where(friend => !friend.InDeck).Select(friend => friend.FriendKey).ToArray());
        // Skipped when there is nothing to drop, so no empty request is sent.
        if (gone.Length > 0) await Judge.Does(Server.DropFriends(gone));
        // Compares with the list from before the drop, so a footballer just given up isn't picked
        // again. Several cards of one footballer share a BaseId and count once: of bases 3, 3 and
        // 4, a count of 2 takes one card of 3 and one of 4.
        foreach (var player in Tables.PlayerMasterList.Where(player => all.All(friend => friend.BaseMasterId != player.BaseId)).DistinctBy(player => player.BaseId).Take(count))
            await Server.TestAddFriendPlayer(user.Key, player.MasterId);
        // Whatever isn't a kept card must be new, as the others were dropped. The count falls
        // short if the table runs out of footballers the user lacks.
        var added = (await GetFriendList()).FriendList!.ExceptBy(kept.Select(friend => friend.FriendKey), friend => friend.FriendKey).ToArray();
        Judge.Equal(count, added.Length);
        return added;
    }

    /// <summary>Protected footballers stay.</summary>
    async Task DropFriends()
    {
        var card = (await AddFriendPlayers(1))[0].FriendKey;
        Judge.Begin(nameof(DropFriends));
        await Judge.Does(Server.LockFriend(card, true));
        // The same request is refused while the card is locked and accepted once it's unlocked, so
        // the lock alone decides.
        await Judge.Refuses(Server.DropFriends([card]));
        await Judge.Does(Server.LockFriend(card, false));
        await Judge.Does(Server.DropFriends([card]));
        Judge.Holds((await GetFriendList()).FriendList!.All(friend => friend.FriendKey != card));
    }

    async Task UseLimitBreakItem()
    {
        var card = (await AddFriendPlayers(1))[0];
        Judge.Begin(nameof(UseLimitBreakItem));
        // Must fail while the card is new and neither the passes nor the bonds have been set up.
        await Judge.Refuses(Server.UseLimitBreakItem(card.FriendKey));
        // Stocks ten of each pass, so the test needn't know which one this card takes.
        for (var i = 0; i < LimitBreaks; i++) await Server.TestSetUserItem(user.Key, LocalItemUtility.LIMIT_BREAK_PASS_BRONZE + i, 10);
        for (var i = 0; i < 3; i++)
        {
            // Bonds are raised before each of the three breaks, so that none fails for lack of
            // them.
            await Server.TestSetFriendBonds(user.Key, card.FriendKey, EnoughBonds);
            await Judge.Does(Server.UseLimitBreakItem(card.FriendKey));
        }
        // The card was read before the breaks and still has the old limit to compare with.
        Judge.Holds((await GetFriendList()).FriendList!.First(friend => friend.FriendKey == card.FriendKey).BondsLevelLimit > card.BondsLevelLimit);
    }

    async Task HeartToFriendshipPoint()
    {
        var friends = await GetFriendList();
        Judge.Begin(nameof(HeartToFriendshipPoint));
        // Ends without a check if no footballer has a heart to spend.
        if (friends.FriendBaseList!.FirstOrDefault(player => player.Heart > 0) is not { } player) return;
        // Hearts are counted per footballer but spent through a card, so a card with the same base
        // is looked up.
        var card = friends.FriendList!.First(friend => friend.BaseMasterId == player.BaseId);
        await Judge.Does(Server.HeartToFriendshipPoint(card.FriendKey, 1));
        Judge.Equal(player.Heart - 1, (await GetFriendList()).FriendBaseList!.First(known => known.BaseId == player.BaseId).Heart);
    }

    async Task GetChallengerDeckList()
    {
        Judge.Begin(nameof(GetChallengerDeckList));
        // Remembers the first deck's key, so the list must not be empty.
        _deckKey = (await Judge.Does(Server.GetChallengerDeckList(), list => list.DeckList is { Length: > 0 })).DeckList![0].DeckKey;
    }

    /// <summary>Creates a deck, makes it active for a moment and deletes it.</summary>
    async Task UpdateChallengerDeck()
    {
        var cards = await AddFriendPlayers(2);
        var decks = await Judge.Does(Server.GetChallengerDeckList());
        // Remembered so that it can be made active again. First throws if no deck is active.
        var active = decks.DeckList!.First(deck => deck.ActiveDeck).DeckKey;
        Judge.Begin(nameof(UpdateChallengerDeck));
        // The user stands between the two new cards.
        await Judge.Does(Server.UpdateChallengerDeck(new() { DeckType = DECK_TYPE.Challenger, DeckName = "test new deck", Players = [Card(cards[0]), new() { PlayerType = DUEL_PLAYER_TYPE.User }, Card(cards[1])] }));
        // The new deck is the one whose key wasn't in the earlier list, and the list must have
        // grown by exactly one.
        var added = (await Judge.Does(Server.GetChallengerDeckList(), list => list.DeckList!.Length == decks.DeckList!.Length + 1)).DeckList!.First(deck => decks.DeckList!.All(known => known.DeckKey != deck.DeckKey)).DeckKey;
        Judge.Begin("SetChallengerActiveDeck");
        await Judge.Does(Server.SetChallengerActiveDeck(added));
        // The former deck becomes active again before the new one is deleted, so the active deck
        // isn't the one removed.
        await Judge.Does(Server.SetChallengerActiveDeck(active));
        Judge.Begin("DeleteChallengerDeck");
        await Judge.Does(Server.DeleteChallengerDeck(added));
        await GetChallengerDeckList();

        static DeckPlayerValue Card(FriendPlayer card) => new() { PlayerType = DUEL_PLAYER_TYPE.FriendPlayer, PlayerKey = card.FriendKey };
    }
}
