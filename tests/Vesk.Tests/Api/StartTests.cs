/*
 * Starts the game under conditions that keep it from connecting, and checks what the user gets to
 * see and how he gets on from there. Tests that expect to be stopped call StartSignalRConnection
 * themselves, as Connect is for starts that succeed. LeaveBy then presses the button of the dialog
 * and waits for the reboot, and a final Connect proves that the obstacle left nothing behind.
 */
using Kiln;
using Vesk.Api;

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
        var notice = Scenes.First<CommonDialogSceneController>()!;
        Assert.StartsWith("New grass.\n", notice.Dialog.Text.Text);
        Assert.False(IsErrorShown);

        // Has to end before the dialog is left, or the new start would meet it again.
        Server.Host.EndMaintenance();
        LeaveBy(notice.Dialog);
        Connect();
    }

    [Fact]
    public void An_old_version_gets_no_further()
    {
        Server.Host.RequiredVersion = "99.0";
        Manager.StartSignalRConnection();
        StepUntil(() => Manager.IsVersionUpEvent);
        Assert.Equal(API_CONNECTION_STATUS.Ended, Manager.GetConnectionStatus());
    }

    [Fact]
    public void A_server_that_does_not_trust_the_client_leads_to_the_error_window()
    {
        // The server was opened with GameServer.Secret, so it now refuses the client. The right
        // secret is put back before the restart.
        Config.RestSecret = "another one";
        Manager.StartSignalRConnection();
        StepUntil(() => IsErrorShown);

        Config.RestSecret = GameServer.Secret;
        LeaveBy(CallbackLogManager.Instance!.Actor.GetInChildren<Dialog>()!);
        Connect();
        Assert.False(IsErrorShown);
    }

    [Fact]
    public void An_error_leads_a_developer_who_played_without_it_back_to_the_server()
    {
        // The settings of a developer who plays from stored answers. Leaving the error window has
        // to lead back to the server in spite of them.
        SystemSetting.IsLocalProcessMode = SystemSetting.IsForceStreamingAssetData = true;
        CallbackLogManager.ErrorOpen("No stored answer", null);
        LeaveBy(CallbackLogManager.Instance!.Actor.GetInChildren<Dialog>()!);
        Connect();
        Assert.Equal(API_CONNECTION_STATUS.Connected, Manager.GetConnectionStatus());
    }

    [Fact]
    public void A_user_whom_the_server_refuses_here_may_sign_in_again()
    {
        Connect();
        var user = UserConfig.UserKey;
        // A fresh key does not belong to the known user, so the next start is refused and ends
        // with another user.
        UserConfig.TerminalKey = Ulid.NewUlid();

        Reboot();
        Connect();
        Assert.NotEqual(user, UserConfig.UserKey);
        Assert.Empty(Errors);
    }

    /// <summary>Its button leads to a new start, even while something holds the input locked.</summary>
    void LeaveBy(Dialog dialog)
    {
        // Never given back here: the button has to work in spite of it.
        UILockManager.Instance!.Lock();
        StepUntil(dialog.Panel.IsOpen);
        Click(dialog.Buttons.GetInChildren<SimplePressButton>()!);
        AwaitBoot();
    }

    static bool IsErrorShown => CallbackLogManager.Instance!.IsErrored;
}
