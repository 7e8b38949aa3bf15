namespace Vesk.Server.Tests.Sessions;

public class SignInTests
{
    [Fact]
    public async Task A_new_terminal_signs_in_through_the_link()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();

        var detail = await player.Hub.GetUserDetail(default);

        Assert.Equal(player.Key, detail!.Key);
    }
}
