/*
 * Checks games between teams of three: street battles against somebody who has checked in at a
 * stadium, and practice against another user's team. Anna begins the games and Ben is mostly the
 * one challenged, so results are looked up from both sides. Matches run through PlayMatch, while
 * the practice records and the damage to a team are reached directly with World.Do.
 */
using Vesk.Server.Tests.Stadiums;

namespace Vesk.Server.Tests.Duels;

public class TeamGameTests
{
    [Fact]
    public async Task A_street_battle_takes_three_matches_and_stands_in_both_records()
    {
        await using var server = await TestServer.Start();
        var (anna, ben) = (await server.Join(), await server.Join());
        var stadium = await ben.Home();
        // In a street battle the opponent is named by this check-in key, not by the player's own
        // key as in practice.
        var visit = (await ben.CheckIn(stadium)).CheckinKey;
        var team = (await anna.Hub.GetGameDeckList(DECK_TYPE.Challenger))!.DeckList!.Single();
        var request = new GameSessionStartRequest { GameType = GAME_TYPE.Challenger, StadiumKey = stadium, OpponentKey = visit, UserDeckKey = team.DeckKey };

        // The same request without a team, so the deck is the only thing that can be refused.
        Assert.Equal(ERROR_CODE.GameUserDeckIsInvalid, (await anna.Hub.GameSessionStart(new() { GameType = GAME_TYPE.Challenger, StadiumKey = stadium, OpponentKey = visit }))!.ErrorCode);
        // The visit is Ben's own, and nobody can challenge himself.
        Assert.Equal(ERROR_CODE.GameOpponentIsNotFound, (await ben.Hub.GameSessionStart(request))!.ErrorCode);
        var game = (await anna.Hub.GameSessionStart(request))!;
        Assert.Equal((3, 3), (game.UserPlayers!.Length, game.OpponentPlayers!.Length));
        // All three matches are played: after one win and one loss the game is still open, and the
        // third decides it at 2 to 1.
        Assert.False((await anna.PlayMatch(game.GameKey, 1, GAME_RESULT_STATUS.Win)).GameFinished);
        Assert.False((await anna.PlayMatch(game.GameKey, 2, GAME_RESULT_STATUS.Lose)).GameFinished);
        Assert.True((await anna.PlayMatch(game.GameKey, 3, GAME_RESULT_STATUS.Win)).GameFinished);
        var result = (await anna.Hub.GameSessionEnd(game.GameKey))!.GameResult!;

        Assert.Equal((GAME_RESULT_STATUS.Win, 2, 1), (result.GameResult, result.WinCount, result.LoseCount));
        // Bonds grow only for members of type FriendPlayer, and are listed in the order of the
        // team.
        Assert.Equal(
            team.Players!.Where(member => member!.PlayerType == DUEL_PLAYER_TYPE.FriendPlayer).Select(member => member!.PlayerKey),
            result.FriendBondsList!.Select(bonds => bonds.FriendKey));
        Assert.All(result.FriendBondsList!, bonds => Assert.Equal(180, bonds.AfterBonds!.Point - bonds.BeforeBonds!.Point));
        // One battle, seen from both ends: Anna has it as begun and won by 2 to 1, Ben as received
        // and lost by 1 to 2.
        var (begun, received) = ((await anna.Hub.GetChallengerGameBattleRecords())!.ChallengeRecords!, (await ben.Hub.GetChallengerGameBattleRecords())!.ChallengedRecords!);
        Assert.Equal((1, ben.Key, 2, 1), (begun.TotalWin, begun.BattleList![0].UserInfo!.Key, begun.BattleList[0].WinCount, begun.BattleList[0].LoseCount));
        Assert.Equal((1, anna.Key, 1, 2), (received.TotalLose, received.BattleList![0].UserInfo!.Key, received.BattleList[0].WinCount, received.BattleList[0].LoseCount));
        Assert.Equal(visit, (await anna.Hub.GameSessionHistory2(GAME_TYPE.Challenger))!.Histories!.Single().TargetKey);
    }

