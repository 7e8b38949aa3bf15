/*
 * Gives the duel tests their common steps as extension methods of TestPlayer. ChoosePlayer checks
 * in and finds an opponent, Challenge opens a session against one, and PlayMatch takes a match
 * through its single round; ending the session is left to the caller.
 */
using Vesk.Server.Tests.Stadiums;

namespace Vesk.Server.Tests.Duels;

/// <summary>Plays as the game does: the same calls in the same order.</summary>
static class Games
{
    /// <summary>
    /// Reported as UseEnergy in GameUseItems, whereas RedHighEnergy goes into the list of UseItems.
    /// </summary>
    public const int EnergyBall = 10001;
    public const int RedHighEnergy = 10002;

    /// <summary>Somebody on stage whom the user doesn't know yet.</summary>
    public static async Task<StadiumPlayer> ChoosePlayer(this TestPlayer player, TestServer server, Ulid stadium)
    {
        // The check-in is more than a way to the list: a challenge in a stadium without one is
        // refused with StadiumCheckinNotFound.
        var detail = (await player.CheckIn(stadium)).StadiumDetail!;
        var now = server.Clock.GetUtcNow().UtcDateTime;
        var friends = (await player.Hub.GetFriendList())!.FriendList!.Select(friend => friend.MasterId);
        // The start of an appearance counts, its end doesn't. First throws if nobody fits.
        return detail.StadiumPlayerList!.First(found =>
            found.AppearStartDateTime <= now && now < found.AppearEndDateTime && !friends.Contains(found.MasterId));
    }

    /// <summary>
    /// Doesn't check the answer, so that callers can look at the ErrorCode of a refused challenge.
    /// </summary>
    public static async Task<GameSessionStartResponse> Challenge(this TestPlayer player, Ulid stadium, Ulid opponent, Ulid freeze = default) =>
        (await player.Hub.GameSessionStart(new() { GameType = GAME_TYPE.Friend, StadiumKey = stadium, OpponentKey = opponent, FreezeKey = freeze }))!;

    /// <summary>A match of one round that ends like this.</summary>
    public static async Task<GameMatchEndResponse> PlayMatch(this TestPlayer player, Ulid game, int number, GAME_RESULT_STATUS result, GameUseItems? used = null)
    {
        var match = (await player.Hub.GameMatchStart(game, number))!;
        var round = (await player.Hub.GameRoundStart(game, match.MatchKey, 1, new()))!;
        Assert.Equal((match.MatchKey, 1), (round.MatchKey, round.RoundNo));
        // A refused round fails here, and not later as a puzzling match result.
        Assert.True((await player.Hub.GameRoundEnd(game, match.MatchKey, round.RoundKey, result, used ?? new(), new()))!.Ok);
        return (await player.Hub.GameMatchEnd(game, match.MatchKey))!;
    }
}
