using Vesk.Api;
using Vesk.Contract;

namespace Vesk.Tests.Api;

public sealed class LostConnectionTests : ConnectedTest
{
    const int EnergyBalls = 1010001;
    const int Price = 500;

    [Fact]
    public void A_purchase_whose_answer_got_lost_has_happened_once()
    {
        using var cable = new Cable(Server.Host.Address);
        Manager.GlobalUserLoginEvent += _ => Config.WssrServer = cable.Address;
        Connect();
        var coins = Await(Manager.GetUserDetail())!.UserState!.FreeCoin;

        cable.LoseNextAnswer();
        Assert.True(Await(Manager.BuyGlobalShopItem(EnergyBalls, 1, COIN_TYPE.Free))!.Ok);
        Assert.Equal(1, cable.Cuts);
        Assert.Equal(coins - Price, Await(Manager.GetUserDetail())!.UserState!.FreeCoin);
    }

    [Fact]
    public void The_connection_outlives_a_restart_of_the_server()
    {
        Connect();
        var user = Await(Manager.GetUserDetail())!.Key;
        Server.Restart();
        Assert.Equal(user, Await(Manager.GetUserDetail())!.Key);
        Assert.Equal(API_CONNECTION_STATUS.Connected, Manager.GetConnectionStatus());
        Assert.Empty(Errors);
    }
}
