/*
 * Takes the server's duel calls through a player's hub, on a new TestServer for each test. A duel
 * is a session that holds matches, which hold rounds; each start returns the key that the calls
 * below it need, and the ends follow from the inside out: round, match, session. The tests check
 * rewards and costs, another try after a loss, refused calls, and what survives a restart or a
 * client that never sends the end. Challenge and ChoosePlayer from Games open most duels, and
 * BeginRound leaves one with a running round.
 */
using Vesk.Server.Tests.Stadiums;

namespace Vesk.Server.Tests.Duels;

public class DuelTests
{
    [Fact]
    public async Task A_won_duel_brings_the_player_hearts_and_experience_and_costs_what_was_used()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        var stadium = await player.Home();
        // The order matters: the item is used first, then its effect is frozen, and the freeze key
        // goes into the challenge. The experience expected at the end is twice DuelWonExp.
        server.World.Do(player.Key, call => call.GiveItem(10014, 1));
        Assert.True((await player.Hub.UseItemOnMap(new() { ItemId = 10014, Number = 1 }))!.Ok);
        var opponent = await player.ChoosePlayer(server, stadium);
        // Taken before the duel, because the check after the round compares differences and not
        // fixed stocks.
        var (balls, energy) = (Count(Games.EnergyBall), Count(Games.RedHighEnergy));

        var freeze = (await player.Hub.FreezeUserItemEffect())!.FreezeData!.FreezeKey;
        var game = await player.Challenge(stadium, opponent.PlayerKey, freeze);
        Assert.Equal((player.Key, opponent.MasterId), (game.UserPlayers!.Single().PlayerKey, game.OpponentPlayers!.Single().MasterId));
        var match = (await player.Hub.GameMatchStart(game.GameKey, 1))!;
        // The test gives no item 10021, so the one used here comes from what a new player owns.
        // Afterwards the count has to be 0.
        var round = (await player.Hub.GameRoundStart(game.GameKey, match.MatchKey, 1, new() { UseItems = [new() { ItemId = 10021, Number = 1 }] }))!;
        Assert.Equal((1, 1.1), (round.UserBoost!.TimingLevel, round.UserBoost.CpRate));
        // Either side may begin, so the test accepts both modes.
        Assert.Contains(round.OffensiveMode, new[] { GAME_OFFENSIVE_MODE.Offence, GAME_OFFENSIVE_MODE.Deffence });

        // Reports are totals of the round, and an old one may come late.
        foreach (var (used, high) in new[] { (4, 0), (7, 1), (5, 0) })
            await player.Hub.GameRoundUseItems(game.GameKey, match.MatchKey, round.RoundKey, Used(used, high));
        // The last report says 8 and 2, and exactly that is charged. Adding the reports up would
        // give 4 + 7 + 5 + 8 = 24 energy balls, and taking the latest of the early ones would give
        // 5.
        await player.Hub.GameRoundEnd(game.GameKey, match.MatchKey, round.RoundKey, GAME_RESULT_STATUS.Win, Used(8, 2), new());
        Assert.Equal((balls - 8, energy - 2, 0), (Count(Games.EnergyBall), Count(Games.RedHighEnergy), Count(10021)));
        // Without an answer the comparison gets a default tuple, whose false for GameFinished
        // makes it fail.
        Assert.Equal((GAME_RESULT_STATUS.Win, true), await player.Hub.GameMatchEnd(game.GameKey, match.MatchKey) is { } end ? (end.MatchResult, end.GameFinished) : default);

        var answer = (await player.Hub.GameSessionEnd(game.GameKey))!;

        var result = answer.GameResult!;
        Assert.Equal((GAME_RESULT_STATUS.Win, 2 * server.World.Growth.Income.DuelWonExp), (result.GameResult, result.AfterExp!.Point - result.BeforeExp!.Point));
        var won = result.BonusItems!.Single(item => item.Type == PRESENT_TYPE.FriendPlayer);
        var hearts = result.BonusItems!.Single(item => item.Type == PRESENT_TYPE.FriendHeart);
        var friends = (await player.Hub.GetFriendList())!;
        Assert.True(won.IsNewFriend);
        Assert.Contains(friends.FriendList!, friend => friend.FriendKey == won.GetFriendPlayer()!.FriendKey && friend.MasterId == opponent.MasterId);
        // The hearts are booked on the person, found by BaseId, while the new teammate above is
        // found by MasterId. The stock may be larger than the bonus, but the bonus itself has to
        // be at least 3.
        Assert.True(friends.FriendBaseList!.Single(person => person.BaseId == opponent.BaseId).Heart >= hearts.Number && hearts.Number >= 3);
        Assert.Contains(answer.PlayerDirectoryList!.Single().PlayerInfoList!, captured => captured.MasterId == opponent.MasterId && captured.IsCaptured);

