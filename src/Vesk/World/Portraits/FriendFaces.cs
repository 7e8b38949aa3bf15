namespace Vesk;

/// <summary>The faces of the user's first player cards. They take a moment to draw, so the map asks for them in advance.</summary>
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
