namespace Vesk.Map;

/// <content>Warping to a stadium: the map restarts there.</content>
sealed partial class WarpToStudiumController
{
    static WorldManager World => WorldManager.Instance!;

    async Task CheckTeleportMyStadium()
    {
        if (!await CheckMovingCandy() || !await IsSure("Check_TeleportToHomeStadium")) return;
        if (await Own(Server.GetUserDetail()) is { HomeStadium: { } home }) await TeleportToStadium(home.StadiumKey, null);
        else await Refuse();
    }

    async Task CheckTeleportOtherStadium(UserFollowInfo user)
    {
        if (await CheckMovingCandy() && await IsSure("Check_TeleportToFollowerStadium")) await TeleportToStadium(user.HomeStadium!.StadiumKey, user);
    }

    /// <summary>Sends the user back to the map if no candy is working any more.</summary>
    async Task<bool> CheckMovingCandy()
    {
        if (World.CheckMovingCandyEnable() == MovingCandyState.Validity) return true;
        await Own(Vesk.Dialogs.Instance!.Tell(GameText.GetText("systemMessage_error_movingCandyLimitReturnToMap"), icon: Icons.Candy));
        await BeginMap();
        return false;
    }

    Task<bool> IsSure(string textID) =>
        Own(Vesk.Dialogs.Instance!.Ask(GameText.GetText(textID), GameText.GetText("Word_Warp"), GameText.GetText("Word_Return"), icon: Icons.Warp, asker: this));

    /// <param name="host">Whose home it is; null for the user's own, of which the server needn't know.</param>
    async Task TeleportToStadium(Ulid stadiumKey, UserFollowInfo? host)
    {
        var stadium = await Own(Server.GetStadiumDetailData(stadiumKey, isLock: true));
        if (stadium?.Locations is not [{ } place, ..] || !await Announce(host, place))
        {
            await Refuse();
            return;
        }
        World.SetWarpTargetLocation(place.Latitude, place.Longitude);
        await BeginMap();
    }

    async Task<bool> Announce(UserFollowInfo? host, LocationValue place) =>
        host == null || await Own(Server.SetWarpToStadium(new() { FollowKey = host.Key, Latitude = place.Latitude, Longitude = place.Longitude })) is { Ok: true };

    Task Refuse() => Own(Vesk.Dialogs.Instance!.Tell(GameText.GetText("Label_Common_Failed")));

    /// <summary>The restart unloads this scene; until then nothing else can be started.</summary>
    async Task BeginMap()
    {
        World.RequestLoadScene(SceneNames.Map);
        await Until(() => false);
    }
}
