/*
 * Looks among the visitors of the stadiums around the user's home for one whose deck has exactly
 * three players, and starts a game session against that visitor. Prepare first needs the own deck
 * and the home's location from the server, then walks tiles, stadiums and visitors until a session
 * starts. The duel is begun only then, so failed attempts leave none behind; false means that no
 * visitor would do.
 */
using Vesk.Api;
using Vesk.Contract;

namespace Vesk.Tests.Duel;

/// <summary>Prepares duels of three as their menu does.</summary>
static class TeamDuels
{
    static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    public static async Task<bool> Prepare(DuelMode mode)
    {
        var own = (await Server.GetGameDeckList(DECK_TYPE.Challenger))!.DeckList![0];
        var home = (await Server.GetStadiumDetailData(WorldManager.Instance!.UserDetail!.HomeStadium!.StadiumKey))!;
        var place = home.Locations![0];
        foreach (var tile in (await Server.GetTileStadiumsListWaiting(place.Latitude, place.Longitude))!.Tiles!)
            foreach (var stadium in tile.StadiumList!)
                foreach (var visitor in stadium.ChallengerUserList ?? [])
                {
                    var team = (await Server.GetUserDetail(visitor.UserKey))?.OtherUserState?.Deck;
                    // The pattern fails on null too, so a visitor without details or a deck is
                    // passed over.
                    if (team?.Players is not { Length: 3 }) continue;
                    var request = mode == DuelMode.Challenge
                        ? new GameSessionStartRequest { GameType = GAME_TYPE.Challenger, OpponentKey = visitor.ChallengerKey, StadiumKey = stadium.StadiumKey, UserDeckKey = own.DeckKey }
                        : new GameSessionStartRequest { GameType = GAME_TYPE.Practice, OpponentKey = visitor.UserKey, UserDeckKey = own.DeckKey, FollowerDeckKey = team.DeckKey };
                    // A refusal or a missing player list only leads on to the next visitor.
                    if (await Server.GameSessionStart(request) is not { Ok: true, UserPlayers: { } mine, OpponentPlayers: { } others } game) continue;
                    var duel = WorldManager.BeginDuel(mode);
                    (duel.GameKey, duel.DuelArea) = (game.GameKey, ASSOCIATION_AREA.UEFA);
                    duel.MyTeamData.Members.AddRange(mine.Select(DuelPlayerData.Of));
                    duel.EnemyTeamData.Members.AddRange(others.Select(DuelPlayerData.Of));
                    return true;
                }
        return false;
    }
}
