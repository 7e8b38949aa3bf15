namespace Vesk;

/// <summary>The controller of a <see cref="UserScreen"/>: it closes by its button and by a flick downwards.</summary>
public abstract class UserScreenController : BaseSceneController
{
    /// <summary>From here on the list counts as scrolled to its top.</summary>
    const float NearTop = 0.95f;

    public required UserScreen Page { get; init; }

    public UserInfoController UserInfo => Page.Info;

    protected override void OnMenuStart()
    {
        UserInfo.Page.Close.OnReactionComplete = _ => Errand.Leave(Finish);
        Page.Flick.OnDownComplete = _ => FlickClose();
        UserInfo.BaseWindow.OnOpen = () => Page.Ground.FadeTo(1, UserInfo.BaseWindow.OpenTime);
    }

    /// <summary>The user the screen was opened for; if the run started directly here, somebody whom the user follows.</summary>
    protected async Task<UserDetail?> FetchUser()
    {
        var server = ZRConnectionManager.Instance!;
        var key = Doors.About<Ulid>(Actor.Scene!.Name);
        if (key == default && await Own(server.GetFollowList()) is { UserList: [var followed, ..] }) key = followed.Key;
        return await Own(server.GetUserDetail(key)) is { OtherUserState: not null } user ? user : null;
    }

    protected async Task Finish()
    {
        await Own(Task.WhenAll(UserInfo.FinishMenu(), Page.Ground.FadeTo(0, UserInfo.BaseWindow.CloseTime).Over));
        RemoveScene();
    }

    /// <summary>Reports the failure and closes.</summary>
    protected async Task GiveUp()
    {
        await Own(Dialogs.Instance!.Tell(GameText.GetText("Label_Common_Failed")));
        RemoveScene();
    }

    /// <summary>A flick that scrolls the page doesn't close it.</summary>
    void FlickClose()
    {
        if (UserInfo.ScrollRect.VerticalPosition >= NearTop) Errand.Begin(Finish);
    }
}
