/*
 * Checks the map: that stadiums exist around any place a user asks for, that users can build new
 * ones, and that unknown places and keys are refused. The tests call the hub as a client would and
 * use server.World.Do where they need to prepare or read a user's data directly. Stadiums found by
 * place in the tile list are asked for again by key, so both answers have to agree. One test also
 * follows the places sent with the map requests, from which the distance walked is counted.
 */
namespace Vesk.Server.Tests.Stadiums;

public class MapTests
{
    /// <summary>A city, the date line, an ocean, the far north: wherever a user stands, there is a game.</summary>
    [Theory]
    [InlineData(50.94, 6.96)]
    [InlineData(-17, 179.9999)]
    [InlineData(-17, 180.003)]
    [InlineData(10, -35)]
    [InlineData(78.2, 15.6)]
    public async Task There_are_stadiums_with_players_everywhere(double latitude, double longitude)
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();

        // The longitude may lie beyond the date line: 180.003 means the same place as -179.997 and
        // must be answered like any other.
        var tiles = (await player.Hub.GetTileStadiumsListWaiting(latitude, longitude, true))!.Tiles!;

        var stadiums = tiles.SelectMany(tile => tile.StadiumList!).ToArray();
        // Distances are in metres, so somebody anywhere in the world has a stadium within 900 m.
        Assert.Contains(stadiums, stadium => DistanceTo(stadium) < 900);
        // No two stadiums may share a spot, not even where the tiles in the answer meet.
        Assert.Equal(stadiums.Length, stadiums.Select(stadium => (stadium.Locations![0].Latitude, stadium.Locations[0].Longitude)).Distinct().Count());
        Assert.All(stadiums, stadium =>
        {
            Assert.InRange(stadium.Level, 1, 50);
            Assert.InRange(stadium.Grade, 1, 10);
            Assert.Equal(5, stadium.SimpleStadiumPlayerList!.Count(IsOnStage));
        });

        var detail = (await player.Hub.GetStadiumDetailData(stadiums[0].StadiumKey))!;
        Assert.Equal(stadiums[0].Name, detail.Name);
        // Somebody's time may end between the two answers.
        var listed = stadiums[0].SimpleStadiumPlayerList!.Select(appearance => (appearance.MasterId, appearance.AppearStartDateTime)).ToArray();
        var detailed = detail.StadiumPlayerList!.Select(appearance => (appearance.MasterId, appearance.AppearStartDateTime));
        // The list and the detail are two separate answers about the same stadium. Up to two
        // appearances of the list may be missing from the detail; more would mean that the two
        // disagree about who plays there.
        Assert.InRange(listed.Intersect(detailed).Count(), listed.Length - 2, listed.Length);

        double DistanceTo(StadiumMapInfo stadium) =>
            new Place(latitude, longitude).DistanceTo(new(stadium.Locations![0].Latitude, stadium.Locations[0].Longitude));

