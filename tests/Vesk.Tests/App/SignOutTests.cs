/*
 * Signs a user out in two ways and checks that the same user comes back after a reboot and a new
 * connection.
 */
using Vesk.Api;
using Vesk.Tests.Api;

namespace Vesk.Tests;

public sealed class SignOutTests : ConnectedTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_signs_out_or_clears_the_device_may_sign_in_again(bool clearsAll)
    {
        Connect();
        // Both keys are noted first, since signing out clears them from UserConfig.
        var (user, terminal) = (UserConfig.UserKey, UserConfig.TerminalKey);
        if (clearsAll) LocalSaveDataManager.DeleteAll();
        else SystemSetting.ResetUser();
        Assert.Equal((default, API_CONNECTION_STATUS.Ended), (UserConfig.UserKey, Manager.GetConnectionStatus()));
        // ResetUser keeps the key of the terminal; DeleteAll drops that too.
        Assert.Equal(clearsAll ? default : terminal, UserConfig.TerminalKey);

        Reboot();
        Connect(way: 1);
        Assert.Equal(user, UserConfig.UserKey);
        Assert.Empty(Errors);
    }
}
