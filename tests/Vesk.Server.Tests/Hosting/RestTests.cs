/*
 * Checks the REST side at the level of packed calls: signatures, damaged and repeated calls, and
 * the download of master data. Pack and Post are used separately, so that a test can alter a
 * packed call, send it to another path or send it twice.
 */
using System.Net;

namespace Vesk.Server.Tests.Hosting;

public class RestTests
{
    const string Path = "/api/v1/connection/check_maintenance_mode";

    static readonly byte[] noArguments = [0, 0];

    [Fact]
    public async Task Only_signed_and_whole_calls_are_answered()
    {
        await using var server = await TestServer.Start();
        var good = new RestCaller(server.Address, TestServer.Secret);
        var stranger = new RestCaller(server.Address, "another secret");
        var call = good.Pack(Path, noArguments);

        Assert.Equal(HttpStatusCode.OK, (await good.Post(Path, call)).Status);
        Assert.Equal(HttpStatusCode.Unauthorized, (await good.Post(Path, stranger.Pack(Path, noArguments))).Status);
        // This call was accepted a moment ago for its own path. The signature must cover the path,
        // or a call could be moved to another operation.
        Assert.Equal(HttpStatusCode.Unauthorized, (await good.Post("/api/v1/connection/get_terms_url", call)).Status);
        // Cut short by three bytes, the call counts as malformed and not as wrongly signed.
        Assert.Equal(HttpStatusCode.BadRequest, (await good.Post(Path, call[..^3])).Status);
        Assert.Equal(HttpStatusCode.BadRequest, (await good.Post(Path, [])).Status);
    }

    [Fact]
    public async Task A_call_that_arrives_twice_is_carried_out_once()
    {
        await using var server = await TestServer.Start();
        var rest = server.NewPlayer().Rest;
        var arguments = new RequestParametersEncoder { ParameterCount = 2 };
        arguments.AddParameter(new ConnectionTerminal());
        arguments.AddParameter(default(Ulid));
        // Packed once, so that both posts carry the same bytes, the second one to a restarted
        // server.
        var call = rest.Pack("/api/v1/connection/start", arguments.CompressedBuffer);

        var first = await rest.Post("/api/v1/connection/start", call);
        await server.Restart();
        var second = await rest.Post("/api/v1/connection/start", call);

        Assert.Equal(first.Answer!.Result, second.Answer!.Result);
    }

    [Fact]
    public async Task Master_data_arrive_as_announced()
    {
        await using var server = await TestServer.Start();
        var master = server.NewPlayer().Rest.MasterData;

        var versions = (await master.GetVersionList())!.VersionList!;

        Assert.Equal(16, versions.Length);
        // The configuration is not a table of rows and has its own call, tested at the end.
        foreach (var table in versions.Where(table => table.Type != MASTER_DATA_TYPE.ConfigData))
        {
            var rows = await master.GetMasterList(table.Type, 0, table.Count);
            Assert.Equal(table.Version, rows!.Version);
        }

        // Skips two rows and takes three, so the third to fifth must arrive, in the server's order
        // and equal in content.
        var players = await master.GetMasterList(MASTER_DATA_TYPE.Player, 2, 3);
        Assert.Equal(
            server.World.Master.Players.Rows.Skip(2).Take(3),
            MessagePackArray.Deserialize<MD_PlayerMaster>(players!.Masters));
        Assert.NotNull((await master.GetMasterConfigData())!.StadiumPlayerPopupMinuteList);
    }
}
