namespace Vesk.Server;

sealed partial class GameCall
{
    /// <summary>Clients move the user themselves. They only report trips to a followed user's home.</summary>
    public async Task<WarpToStadiumResponse?> SetWarpToStadium(WarpToStadiumRequest req)
    {
        if (!IsFollowing(req.FollowKey)) throw new Refusal(ERROR_CODE.UserFollowDataIsNotFound);
        if (!IsRunning(ITEM_TYPE.MovingCandy)) throw new Refusal(ERROR_CODE.UserItemUseSceneIsIncorrect);
        var place = PlaceOf(Documents.Read<Profile>(req.FollowKey).HomeStadium);
        CountWarp(req.FollowKey);
        return new() { Latitude = place.Latitude, Longitude = place.Longitude };
    }
}