        // The start counts and the end does not, so at the moment of a handover just one of the
        // two is on stage.
        bool IsOnStage(SimpleStadiumPlayer appearance)
        {
            var now = server.Clock.GetUtcNow().UtcDateTime;
            return appearance.AppearStartDateTime <= now && now < appearance.AppearEndDateTime;
        }
    }

    [Fact]
    public async Task No_place_and_no_stadium_are_refused()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();

        Assert.Equal(ERROR_CODE.UnknownStadium, (await player.Hub.GetTileStadiumsListWaiting(double.NaN, 0, true))!.ErrorCode);
        Assert.Null(await player.Hub.GetStadiumDetailData(Ulid.MaxValue));
        // A user's key is a well-formed key but belongs to no stadium, so it must be refused like
        // an unknown one.
        Assert.Equal(ERROR_CODE.UnknownStadium, (await player.Hub.CheckInStadium2(new() { StadiumKey = player.Key }))!.ErrorCode);
        Assert.False(await player.Hub.ChangeHomeStadium(Ulid.MaxValue));
    }

    [Fact]
    public async Task A_home_that_is_gone_is_replaced_by_the_nearest_stadium()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        var gone = new Ulid([0, 0, 0x53, 0x54, 0x41, 0x44, 0x49, 0x55, 1, 2, 3, 4, 5, 6, 7, 8]);
        var home = await player.Home();
        // Puts the user into a state the hub would not allow: the home and one entry of the
        // history point to a stadium that does not exist.
        server.World.Do(player.Key, call =>
        {
            call.Edit<Profile>().HomeStadium = gone;
            call.Edit<CheckIn>().History = [new(gone, call.Now), new(home, call.Now)];
        });

        // The repair is expected after a new connection, so nothing is asked before it.
        await player.Connect();

        Assert.Equal(home, await player.Home());
        // The history loses the entry of the missing stadium and keeps the other one.
        Assert.Equal([home], (await player.Hub.GetCheckinStadiumList())!.StadiumList!.Select(stadium => stadium.StadiumKey));
    }

    [Fact]
    public async Task Users_build_where_there_is_room_and_others_see_it()
    {
        await using var server = await TestServer.Start();
        var (anna, ben) = (await server.Join(), await server.Join());
        var home = await anna.Home();
        var (latitude, longitude) = server.World.Do(anna.Key, call => call.PlaceOf(home));

        // 0.0003 degrees of longitude are at most about 33 m, too near to the home; the 0.0015
        // degrees used next are at most about 167 m and far enough. The Refusal thrown inside Do
        // reaches the caller, where its reason can be read.
        Assert.Equal(
            ERROR_CODE.TutorialCannotBeInstalledStadium,
            Assert.Throws<Refusal>(() => server.World.Do(anna.Key, call => call.CheckBuilding("Too near", latitude, longitude + 0.0003))).Reason);
        var built = server.World.Do(anna.Key, call =>
        {
            call.CheckBuilding("Room enough", latitude, longitude + 0.0015);
            return call.BuildStadium("Room enough", latitude, longitude + 0.0015);
        });

        var seen = (await ben.Hub.GetTileStadiumsListWaiting(latitude, longitude, true))!.Tiles!.SelectMany(tile => tile.StadiumList!);
        Assert.Contains(seen, stadium => stadium.StadiumKey == built && stadium.Name == "Room enough");
        Assert.True(await ben.Hub.ChangeHomeStadium(built));
        // Only Ben has made it his home. Anna built it and owns it, but that does not count her
        // among its users.
        Assert.Equal(1, await ben.Hub.GetStadiumUserCount(built));
        Assert.Equal(anna.Key, (await ben.Hub.GetStadiumDetailData(built))!.Owner!.Key);
    }

    [Fact]
    public async Task Nobody_builds_in_a_lake()
    {
        var town = new TownPlan();
        // Walks east tile by tile until the first lake turns up; First throws if 400 tiles have
        // none. This plan is separate from the server's, so the test also needs both to draw the
        // same lake at the same place.
        var (tile, lake) = Enumerable.Range(0, 400).Select(east => town.Tile(TileId.At(new(50.9, 7)).Neighbour(east, 0)))
            .SelectMany(tile => tile.Grounds.Where(ground => ground.Kind == GroundKind.Lake).Select(ground => (tile, ground.Rings[0]))).First();
        // The average of the corners serves as the middle of the lake, and dividing by the size of
        // the tile turns it into the fraction of the tile that PlaceAt takes.
        var (x, y) = (lake.Average(corner => corner.X) / tile.Size, lake.Average(corner => corner.Y) / tile.Size);
        var middle = tile.Id.PlaceAt(x, y);
        await using var server = await TestServer.Start();

        var refused = Assert.Throws<Refusal>(() => server.World.Do(Ulid.NewUlid(), call => call.CheckBuilding("Splash", middle.Latitude, middle.Longitude)));

        // A lake is refused with the same reason as a place too near to another stadium.
        Assert.Equal(ERROR_CODE.TutorialCannotBeInstalledStadium, refused.Reason);
    }

    [Fact]
    public async Task Whoever_walks_gets_the_way_counted_and_whoever_flies_does_not()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        // 0.002 degrees of latitude are about 222 m and 0.001 are about 111 m. Two steps of 222 m
        // and one of 111 m make about 556 m, within the range below. The leap to 51.0 is about 111
        // km in three minutes and must add nothing.
        foreach (var latitude in new[] { 50.000, 50.002, 50.004, 51.0, 51.001 })
        {
            await player.Hub.GetTileStadiumsListWaiting(latitude, 7, true);
            server.Clock.Advance(TimeSpan.FromMinutes(3));
        }

        Assert.InRange(server.World.Do(player.Key, call => call.Read<Deeds>().Totals[Deed.Walked]), 540, 570);
    }
}
