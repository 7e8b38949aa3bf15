/*
 * Checks the rules for saving teams by calling the player's hub and comparing error codes, first
 * for street teams of three and then for elevens. Each test starts its own server, whose world is
 * also reached directly to read master data and to find or hand out friend players. The local Save
 * functions send a team without a DeckKey, so an accepted save adds a team, and the lists read
 * afterwards show that refused saves added none.
 */
namespace Vesk.Server.Tests.Duels;

public class TeamTests
{
    [Fact]
    public async Task A_street_team_keeps_its_user_and_its_rules()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        var cards = server.World.Do(player.Key, call => call.FriendPlayers().Select(card => card.FriendKey).ToArray());
        // No PlayerKey is set for the user. The server fills in the player's own key, as the saved
        // team shows below.
        var user = new DeckPlayerValue { PlayerType = DUEL_PLAYER_TYPE.User };

        Assert.Equal(ERROR_CODE.Ok, await Save(user, Card(cards[2]), Card(cards[3])));
        Assert.Equal(ERROR_CODE.UserDeckPlayerNotEnough, await Save(user, Card(cards[2])));
        // An empty slot counts as a missing member, although three slots are sent.
        Assert.Equal(ERROR_CODE.UserDeckPlayerNotEnough, await Save(user, null, Card(cards[2])));
        Assert.Equal(ERROR_CODE.UserDeckUserNotIncluded, await Save(Card(cards[0]), Card(cards[2]), Card(cards[3])));
        Assert.Equal(ERROR_CODE.UserDeckCannotRegisterSamePlayer, await Save(user, Card(cards[2]), Card(cards[2])));
        Assert.Equal(ERROR_CODE.UserFriendPlayerIsNotFound, await Save(user, Card(cards[2]), Card(Ulid.MaxValue)));

        var teams = (await player.Hub.GetGameDeckList(DECK_TYPE.Challenger))!.DeckList!;
        // Joining already gives one active team, so the saved one comes second and inactive, and
        // the five refused saves have left nothing behind.
        Assert.Equal([true, false], teams.Select(team => team.ActiveDeck));
        Assert.Equal((player.Key, cards[2], cards[3]), (teams[1].Players![0]!.PlayerKey, teams[1].Players![1]!.PlayerKey, teams[1].Players![2]!.PlayerKey));

        // This team carries its DeckKey, so the update renames it in place. A newly added team
        // would show up as a second entry in the last list.
        teams[1].DeckName = "Night shift";
        Assert.True((await player.Hub.UpdateGameDeck(DECK_TYPE.Challenger, teams[1]))!.Ok);
        // The second team becomes active before the first is deleted, because the active team of a
        // list cannot be deleted.
        Assert.True((await player.Hub.SetGameActiveDeck(DECK_TYPE.Challenger, teams[1].DeckKey))!.Ok);
        Assert.True((await player.Hub.DeleteChallengerDeck(teams[0].DeckKey))!.Ok);
        Assert.Equal(ERROR_CODE.UserDeckCannotBeDeleted, (await player.Hub.DeleteChallengerDeck(teams[1].DeckKey))!.ErrorCode);
        Assert.Equal([("Night shift", true)], (await player.Hub.GetChallengerDeckList())!.DeckList!.Select(team => (team.DeckName, team.ActiveDeck)));

