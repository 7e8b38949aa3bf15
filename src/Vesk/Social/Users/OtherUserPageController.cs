namespace Vesk.Social;

/// <summary>Shows the user whose key the screen was opened with.</summary>
sealed class OtherUserPageController : UserScreenController
{
    public required UserRelation Relation { get; init; }

    static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    protected override void OnMenuStart()
    {
        base.OnMenuStart();
        Errand.Begin(Open);
    }

    async Task Open()
    {
        var key = Doors.About<Ulid>(SceneNames.OtherUserPage);
        if (key == default) key = await Own(SeededPeople.Somebody());
        if (await Own(Server.GetUserDetail(key)) is not { OtherUserState: not null } user || await Own(Server.GetUserDetail()) is not { UserState: { } state } me)
        {
            await GiveUp();
            return;
        }
        WorldManager.Instance!.UserDetail = me;
        Relation.Setup(user, state.NiceRemain, Errand);
        Page.Info.OtherUserPageSetUp(user);
    }
}
