/*
 * Covers how friend players are won, strengthened and let go, and what happens when there is no
 * room for them. The tests put hearts, bonds, items and coins in place with the TestSet calls of
 * the hub, then use the calls of the game and check their results. Newcomer adds a card of a
 * chosen rank and returns its entry from the friend list. Such an entry is a snapshot, so the
 * tests read the list again through Find or HeartsFor after each change they want to see.
 */
namespace Vesk.Server.Tests.Economy;

public class FriendPlayerTests
{
    const int BronzeArmband = 70001;

    [Fact]
    public async Task Friendship_grows_by_hearts_up_to_a_limit_that_an_armband_breaks()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        var friend = await Newcomer(server, player, ABILITY_ID.C);
        await player.Hub.TestSetFriendHeart(player.Key, friend.FriendKey, 500);

        var grown = (await player.Hub.HeartToFriendshipPoint(friend.FriendKey, 10))!.FriendBonds!;
        // Ten hearts give 1560 points, 156 for each, which lifts the bonds from level 1 to level
        // 5.
        Assert.Equal((1, 0, 5, 1560), (grown.BeforeBonds!.Level, grown.BeforeBonds.Point, grown.AfterBonds!.Level, grown.AfterBonds.Point));
        // The entry in friend was read before the hearts were given, so it still holds the old Cp.
        Assert.True((await Find(player, friend)).Cp > friend.Cp);

        // 5600 points are as many as level 10 takes: 26 hearts of 156 points, and the rest stays with the user.
        Assert.True((await player.Hub.HeartToFriendshipPoint(friend.FriendKey, 400))!.Ok);
        var full = await Find(player, friend);
        // From 1560 points 4040 are missing, which is 25.9 hearts, so 26 are taken. Their 4056
        // points are cut to the limit of 5600.
        Assert.Equal((10, 5600, 10, 20), (full.BondsLevel, full.BondsPoint, full.BondsLevelLimit, full.BondsLevelNextLimit));
        Assert.Equal((BronzeArmband, 1), (full.LimitBreakItemId, full.LimitBreakItemCount));
        // Of the 400 hearts offered, those that the limit leaves no use for are not charged.
        Assert.Equal(500 - 10 - 26, await HeartsFor(player, friend));
        // A call that cannot add anything is refused, unlike the one above, which was accepted and
        // used in part.
        Assert.Equal(ERROR_CODE.UserFriendPlayerLevelIsAlreadyMax, (await player.Hub.HeartToFriendshipPoint(friend.FriendKey, 1))!.ErrorCode);

