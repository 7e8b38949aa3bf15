/*
 * Loads the other user and the current user's own detail, then sets up the relation buttons and
 * the page, or gives up if either is missing.
 */
namespace Vesk.Social;

/// <summary>Shows the user whose key the screen was opened with.</summary>
sealed class OtherUserPageController : UserScreenController
{
    public required UserRelation Relation { get; init; }

    protected override void OnMenuStart()
    {
        base.OnMenuStart();
        Errand.Begin(Open);
    }

    async Task Open()
    {
        // Without another user the second request is not sent. The own detail must include a
        // UserState, since NiceRemain is read from it.
        if (await FetchUser() is not { } user || await Own(ZRConnectionManager.Instance!.GetUserDetail()) is not { UserState: { } state } me)
        {
            await GiveUp();
            return;
        }
        WorldManager.Instance!.UserDetail = me;
        Relation.Setup(user, state.NiceRemain, Errand);
        UserInfo.OtherUserPageSetUp(user);
    }
}