        static DeckPlayerValue Card(Ulid key) => new() { PlayerType = DUEL_PLAYER_TYPE.FriendPlayer, PlayerKey = key };
        async Task<ERROR_CODE> Save(params DeckPlayerValue?[] members) =>
            (await player.Hub.UpdateGameDeck(DECK_TYPE.Challenger, new() { Players = members }))!.ErrorCode;
    }

    [Fact]
    public async Task An_eleven_stands_on_the_positions_of_a_formation_that_the_user_owns()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        var master = server.World.Master;
        var formation = master.Formations.Rows[0];
        var used = new HashSet<long>();
        var members = new List<DeckPlayerValue>();
        foreach (var slot in formation.Positions!)
        {
            // The position is tested before the set is touched, so a BaseId is used up when its
            // card is taken, not when a card of another position is passed over. This keeps the
            // same person out of two slots, and members follows the order of formation.Positions.
            var card = master.Players.Rows.First(card => card.Position == slot.Position && used.Add(card.BaseId));
            members.Add(new() { PlayerType = DUEL_PLAYER_TYPE.FriendPlayer, PlayerKey = server.World.Do(player.Key, call => call.GiveFriendPlayer(card.MasterId)) });
        }

        Assert.Equal(ERROR_CODE.Ok, await Save(formation.FormationId, members));
        Assert.Equal(ERROR_CODE.UserItemItemIsNotEnough, await Save(master.Formations.Rows[1].FormationId, members));
        // The same players in reverse order no longer match slot by slot, so the order of the list
        // is part of the rule.
        Assert.Equal(ERROR_CODE.UserDeckNotMutchPosition, await Save(formation.FormationId, [.. members.AsEnumerable().Reverse()]));
        Assert.Equal(ERROR_CODE.UserDeckPlayerNotEnough, await Save(formation.FormationId, members[1..]));
        // One member too many is reported as a wrong position, while one too few is reported as
        // not enough players.
        Assert.Equal(ERROR_CODE.UserDeckNotMutchPosition, await Save(formation.FormationId, [.. members, new() { PlayerType = DUEL_PLAYER_TYPE.User }]));

        Assert.Equal(ERROR_CODE.Ok, await Save(formation.FormationId, members));
        Assert.Equal(ERROR_CODE.Ok, await Save(formation.FormationId, members));
        // Three saves have been accepted by now, counting the one before the refusals, so the
        // fourth exceeds the stock.
        Assert.Equal(ERROR_CODE.UserDeckLimitOfStockSize, await Save(formation.FormationId, members));
        var teams = (await player.Hub.GetGameDeckList(DECK_TYPE.Game11))!.DeckList!;
        Assert.Equal([("#01", true), ("#02", false), ("#03", false)], teams.Select(team => (team.DeckName, team.ActiveDeck)));
        Assert.Equal(ERROR_CODE.UserDeckCannotBeDeleted, (await player.Hub.DeleteGameDeck(DECK_TYPE.Game11, teams[0].DeckKey))!.ErrorCode);

        // New teams are numbered after the last one, whichever was deleted.
        Assert.Equal("#02 #03 #04", await Replace(0));
        // From #02 #03 #04 the middle team goes, the last is still #04, and the new one becomes
        // #05.
        Assert.Equal("#02 #04 #05", await Replace(1));
        // Here #05 itself goes, so the last is #04 again and the number 5 is given a second time.
        Assert.Equal("#02 #04 #05", await Replace(2));

        async Task<string> Replace(int gone)
        {
            var teams = (await player.Hub.GetGameDeckList(DECK_TYPE.Game11))!.DeckList!;
            // Another team has to be active before the deletion: index 1 when the first one goes,
            // otherwise index 0. Deleting also has to come before saving, since the list is full
            // with three.
            await player.Hub.SetGameActiveDeck(DECK_TYPE.Game11, teams[gone == 0 ? 1 : 0].DeckKey);
            Assert.Equal(ERROR_CODE.Ok, (await player.Hub.DeleteGameDeck(DECK_TYPE.Game11, teams[gone].DeckKey))!.ErrorCode);
            Assert.Equal(ERROR_CODE.Ok, await Save(formation.FormationId, members));
            return string.Join(' ', (await player.Hub.GetGameDeckList(DECK_TYPE.Game11))!.DeckList!.Select(team => team.DeckName));
        }

        async Task<ERROR_CODE> Save(int formation, List<DeckPlayerValue> members) =>
            (await player.Hub.UpdateGameDeck(DECK_TYPE.Game11, new() { FormationId = formation, Players = [.. members] }))!.ErrorCode;
    }
}