        Assert.Equal(ERROR_CODE.UserItemItemIsNotEnough, (await player.Hub.UseLimitBreakItem(friend.FriendKey))!.ErrorCode);
        await player.Hub.TestSetUserItem(player.Key, BronzeArmband, 1);
        var broken = (await player.Hub.UseLimitBreakItem(friend.FriendKey))!.FriendBonds!;
        // The break itself brings level 11, without another heart.
        Assert.Equal((10, 11), (broken.BeforeBonds!.Level, broken.AfterBonds!.Level));
        // An id of 0 means that no further break exists for this card. Trying again therefore
        // reports the maximum and not a missing armband, although the level limit has not been
        // reached.
        Assert.Equal(0, (await Find(player, friend)).LimitBreakItemId);
        Assert.Equal(ERROR_CODE.UserFriendPlayerLevelIsAlreadyMax, (await player.Hub.UseLimitBreakItem(friend.FriendKey))!.ErrorCode);
    }

    [Fact]
    public async Task The_best_need_nobler_armbands_and_end_at_level_fifty()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        var friend = await Newcomer(server, player, ABILITY_ID.SSS);
        // The order matters: each break makes the card ask for the next armband in this list.
        int[] armbands = [70005, 70006, 70007, 70008];
        foreach (var armband in armbands)
        {
            // Far more points than needed, cut off at the current limit. It has to be repeated in
            // each round, and once more after the loop, because every break moves that limit.
            await player.Hub.TestSetFriendBonds(player.Key, friend.FriendKey, 10_000_000);
            Assert.Equal(armband, (await Find(player, friend)).LimitBreakItemId);
            await player.Hub.TestSetUserItem(player.Key, armband, 1);
            Assert.True((await player.Hub.UseLimitBreakItem(friend.FriendKey))!.Ok);
        }

        await player.Hub.TestSetFriendBonds(player.Key, friend.FriendKey, 10_000_000);

        var best = await Find(player, friend);
        // Ten million points still end at level 50, where no armband is asked for and Cp has
        // reached MaxCp.
        Assert.Equal((50, 0, best.MaxCp), (best.BondsLevel, best.LimitBreakItemId, best.Cp));
        // Even at the last level the span between the two points is not empty.
        Assert.True(best.Exp!.NextPoint > best.Exp.BasePoint);
    }

    [Fact]
    public async Task Hearts_buy_a_ticket_and_the_ticket_brings_who_it_promises()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        var friend = await Newcomer(server, player, ABILITY_ID.B);
        var card = server.World.Master.Players[friend.MasterId];
        // The hearts are exactly the price of one ticket, so the second request has to fail.
        await player.Hub.TestSetFriendHeart(player.Key, friend.FriendKey, card.InvitationHeart);

        var ticket = (await player.Hub.GetInvitationTicket(friend.FriendKey))!.InvitationTicket!;
        Assert.Equal(ERROR_CODE.FriendBaseStateHeartIsNotEnough, (await player.Hub.GetInvitationTicket(friend.FriendKey))!.ErrorCode);
        // The ticket's id is that of an item, which is why it also finds the promised position in
        // master.Items below.
        var invited = (await player.Hub.UseInvitationTicket((int)ticket.Id))!.Friend!;
        Assert.Equal(ERROR_CODE.NoInvitationTicket, (await player.Hub.UseInvitationTicket((int)ticket.Id))!.ErrorCode);

        var drawn = server.World.Master.Players[invited.GetFriendPlayer()!.MasterId];
        // A friend of rank B leads to a ticket that may also bring the higher steps of the same
        // letter, up to BBB.
        Assert.InRange(drawn.Ability, ABILITY_ID.B, ABILITY_ID.BBB);
        Assert.Equal(server.World.Master.Items[(int)ticket.Id].InvitationValue!.Position, drawn.Position);
        Assert.True(invited.IsNewFriend);
        Assert.Contains((await player.Hub.GetFriendList())!.FriendList!, found => found.MasterId == drawn.MasterId);
    }

    [Fact]
    public async Task Only_friends_who_are_free_can_be_let_go()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        var (one, two) = (await Newcomer(server, player, ABILITY_ID.A), await Newcomer(server, player, ABILITY_ID.AA));
        // The player has cards in a team from the start, and First would throw if there were none.
        var playing = (await player.Hub.GetFriendList())!.FriendList!.First(card => card.InDeck);
        await player.Hub.LockFriend(two.FriendKey, true);

        (Ulid Key, ERROR_CODE Reason)[] cases =
        [
            (two.FriendKey, ERROR_CODE.UserFriendPlayerIsLocked),
            (playing.FriendKey, ERROR_CODE.UserFriendPlayerExistsInDeck),
            (player.Key, ERROR_CODE.UserFriendPlayerIsNotFound),
        ];
        // Each request pairs the free card with a key that must be refused, and the whole request
        // has to fail.
        foreach (var (key, reason) in cases)
            Assert.Equal(reason, (await player.Hub.DropFriends(new() { UlidList = [one.FriendKey, key] }))!.ErrorCode);
        // Single inside Find throws if the free card was dropped along with a refused request.
        await Find(player, one);

        // The same key twice counts once: the coins are those of one card.
        var dropped = await player.Hub.DropFriends(new() { UlidList = [one.FriendKey, one.FriendKey] });
        Assert.Equal(one.DropZG, dropped!.FreeCoin);
        Assert.DoesNotContain((await player.Hub.GetFriendList())!.FriendList!, card => card.FriendKey == one.FriendKey);
    }

    [Fact]
    public async Task A_full_locker_room_keeps_tickets_and_presents_for_later()
    {
        const int ticket = 33554432, locker = 1040010;
        await using var server = await TestServer.Start();
        var player = await server.Join();
        await player.Hub.TestSetUserItem(player.Key, ticket, 1);
        var room = (await player.Hub.GetFriendList())!.FriendList!.Length;
        // Sets the extension so that start size plus extension equals the cards held, leaving no
        // place free. With a start size of 50 and 30 cards it would be -20.
        server.World.Do(player.Key, call => call.Edit<Extensions>().MoreFriendPlayers = room - call.World.Growth.Start.FriendPlayers);

        // The refusal must not use up the ticket, as the player has one and needs it again below.
        Assert.Equal(ERROR_CODE.UserFriendPlayerLimitOfFriendPlayerCount, (await player.Hub.UseInvitationTicket(ticket))!.ErrorCode);
        server.World.Do(player.Key, call => call.Give(PRESENT_TYPE.FriendPlayer, call.Master.Players.Rows[1].MasterId, 1));
        // With no place free, the given card has landed in the present box.
        var present = Assert.Single((await player.Hub.GetPresentBoxList())!.ItemList!);
        Assert.Equal(ERROR_CODE.UserFriendPlayerLimitOfFriendPlayerCount, (await player.Hub.OpenPresentBox(present.PresentBoxKey))!.ErrorCode);
        // Exactly the price of one locker, which makes room for the cards that were refused.
        await player.Hub.TestSetPaidCoin(player.Key, server.World.Master.ShopItems[locker].PaidCoinPrice);
        Assert.True((await player.Hub.BuyGlobalShopItem(locker, 1, COIN_TYPE.Paid))!.Ok);

        Assert.True((await player.Hub.UseInvitationTicket(ticket))!.Ok);
        Assert.True((await player.Hub.OpenPresentBox(present.PresentBoxKey))!.Ok);
        // One card came from the ticket and one from the present, so neither was lost by the
        // earlier refusals.
        Assert.Equal(room + 2, (await player.Hub.GetFriendList())!.FriendList!.Length);
    }

    /// <summary>
    /// Takes the first master row of the rank, so the same master data gives the same card each
    /// time. Two calls with one rank add two cards of the same MasterId, told apart by their keys.
    /// </summary>
    static async Task<FriendPlayerDetail> Newcomer(TestServer server, TestPlayer player, ABILITY_ID rank)
    {
        var master = server.World.Master.Players.Rows.First(card => card.Ability == rank);
        var key = await player.Hub.TestAddFriendPlayer(player.Key, master.MasterId);
        return (await player.Hub.GetFriendList())!.FriendList!.Single(card => card.FriendKey == key);
    }

    static async Task<FriendPlayerDetail> Find(TestPlayer player, FriendPlayer friend) =>
        (await player.Hub.GetFriendList())!.FriendList!.Single(card => card.FriendKey == friend.FriendKey);

    /// <summary>
    /// Hearts are kept for the person and not for the single card, so the entry is found by
    /// BaseMasterId and not by FriendKey.
    /// </summary>
    static async Task<int> HeartsFor(TestPlayer player, FriendPlayerDetail friend) =>
        (await player.Hub.GetFriendList())!.FriendBaseList!.Single(person => person.BaseId == friend.BaseMasterId).Heart;
}
