using Vesk.Content.People;

namespace Vesk;

/// <content>
/// Portraits. One may have to be drawn first: await it through <see cref="Component.Own{T}"/>, or show it with
/// <see cref="LatePictures.ShowLater"/> in lists.
/// </content>
public static partial class LoadAssetUtility
{
    const string Fronts = "SoccerPlayerImage/Front/";

    /// <summary>Players without a portrait share one.</summary>
    public static async Task<Picture?> LoadSoccerPlayerImageFront(MD_PlayerMaster player) =>
        await Assets.LoadAsync<Picture>(Fronts + Portraits.NameOf(player))
        ?? await Assets.LoadAsync<Picture>(Fronts + "AnyPlayer");

    /// <summary>For a place that nobody has taken yet.</summary>
    public static Task<Picture?> LoadSoccerPlayerImageFrontDummy() => Assets.LoadAsync<Picture>(Fronts + "DummyFriendFront");

    /// <summary>The user's uploaded picture, or how they look.</summary>
    public static async Task<Picture?> LoadUserBust(UserBase user)
    {
        if (CaptureManager.Instance is not { } captures) return null;
        await captures.EnsureBust(user);
        return captures.GetCash256x256(user.Key);
    }

    /// <summary>Null if it hasn't been fetched or drawn yet.</summary>
    public static Picture? LoadUserImageFront(UserBase user) => CaptureManager.Instance?.GetCash256x256(user.Key);

    /// <summary>A player in a duel. Users without a picture yet are drawn.</summary>
    public static async Task<Picture?> LoadDuelPlayerImageFront(DuelPlayerData player)
    {
        if (MasterDataManager.Instance?.GetPlayerMaster(player.MasterID) is { } master) return await LoadSoccerPlayerImageFront(master);
        if (CaptureManager.Instance is not { } captures) return null;
        return captures.GetCash256x256(player.UserKey) ?? await captures.Capture256x256(new UserDetail { Key = player.UserKey, Avatar = player.AvatarValue });
    }

    /// <summary>From head to foot.</summary>
    public static async Task<Picture?> LoadSoccerPlayerWholeImage(UserDetail user)
    {
        if (CaptureManager.Instance is not { } captures) return null;
        return captures.GetCash256x512($"{user.Key}") ?? await captures.Capture256x512WithUserDetail(user);
    }

    /// <inheritdoc cref="LoadSoccerPlayerWholeImage(UserDetail)"/>
    public static async Task<Picture?> LoadSoccerPlayerWholeImage(MD_PlayerMaster player)
    {
        if (CaptureManager.Instance is not { } captures) return null;
        return captures.GetCash256x512($"{player.MasterId}") ?? await captures.Capture256x512WithPlayerMaster(player);
    }
}
