/*
 * Types operator commands into the console of a running test server and checks what players then
 * get from the hub, the REST calls and the web pages. Each test starts its own server and sends
 * its lines through Command, which returns when the console has read them and the closing stop.
 * That stop ends only the console, as the tests go on using the server. Planned and ending
 * maintenance is reached by moving the server's clock.
 */
namespace Vesk.Server.Tests.Operator;

public class OperatorTests
{
    [Fact]
    public async Task Maintenance_shuts_everybody_out_until_it_is_over()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        await Command(server, "maintenance 30 New grass");

        // Hub and REST start are both refused, yet CheckMaintenanceMode just below still answers
        // and tells how long it lasts.
        await Assert.ThrowsAsync<ZRAPIMaintenanceException>(() => player.Hub.GetUserDetail(default));
        await Assert.ThrowsAsync<ZRAPIMaintenanceException>(player.AskToStart);
        var notice = (await player.Rest.Connection.CheckMaintenanceMode())!.Info!;
        // The command named no language, so the one text typed has to be there for French readers
        // too.
        Assert.Equal("New grass", notice.Description!.FR);
        Assert.Equal(30, (notice.EndTime - notice.StartTime)!.Value.TotalMinutes, 0.01);

        using var http = new HttpClient();
        // The page holds JSON. Converting it to MessagePack lets Wire.Read build the same type as
        // the REST answer, and the two must be equal.
        var file = MessagePack.MessagePackSerializer.ConvertFromJson(await http.GetStringAsync(server.Address + "/maintenance.json"));
        Assert.Equal(notice, Wire.Read<MaintenanceInfo>(file));

        // One minute past the 30. The player's old connection has to work again without a new
        // sign-in.
        server.Clock.Advance(TimeSpan.FromMinutes(31));
        Assert.False((await player.Rest.Connection.CheckMaintenanceMode())!.IsMaintenance);
        Assert.NotNull(await player.Hub.GetUserDetail(default));
    }

    [Fact]
    public async Task Planned_maintenance_is_told_and_begins_by_itself()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        await Command(server, "maintenance 30 in 10 New grass");

        var notice = (await player.Hub.GetChatInformation2(0, new()))!.NotificationList!.Single(notice => notice.NotificationValue!.NotificationType == NOTIFICATION_TYPE.MaintenanceTime);
        // LimitTick is a point in time in ticks. Less the server's present and divided by the
        // ticks of a minute, it gives the minutes left: 10, give or take 6 seconds.
        Assert.Equal(10, (notice.NotificationValue!.LimitTick!.Value - server.Clock.GetUtcNow().Ticks) / (double)TimeSpan.TicksPerMinute, 0.1);

        // Minute 11 lies after the start at 10 and before the end at 40, and no further command
        // was typed.
        server.Clock.Advance(TimeSpan.FromMinutes(11));
        await Assert.ThrowsAsync<ZRAPIMaintenanceException>(() => player.Hub.GetUserDetail(default));
    }

    [Fact]
    public async Task Zones_limits_and_events_are_there_until_they_are_taken_back()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        // The first place is the zone's centre and lies south of the limit's rectangle, which
        // begins at 50.95. The second lies inside it, 0.01 degrees or about 1.1 km further north.
        var (zone, box) = (new Place(50.9412, 6.9603), new Place(50.9512, 6.9603));
        // The last line has no numbers where a zone needs them. It must add nothing and leave the
        // three before it in force, which the single zone below shows.
        await Command(server, "zone 50.9412 6.9603 100", "limit 50.95 6.95 50.96 6.97", "event Night of the <lanterns>", "zone here and there");

        Assert.Equal(100, (await player.Hub.GetNoEntryZoneList(50.94, 6.96))!.NoEntryZoneList!.Single().Distance);
        // The same question from far away brings an empty list, so zones are given by position.
        Assert.Empty((await player.Hub.GetNoEntryZoneList(35.68, 139.77))!.NoEntryZoneList!);
        Assert.Single((await player.Rest.Tutorial.GetBuildStadiumLimitArea())!.AreaList!);
        Assert.Equal([true, true], new[] { zone, box }.Select(IsClosed));
        var announced = (await player.Hub.CheckPopupEvent())!;
        Assert.Equal((true, "Night of the <lanterns>"), (announced.HasEvent, announced.Title));
        using var http = new HttpClient();
        // The title goes to the client as typed, but on the page its angle brackets must be
        // encoded.
        const string title = "<h1>Night of the &lt;lanterns&gt;</h1>";
        Assert.Contains(title, await http.GetStringAsync(announced.EventPageUrl));

        // One command takes back zone, limit and event together. The event's page still answers
        // afterwards, only without the title.
        await Command(server, "clear");
        Assert.False((await player.Hub.CheckPopupEvent())!.HasEvent);
        Assert.DoesNotContain(title, await http.GetStringAsync(announced.EventPageUrl), StringComparison.Ordinal);
        Assert.Equal([false, false], new[] { zone, box }.Select(IsClosed));

        bool IsClosed(Place place) => server.World.Operator.IsClosed(place);
    }

    /// <summary>
    /// Versions are compared part by part as numbers. 73.10 is later than 73.5, though smaller as a
    /// decimal, and 9.9 is earlier, though greater as text. What can't be read as a version counts
    /// as too old.
    /// </summary>
    [Theory]
    [InlineData("73.5", VERSION_STATUS.CurrentVersion)]
    [InlineData("73.10", VERSION_STATUS.CurrentVersion)]
    [InlineData("9.9", VERSION_STATUS.NeedUpdate)]
    [InlineData("?", VERSION_STATUS.NeedUpdate)]
    public async Task Old_clients_are_asked_to_update(string version, VERSION_STATUS status)
    {
        await using var server = await TestServer.Start();
        await Command(server, "require 73.5");

        // Setup is asked by a player who has not signed in, and even an outdated client gets the
        // server's address.
        var answer = await server.NewPlayer().Rest.Connection.Setup(version, CLIENT_TYPE.None);

        Assert.Equal(status, answer!.VersionStatus);
        Assert.Equal(server.Address, answer.RestServerUrl);
    }

    [Fact]
    public async Task Each_message_reaches_those_who_are_connected()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();

        await Command(server, "tiles", "stadium " + Ulid.NewUlid(), "master", "update", "echo hello");
        // Comes after the commands, so its echo has to arrive as the second TestEcho, behind the
        // one typed at the console.
        await player.Hub.TestEcho("later", 0.05);

        string[] expected = ["UpdateTileStadiumList", "StadiumInformationUpdate", "UpdateMasterDatas", "ClientNeedUpdate", "TestEcho", "TestEcho"];
        foreach (var message in expected)
        {
            // Messages arrive on the connection in their own time, so each may take up to 10
            // seconds. Taking them one by one also checks their order.
            Assert.True(player.Heard.TryTake(out var heard, TimeSpan.FromSeconds(10)));
            Assert.Equal(message, heard);
        }
    }

    /// <summary>Types the commands and leaves.</summary>
    static Task Command(TestServer server, params string[] lines) =>
        OperatorConsole.Run(server.Host, new StringReader(string.Join('\n', [.. lines, "stop"])), TextWriter.Null);
}
