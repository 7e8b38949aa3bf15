using Kiln;
using Vesk.Api;
using Vesk.App;
using Vesk.Contract;

namespace Vesk.Tests.Api;

/// <summary>What the server may say at the start of the game, other than "come in".</summary>
public sealed class StartTests : ConnectedTest
{
    [Fact]
    public void A_maintenance_is_told_with_its_notice()
    {
        Server.Host.BeginMaintenance(new() { EN = "New grass." }, TimeSpan.FromHours(1));
        Manager.StartSignalRConnection();
        StepUntil(() => Scenes.IsLoaded("CommonDialog"));
        Assert.Equal(CommonDialogType.MaintenanceDetail, CommonDialogSceneController.DialogType);
        Assert.StartsWith("New grass.\n", CommonDialogSceneController.MaintenanceDetail);
        Assert.True(Manager.IsMaintenance);
        Assert.False(IsErrorShown);
    }

    [Fact]
    public void An_old_version_is_sent_away()
    {
        Server.Host.RequiredVersion = "99.0";
        Manager.StartSignalRConnection();
        StepUntil(() => Manager.IsVersionUpEvent);
        Assert.Equal(API_CONNECTION_STATUS.Ended, Manager.GetConnectionStatus());
    }

    [Fact]
    public void A_server_that_does_not_trust_the_client_leads_to_the_error_window_and_back()
    {
        Config.RestSecret = "another one";
        Manager.StartSignalRConnection();
        StepUntil(() => IsErrorShown);

        Config.RestSecret = GameServer.Secret;
        UILockManager.Instance!.Lock();
        var window = CallbackLogManager.Instance!.Actor.GetInChildren<Dialog>()!;
        StepUntil(window.Panel.IsOpen);
        Press(window.Actor.GetInChildren<SimplePressButton>()!);
        AwaitBoot();
        Connect();
        Assert.False(IsErrorShown);
    }

    [Fact]
    public void A_user_whom_the_server_refuses_here_may_sign_in_again()
    {
        Connect();
        var user = UserConfig.UserKey;
        UserConfig.TerminalKey = Ulid.NewUlid();

        Reboot();
        Connect();
        Assert.NotEqual(user, UserConfig.UserKey);
        Assert.Empty(Errors);
    }

    static bool IsErrorShown => CallbackLogManager.Instance!.IsErrored;
}