    [Fact]
    public async Task Practice_costs_and_brings_nothing_but_is_remembered()
    {
        await using var server = await TestServer.Start();
        var (anna, ben) = (await server.Join(), await server.Join());
        var own = (await anna.Hub.GetGameDeckList(DECK_TYPE.Challenger))!.DeckList!.Single().DeckKey;
        var other = (await anna.Hub.GetUserDetail(ben.Key))!.OtherUserState!.Deck!;
        Assert.Equal(3, other.Players!.Length);
        // Each call has one thing wrong: Anna's team given as Ben's, a user who doesn't exist, and
        // Anna against herself.
        Assert.Equal(ERROR_CODE.GameOpponentDeckIsInvalid, (await Start(ben.Key, own)).ErrorCode);
        Assert.Equal(ERROR_CODE.GameOpponentIsNotFound, (await Start(Ulid.MaxValue, other.DeckKey)).ErrorCode);
        Assert.Equal(ERROR_CODE.GameOpponentIsInvalid, (await Start(anna.Key, own)).ErrorCode);

        // The first time Anna gives up after one win, the second time after two. Matches not
        // played count as lost, so LoseCount is 2 - 0 = 2 and then 2 - 1 = 1, and both games are
        // lost.
        for (var time = 0; time < 2; time++)
        {
            var game = (await Start(ben.Key, other.DeckKey)).GameKey;
            await anna.PlayMatch(game, 1, GAME_RESULT_STATUS.Win);
            if (time == 1) await anna.PlayMatch(game, 2, GAME_RESULT_STATUS.Win);

            // Who gives up has lost, however many matches were won.
            var result = (await anna.Hub.GameSessionEnd(game))!.GameResult!;
            Assert.Equal((GAME_RESULT_STATUS.Lose, 2 - time, result.BeforeExp), (result.GameResult, result.LoseCount, result.AfterExp));
        }

        // Both games were given up, so Anna has 0 won and 2 lost among those begun, and Ben the
        // reverse among those received.
        Assert.Equal((0, 2), server.World.Do(anna.Key, call => (call.Practised(ben.Key).Begun.Won, call.Practised(ben.Key).Begun.Lost)));
        // Holds for the second game too, although Anna won two matches in it: the record has to
        // agree with the lost game.
        Assert.All(server.World.Do(anna.Key, call => call.Practised(ben.Key).Begun.Battles), game => Assert.True(game.Lost > game.Won));
        Assert.Equal((2, 0), server.World.Do(ben.Key, call => (call.Practised(anna.Key).Received.Won, call.Practised(anna.Key).Received.Lost)));

        // Anna always plays with her own team; only the opponent and the team set against her
        // vary.
        async Task<GameSessionStartResponse> Start(Ulid opponent, Ulid team) =>
            (await anna.Hub.GameSessionStart(new() { GameType = GAME_TYPE.Practice, OpponentKey = opponent, UserDeckKey = own, FollowerDeckKey = team }))!;
    }

    /// <summary>A card can get lost with a damaged file, and another version of the game may not know its footballer.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task A_team_that_lacks_somebody_plays_nobody_until_it_is_filled_again(bool isLost)
    {
        await using var server = await TestServer.Start();
        var (anna, ben) = (await server.Join(), await server.Join());
        var (home, place) = (await ben.Home(), server.World.Options.Start);
        var visit = (await ben.CheckIn(home)).CheckinKey;
        var own = (await anna.Hub.GetGameDeckList(DECK_TYPE.Challenger))!.DeckList!.Single();
        var team = (await ben.Hub.GetGameDeckList(DECK_TYPE.Challenger))!.DeckList!.Single();
        // Takes the card of the first member out of Ben's collection, while his team goes on
        // naming its key. With isLost false a card with the same key returns, but with a MasterId
        // that no footballer has. The old MasterId is handed out for the repair below.
        var gone = server.World.Do(ben.Key, call =>
        {
            var cards = call.Edit<FriendPlayers>().Cards;
            var card = cards.Find(card => card.Key == team.Players![0]!.PlayerKey)!;
            cards.Remove(card);
            if (!isLost) cards.Add(new() { Key = card.Key, MasterId = long.MaxValue });
            return card.MasterId;
        });

        // Others no longer find Ben as a challenger and see no team of his, but the stadium he is
        // in still has to open for them.
        Assert.DoesNotContain(await Challengers(anna), challenger => challenger.UserKey == ben.Key);
        Assert.NotNull((await anna.CheckIn(home)).StadiumDetail);
        Assert.Null((await anna.Hub.GetUserDetail(ben.Key))!.OtherUserState!.Deck);
        Assert.Equal(ERROR_CODE.GameOpponentDeckIsInvalid, await Challenge(anna, own.DeckKey, visit));
        // Ben himself still gets a list of challengers; it is his own start that is refused,
        // because of his team.
        Assert.NotEmpty(await Challengers(ben));
        Assert.Equal(ERROR_CODE.GameUserDeckIsInvalid, await Challenge(ben, team.DeckKey, (await anna.CheckIn(home)).CheckinKey));

        // Starting and connecting have to work with the gap still there, since the team is filled
        // only afterwards.
        await ben.Start();
        await ben.Connect();
        // The same footballer comes back on a new card with a new key, so the team fetched earlier
        // has to be given that key and sent to the server.
        team.Players![0]!.PlayerKey = server.World.Do(ben.Key, call => call.GiveFriendPlayer(gone));
        Assert.Equal(ERROR_CODE.Ok, (await ben.Hub.UpdateGameDeck(DECK_TYPE.Challenger, team))!.ErrorCode);
        Assert.Contains(await Challengers(anna), challenger => challenger.UserKey == ben.Key);

        // Collects the challengers of all stadiums in the tiles around the starting place, so a
        // test needn't know which tile holds Ben's.
        async Task<ChallengerUserInfo[]> Challengers(TestPlayer player) =>
            [.. (await player.Hub.GetTileStadiumsListWaiting(place.Latitude, place.Longitude, true))!.Tiles!.SelectMany(tile => tile.StadiumList!).SelectMany(stadium => stadium.ChallengerUserList!)];

        async Task<ERROR_CODE> Challenge(TestPlayer player, Ulid team, Ulid opponent) =>
            (await player.Hub.GameSessionStart(new() { GameType = GAME_TYPE.Challenger, StadiumKey = home, OpponentKey = opponent, UserDeckKey = team }))!.ErrorCode;
    }
}
