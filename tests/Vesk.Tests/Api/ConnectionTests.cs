/*
 * Takes the client through sign-in, reboot, disconnection and reconnection against the test
 * server. The helpers and shared state, such as Manager, Server and Errors, come from
 * ConnectedTest.
 */
using System.Net;
using Vesk.Api;

namespace Vesk.Tests.Api;

public sealed class ConnectionTests : ConnectedTest
{
    [Fact]
    public void A_new_device_signs_in_connects_and_is_known_from_then_on()
    {
        Connect();
        Assert.Equal(API_CONNECTION_STATUS.Connected, Manager.GetConnectionStatus());
        var user = Await(Manager.GetUserDetail())!;
        Assert.Equal(UserConfig.UserKey, user.Key);

        Reboot();
        Connect();
        Assert.Empty(Manager.LoginUrlInfoList);
        Assert.Equal(user.Key, Await(Manager.GetUserDetail())!.Key);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_connection_that_was_ended_can_be_made_anew()
    {
        Connect();
        // Only a drop below this count is asked for, since other sockets to the server may stay
        // open.
        var connections = Server.Connections;
        Assert.True(Manager.Disconnection());
        // Nothing is left to end, so the second call returns false.
        Assert.False(Manager.Disconnection());
        StepUntil(() => Server.Connections < connections);

        Manager.ConnectionStart();
        // A second start while the first is under way must do no harm.
        Manager.ConnectionStart();
        StepUntil(() => Manager.GetConnectionStatus() == API_CONNECTION_STATUS.Connected);
        Assert.Equal(UserConfig.UserKey, Await(Manager.GetUserDetail())!.Key);
        Assert.Equal(Server.Host.Address, Await(Manager.GetRestDomainUrl()));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_proxy_of_the_system_does_not_stand_before_a_server_on_this_computer()
    {
        var proxy = HttpClient.DefaultProxy;
        HttpClient.DefaultProxy = new WebProxy("127.0.0.1", 9);
        try
        {
            Connect();
        }
        finally
        {
            // The default proxy belongs to the whole process, so it is put back even when Connect
            // fails.
            HttpClient.DefaultProxy = proxy;
        }
    }
}
