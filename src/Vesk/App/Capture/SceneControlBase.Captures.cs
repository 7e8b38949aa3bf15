using Kiln;
using Vesk.Contract;

namespace Vesk.App;

/// <content>Pictures of users, and of anybody from head to foot.</content>
public abstract partial class SceneControlBase
{
    /// <summary>None if it wasn't fetched or drawn before.</summary>
    public static Picture? LoadUserImageFront(string? userName) => CaptureManager.Instance?.GetCash256x256(userName);

    /// <summary>It may have to be drawn first, as below.</summary>
    public static async Task<Picture?> LoadSoccerPlayerWholeImage(UserDetail user)
    {
        if (CaptureManager.Instance is not { } captures) return null;
        return captures.GetCash256x512(user.Name) ?? await captures.Capture256x512WithUserDetail(user);
    }

    public static async Task<Picture?> LoadSoccerPlayerWholeImage(MD_PlayerMaster player)
    {
        if (CaptureManager.Instance is not { } captures) return null;
        return captures.GetCash256x512($"{player.MasterId}") ?? await captures.Capture256x512WithPlayerMaster(player);
    }
}
