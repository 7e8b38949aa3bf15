using Vesk.Api;
using Vesk.Tests.Api;

namespace Vesk.Tests;

public sealed class SignOutTests : ConnectedTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_signs_out_may_sign_in_again_and_a_cleared_device_knows_nobody(bool clearsAll)
    {
        Connect();
        var (user, terminal) = (UserConfig.UserKey, UserConfig.TerminalKey);
        if (clearsAll) LocalSaveDataManager.DeleteAll();
        else SystemSetting.ResetUser();
        Assert.Equal((default, API_CONNECTION_STATUS.Ended), (UserConfig.UserKey, Manager.GetConnectionStatus()));
        Assert.Equal(clearsAll ? default : terminal, UserConfig.TerminalKey);

        Reboot();
        Connect();
        Assert.Equal(!clearsAll, UserConfig.UserKey == user);
        Assert.Empty(Errors);
    }
}
