namespace Vesk;

/// <summary>The first of the user's player cards. Their faces take a moment to be made, so the map asks for them ahead.</summary>
static class FriendFaces
{
    const int Shown = 3;

    public static async Task<Picture[]> Load()
    {
        var cards = (await ZRConnectionManager.Instance!.GetFriendList(isLock: false))?.FriendList ?? [];
        var players = cards.Select(card => MasterDataManager.Instance?.GetPlayerMaster(card.MasterId)).OfType<MD_PlayerMaster>().Take(Shown);
        var faces = await Task.WhenAll(players.Select(LoadAssetUtility.LoadSoccerPlayerImageFront));
        return [.. faces.OfType<Picture>()];
    }
}