        var history = (await player.Hub.GameSessionHistory2(GAME_TYPE.Friend))!.Histories!.Single();
        Assert.Equal((opponent.PlayerKey, GAME_RESULT_STATUS.Win), (history.TargetKey, history.LastGameResult));
        // An ended duel blocks a second challenge to the same opponent, and its session can't be
        // ended, and so rewarded, twice.
        Assert.Equal(ERROR_CODE.GameExistsGameHistory, (await player.Challenge(stadium, opponent.PlayerKey)).ErrorCode);
        Assert.Equal(ERROR_CODE.GameSessionIsNotFound, (await player.Hub.GameSessionEnd(game.GameKey))!.ErrorCode);

        // Asks the server's own state instead of the hub, so what is checked is the stock itself
        // and not what an answer says about it.
        int Count(int item) => server.World.Do(player.Key, call => call.CountItem(item));
        static GameUseItems Used(int energy, int high) => new() { UseEnergy = energy, UseItems = [new() { ItemId = Games.RedHighEnergy, Number = high }] };
    }

    [Fact]
    public async Task Whoever_has_lost_may_try_again_with_a_ticket_and_comes_back_stronger()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        var stadium = await player.Home();
        var opponent = await player.ChoosePlayer(server, stadium);
        // Two tickets, so that the count at the end tells a refused use from a paid one: 2 - 1 =
        // 1.
        server.World.Do(player.Key, call => call.GiveItem(50001, 2));
        var game = await player.Challenge(stadium, opponent.PlayerKey);
        await player.PlayMatch(game.GameKey, 1, GAME_RESULT_STATUS.Lose);
        Assert.Equal(GAME_RESULT_STATUS.Lose, (await player.Hub.GameSessionEnd(game.GameKey))!.GameResult!.GameResult);
        Assert.Equal(ERROR_CODE.GameExistsGameHistory, (await player.Challenge(stadium, opponent.PlayerKey)).ErrorCode);

        var ticket = (await player.Hub.UseRevengeTicket(stadium, opponent.PlayerKey))!;
        // The ticket grants a permit without using it up: no revenge played, one allowed.
        Assert.Equal((0, 1), ticket.Histories!.Select(history => (history.RevengeCount, history.RevengePermits)).Single());
        // While that permit is open, a further ticket is refused and stays with the player.
        Assert.Equal(ERROR_CODE.ItemNotUse, (await player.Hub.UseRevengeTicket(stadium, opponent.PlayerKey))!.ErrorCode);

        var revenge = await player.Challenge(stadium, opponent.PlayerKey);
        // Starting the revenge raises the count to 1, which is now equal to the permits.
        Assert.Equal((1, 805), (revenge.UserBoost!.RevengeCount, revenge.UserPlayers![0].DuelParameter!.Cp));
        // PlayMatch ends the match but not the session, so this duel stays open on purpose for the
        // next step.
        await player.PlayMatch(revenge.GameKey, 1, GAME_RESULT_STATUS.Lose);

        // Given up without an end: the next start closes it, and it counts.
        Assert.Equal(ERROR_CODE.GameExistsGameHistory, (await player.Challenge(stadium, opponent.PlayerKey)).ErrorCode);
        // One revenge played out of one permitted: the permit is spent, which is why the challenge
        // above was refused.
        Assert.Equal((1, 1), (await player.Hub.GameSessionHistory2(GAME_TYPE.Friend))!.Histories!.Select(history => (history.RevengeCount, history.RevengePermits)).Single());
        Assert.Equal(1, server.World.Do(player.Key, call => call.CountItem(50001)));
    }

    [Fact]
    public async Task Wrong_keys_and_calls_out_of_order_are_refused_and_change_nothing()
    {
        await using var server = await TestServer.Start();
        // The second player never checks in and owns no game, so the refusals depend on who calls
        // and not only on the keys.
        var (player, thief) = (await server.Join(), await server.Join());
        var stadium = await player.Home();
        var opponent = await player.ChoosePlayer(server, stadium);
        var hub = player.Hub;
        // Ulid.MaxValue stands for a key that nobody has. The other key is right each time, so
        // each error can be put down to one cause.
        Assert.Equal(ERROR_CODE.GameOpponentIsNotFound, (await player.Challenge(stadium, Ulid.MaxValue)).ErrorCode);
        Assert.Equal(ERROR_CODE.UnknownStadium, (await player.Challenge(Ulid.MaxValue, opponent.PlayerKey)).ErrorCode);
        Assert.Equal(ERROR_CODE.StadiumCheckinNotFound, (await thief.Challenge(stadium, opponent.PlayerKey)).ErrorCode);

        var game = (await player.Challenge(stadium, opponent.PlayerKey)).GameKey;
        // Matches begin with number 1; the refused 2 must not open anything, or the start of match
        // 1 below would fail.
        Assert.Equal(ERROR_CODE.GameMatchNoIsInvalid, (await hub.GameMatchStart(game, 2))!.ErrorCode);
        Assert.Equal(ERROR_CODE.GameSessionIsNotFound, (await thief.Hub.GameMatchStart(game, 1))!.ErrorCode);
        Assert.Equal(ERROR_CODE.GameSessionIsNotFound, (await hub.GameMatchStart(default, 1))!.ErrorCode);
        var match = (await hub.GameMatchStart(game, 1))!;
        // Starting the same match again returns the same key, so a repeated call opens no second
        // match.
        Assert.Equal(match.MatchKey, (await hub.GameMatchStart(game, 1))!.MatchKey);
        // The game's key is passed where the match's belongs: a key that exists, but of the wrong
        // kind.
        Assert.Equal(ERROR_CODE.GameMatchSessionIsNotFound, (await hub.GameRoundStart(game, game, 1, new()))!.ErrorCode);
        Assert.Equal(ERROR_CODE.GameMatchRoundNoIsInvalid, (await hub.GameRoundStart(game, match.MatchKey, 2, new()))!.ErrorCode);
        // No round has been played, so the match can't be ended yet.
        Assert.Equal(ERROR_CODE.GameMatchRoundIsInvalid, (await hub.GameMatchEnd(game, match.MatchKey))!.ErrorCode);
        // A new player has one item 10021 and asks for two. The refusal must not use up round
        // number 1, which the loop starts next.
        Assert.Equal(ERROR_CODE.UserItemItemIsNotEnough, (await hub.GameRoundStart(game, match.MatchKey, 1, new() { UseItems = [new() { ItemId = 10021, Number = 2 }] }))!.ErrorCode);

        // Loses all rounds from 1 to RoundMax. MatchFinished may turn true only with the last of
        // them.
        for (var number = 1; number <= match.RoundMax; number++)
        {
            var round = (await hub.GameRoundStart(game, match.MatchKey, number, new()))!.RoundKey;
            Assert.Equal(ERROR_CODE.GameMatchRoundSessionIsNotFound, (await hub.GameRoundUseItems(game, match.MatchKey, match.MatchKey, new()))!.ErrorCode);
            Assert.Equal(ERROR_CODE.UseItemNumIsZero, (await hub.GameRoundUseItems(game, match.MatchKey, round, new() { UseEnergy = -5 }))!.ErrorCode);
            Assert.Equal(ERROR_CODE.GameMatchRoundIsInvalid, (await hub.GameRoundEnd(game, match.MatchKey, round, GAME_RESULT_STATUS.None, new(), new()))!.ErrorCode);
            Assert.Equal(number == match.RoundMax, (await hub.GameRoundEnd(game, match.MatchKey, round, GAME_RESULT_STATUS.Lose, new(), new()))!.MatchFinished);
            // The round is already lost, and a later report of a win must not change it. The match
            // result after the loop shows that it didn't.
            Assert.Equal(ERROR_CODE.GameMatchRoundIsInvalid, (await hub.GameRoundEnd(game, match.MatchKey, round, GAME_RESULT_STATUS.Win, new(), new()))!.ErrorCode);
        }

        Assert.Equal(ERROR_CODE.GameMatchRoundNoIsInvalid, (await hub.GameRoundStart(game, match.MatchKey, match.RoundMax + 1, new()))!.ErrorCode);
        Assert.Equal(GAME_RESULT_STATUS.Lose, (await hub.GameMatchEnd(game, match.MatchKey))!.MatchResult);
        // One match is all there is in this kind of duel, so number 2 is refused even after match
        // 1 has ended.
        Assert.Equal(ERROR_CODE.GameMatchNoIsInvalid, (await hub.GameMatchStart(game, 2))!.ErrorCode);
        Assert.Equal(server.World.Growth.Income.DuelLostExp, (await hub.GameSessionEnd(game))!.GameResult is { } result ? result.AfterExp!.Point - result.BeforeExp!.Point : 0);
    }

    [Fact]
    public async Task A_duel_goes_on_after_the_server_was_gone()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        var (opponent, game, match, round) = await BeginRound(server, player);

        // The restart falls into a running round. The player only connects again, and the keys
        // from before the restart have to remain valid.
        await server.Restart();
        await player.Connect();

        Assert.True((await player.Hub.GameRoundEnd(game, match, round, GAME_RESULT_STATUS.Win, new(), new()))!.MatchFinished);
        await player.Hub.GameMatchEnd(game, match);
        Assert.Equal(GAME_RESULT_STATUS.Win, (await player.Hub.GameSessionEnd(game))!.GameResult!.GameResult);
        // A second restart, after the end, shows that the new teammate was stored and not just
        // held in memory.
        await server.Restart();
        await player.Connect();
        Assert.Contains((await player.Hub.GetFriendList())!.FriendList!, friend => friend.MasterId == opponent.MasterId);
    }

    [Theory]
    [InlineData(GAME_RESULT_STATUS.Win)]
    [InlineData(GAME_RESULT_STATUS.Lose)]
    public async Task What_was_played_counts_although_the_client_was_closed_before_the_end(GAME_RESULT_STATUS result)
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        var (opponent, game, match, round) = await BeginRound(server, player);
        // The round has its result, but the ends of match and session are never sent, as if the
        // client had been closed here.
        await player.Hub.GameRoundEnd(game, match, round, result, new(), new());

        await server.Restart();
        // Here the client begins anew with Start as well, unlike the duel above that goes on after
        // Connect alone. By the checks below the open duel is then settled with the result of its
        // round.
        await player.Start();
        await player.Connect();

        var history = (await player.Hub.GameSessionHistory2(GAME_TYPE.Friend))!.Histories!.Single();
        Assert.Equal((opponent.PlayerKey, result), (history.TargetKey, history.LastGameResult));
        var friends = (await player.Hub.GetFriendList())!.FriendList!;
        // The teammate comes only with a win, and is still marked as new because the player hasn't
        // seen the result.
        Assert.Equal(result == GAME_RESULT_STATUS.Win, friends.Any(friend => friend.MasterId == opponent.MasterId && friend.NewFlag));
        var news = (await player.Hub.GetChatInformation2(0, new()))!.NotificationList!;
        // The player learns of it from the notifications: "already won" after a win, "broken off"
        // after a loss.
        Assert.Contains(news, line => line.Message!.Contains(result == GAME_RESULT_STATUS.Win ? "already won" : "broken off"));
        // The duel is settled, so a late end finds no session and can't bring the reward again.
        Assert.Equal(ERROR_CODE.GameSessionIsNotFound, (await player.Hub.GameSessionEnd(game))!.ErrorCode);
    }

    [Fact]
    public async Task Whoever_gives_up_has_lost_and_earns_nothing_for_what_was_not_played()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        var stadium = await player.Home();
        var opponent = await player.ChoosePlayer(server, stadium);
        var game = (await player.Challenge(stadium, opponent.PlayerKey)).GameKey;
        // The match is started but no round is, so there is nothing played that could earn
        // anything.
        await player.Hub.GameMatchStart(game, 1);

        var result = (await player.Hub.GameSessionEnd(game))!.GameResult!;

        // The open match counts as one lost, and the experience is the same before and after.
        // Compare the duel lost by playing its rounds, which brings DuelLostExp.
        Assert.Equal((GAME_RESULT_STATUS.Lose, 0, 1, result.BeforeExp), (result.GameResult, result.WinCount, result.LoseCount, result.AfterExp));
        Assert.Empty(result.BonusItems!);
    }

    /// <summary>
    /// Leaves round 1 of match 1 running and returns the keys needed to end it from the inside out.
    /// The opponent comes along so that callers can look for him among the friends or in the
    /// history.
    /// </summary>
    static async Task<(StadiumPlayer Opponent, Ulid Game, Ulid Match, Ulid Round)> BeginRound(TestServer server, TestPlayer player)
    {
        var stadium = await player.Home();
        var opponent = await player.ChoosePlayer(server, stadium);
        var game = (await player.Challenge(stadium, opponent.PlayerKey)).GameKey;
        var match = (await player.Hub.GameMatchStart(game, 1))!.MatchKey;
        return (opponent, game, match, (await player.Hub.GameRoundStart(game, match, 1, new()))!.RoundKey);
    }
}
