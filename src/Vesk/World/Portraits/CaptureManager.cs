using Vesk.Content.People;

namespace Vesk;

/// <summary>
/// Pictures of users and players, drawn or fetched once and kept until the game begins anew: busts of 256 x 256 pixels by the user's
/// key, whole bodies of 256 x 512 by the user's key or the player's master id. Names won't do: two people may share one.
/// </summary>
public sealed class CaptureManager : SystemInBehaver<CaptureManager>
{
    const int Size = 256;

    readonly Dictionary<Ulid, Picture> busts = [];
    readonly Dictionary<string, Picture> bodies = [];

    // One after another: the newest look of a user wins, and a list full of strangers leaves the game its processors.
    readonly SemaphoreSlim turn = new(1);

    public override void Initialize() => IsInitialized = true;

    public bool Contains256x256(Ulid key) => busts.ContainsKey(key);

    public bool Contains256x512(string? key) => bodies.ContainsKey(key ?? "");

    public Picture? GetCash256x256(Ulid key) => busts.GetValueOrDefault(key);

    public Picture? GetCash256x512(string? key) => bodies.GetValueOrDefault(key ?? "");

    public void ClearCash()
    {
        busts.Clear();
        bodies.Clear();
    }

    /// <summary>Draws how the user looks now.</summary>
    public async Task Capture256x256(UserBase user) =>
        busts[user.Key] = await Own(Paint(() => Portraits.Bust(FootballerLook.Of(user.Avatar), Size)));

    public async Task<Picture> Capture256x512(string key, AvatarValue? avatar, POSITION_ID position) =>
        bodies[key] = await Own(Paint(() => Portraits.Body(FootballerLook.Of(avatar, position), Size * 2)));

    /// <summary>Somebody whom this device doesn't know by a key; not kept.</summary>
    public async Task<Picture?> PaintBust(AvatarValue avatar) => await Own(Paint(() => Portraits.Bust(FootballerLook.Of(avatar), Size)));

    public async Task<Picture?> PaintBody(AvatarValue avatar, POSITION_ID position) => await Own(Paint(() => Portraits.Body(FootballerLook.Of(avatar, position), Size * 2)));

    public Task<Picture> Capture256x512WithUserDetail(UserDetail user) => Capture256x512($"{user.Key}", user.Avatar, user.Position);

    public Task<Picture> Capture256x512WithPlayerMaster(MD_PlayerMaster player) => Capture256x512($"{player.MasterId}", player.Avatar, player.Position);

    /// <summary>Fetches the picture that the user has uploaded, or draws one of who never did. Afterwards there may still be none.</summary>
    public async Task GetUserThumbnailImage(UserBase user)
    {
        if (user.Thumbnail == null) await Capture256x256(user);
        else if (user.Thumbnail.ImageUrl256x256 is { } address && await Own(ThumbnailFile.Fetch(address)) is { } picture) busts[user.Key] = picture;
    }

    /// <summary>The user himself looks different from now on: his pictures are drawn anew, and others get to see the new one.</summary>
    public async Task Renew(UserDetail user)
    {
        await Capture256x256(user);
        await Capture256x512WithUserDetail(user);
        await SetUserThumbnailImage(user);
    }

    /// <summary>Uploads the user's bust, if there is one.</summary>
    public Task SetUserThumbnailImage(UserBase user) => Upload(user, static (server, png) => server.SetUserThumbnailImage(USER_THUMBNAIL_FLAG.Img256x256, png));

    /// <summary>The same for a user who isn't set up yet.</summary>
    public Task SetTutorialUserThumbnailImage(UserBase user) =>
        Upload(user, static (server, png) => server.SetTutorialUserThumbnailImage(USER_THUMBNAIL_FLAG.Img256x256, png));

    async Task Upload(UserBase user, Func<ZRConnectionManager, byte[], Task<UserThumbnailResponse?>> send)
    {
        if (GetCash256x256(user.Key) is not { } picture) return;
        var png = await Own(Task.Run(() => picture.ToPng(Size, Size)));
        if (await Own(send(ZRConnectionManager.Instance!, png)) is { Ok: false } refusal) Log.Warn($"The user's picture was refused: {refusal.ErrorCode}");
    }

    async Task<Picture> Paint(Func<Picture> paint)
    {
        await turn.WaitAsync().ConfigureAwait(false);
        try
        {
            return await Task.Run(paint).ConfigureAwait(false);
        }
        finally
        {
            turn.Release();
        }
    }

    sealed class Recipe : ManagerRecipe<CaptureManager>
    {
        protected override CaptureManager Build() => new Actor(nameof(CaptureManager)).Add(new CaptureManager());
    }
}
