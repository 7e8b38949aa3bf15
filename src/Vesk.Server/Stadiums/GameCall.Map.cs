/*
 * Answers map requests: a reported position is checked and recorded, then the stadiums within
 * reach of it are grouped by tile and described one by one. DescribeOnMap joins the data common to
 * all stadium records with the items in effect, the players on stage and a few visitors who take
 * on challengers. The position has to be recorded before bots are sent out, since
 * LetBotsVisitNearby reads it back to find the stadiums.
 */
namespace Vesk.Server;

/// <content>What the map shows of stadiums.</content>
sealed partial class GameCall
{
    const int ChallengersShown = 3;

    public async Task<TileStadiumsListResponse?> GetTileStadiumsListWaiting(double lat, double lon, bool requestFullData)
    {
        var place = ReadPlace(lat, lon);
        ComeTo(place);
        LetBotsVisitNearby();
        Documents.Afterwards(() => World.Onlookers.Look(User, place, Now));
        // StadiumsAround also yields stadiums beyond reach, hence the exact distance check. A
        // lookup gives an empty sequence for a key it lacks, so the user's own tile can be listed
        // below even without stadiums.
        var near = StadiumsAround(place).Where(stadium => stadium.Place.DistanceTo(place) <= StadiumPlan.Reach).ToLookup(stadium => stadium.Tile);

        // Always includes a tile, or clients would ask again at once, forever.
        var tiles = near.Select(tile => tile.Key).Append(TileId.At(place)).Distinct();
        return new() { Tiles = [.. tiles.Select(tile => new TileStadium { StadiumList = [.. near[tile].Select(DescribeOnMap)] })] };
    }

    /// <summary>Only the operator creates these zones. Clients hide the stadiums inside.</summary>
    public async Task<NoEntryZoneResponse?> GetNoEntryZoneList(double lat, double lon)
    {
        var place = ReadPlace(lat, lon);
        // Two circles overlap when their centres are closer than the sum of their radii, so a zone
        // of 200 metres counts even if its centre lies 150 metres beyond reach.
        return new() { NoEntryZoneList = [.. World.Operator.NoEntryZones.Where(zone => place.DistanceTo(new(zone.Latitude, zone.Longitude)) < StadiumPlan.Reach + zone.Distance)] };
    }

    /// <summary>A stadium as the map shows it, or null for an unknown one.</summary>
    public StadiumMapInfo? MapInfoOf(Ulid stadium) => TryFindStadium(stadium) is { } found ? DescribeOnMap(found) : null;

    StadiumMapInfo DescribeOnMap(Stadium stadium)
    {
        var info = DescribeStadium<StadiumMapInfo>(stadium);
        info.ItemInfo = DescribeItems(stadium);
        info.SimpleStadiumPlayerList = [.. ProgrammeOf(stadium, Now).Select(DescribeOnMap)];
        // The limit comes after the nulls are dropped, so visitors without a street team don't use
        // up places.
        info.ChallengerUserList = [.. VisitorsOf(stadium.Key).Select(DescribeChallenger).OfType<ChallengerUserInfo>().Take(ChallengersShown)];
        return info;
    }

    /// <summary>
    /// The start is sent as ticks but the length in whole seconds, with any fraction cut off.
    /// </summary>
    static SimpleStadiumPlayer DescribeOnMap(Appearance appearance) => new()
    {
        MasterId = appearance.Player.MasterId,
        Ability = appearance.Player.Ability,
        AppearClass = appearance.Class,
        AppearStartTick = appearance.Start.Ticks,
        AppearSecond = (int)(appearance.End - appearance.Start).TotalSeconds,
        DisplayRate = appearance.DisplayRate,
        EliteSupporterCount = appearance.EliteSupporters,
    };

    /// <summary>Visitors with a street team take on challengers while they are there.</summary>
    ChallengerUserInfo? DescribeChallenger(StadiumVisitors.Visit visit)
    {
        if (For(visit.User).StreetTeam() is not { Players: { } team }) return null;
        var (profile, user) = (Documents.Read<Profile>(visit.User), Describe<UserSimpleInfo>(visit.User));
        return new()
        {
            ChallengerKey = visit.Key,
            UserKey = visit.User,
            Name = user.Name,
            Players = [.. team.Select(member => DescribeDuellist(visit.User, member!))],
            AppearStartTick = visit.From.Ticks,
            AppearSecond = (int)(visit.Until - visit.From).TotalSeconds,
            EmblemRank = user.EmblemRank,
            Emblem = user.Emblem,
            Avatar = user.Avatar,
            Position = profile.Position,
            Dominant = profile.Dominant,
            Gender = user.Gender,
        };
    }
}
