using Vesk.Content.People;

namespace Vesk;

/// <summary>
/// Pictures of users and players, drawn or fetched once and kept until the game restarts: busts of 256 x 256 pixels by the user's
/// key, whole bodies of 256 x 512 by the user's key or the player's master id. Names won't do: two people may share one.
/// </summary>
public sealed class CaptureManager : SystemInBehaver<CaptureManager>
{
    const int Size = 256;

    readonly KeptPictures<Ulid> busts = new(300);
    readonly KeptPictures<string> bodies = new(100);

    /// <summary>Busts being fetched or drawn.</summary>
    readonly Dictionary<Ulid, Task> coming = [];

    readonly Easel easel = new();

    public override void Initialize() => IsInitialized = true;

    public bool Contains256x256(Ulid key) => busts.Has(key);

    public bool Contains256x512(string? key) => bodies.Has(key ?? "");

    public Picture? GetCash256x256(Ulid key) => busts.Find(key);

    public Picture? GetCash256x512(string? key) => bodies.Find(key ?? "");

    public void ClearCash()
    {
        busts.Clear();
        bodies.Clear();
    }

    /// <summary>Makes sure that there is a bust of somebody. Lists ask for the same people again and again, but they are drawn once.</summary>
    public Task EnsureBust(UserBase user)
    {
        if (busts.Has(user.Key)) return Task.CompletedTask;
        if (coming.TryGetValue(user.Key, out var underway) && !underway.IsCompleted) return underway;
        return coming[user.Key] = Fetch();

        async Task Fetch()
        {
            await GetUserThumbnailImage(user);
            if (!busts.Has(user.Key)) await Capture256x256(user);
        }
    }

    /// <summary>Draws how the user looks now.</summary>
    public Task<Picture> Capture256x256(UserBase user) =>
        busts.Draw(user.Key, user.Avatar, () => Own(easel.Paint(() => Portraits.Bust(FootballerLook.Of(user.Avatar), Size))));

    public Task<Picture> Capture256x512(string key, AvatarValue? avatar, POSITION_ID position) =>
        bodies.Draw(key, avatar, () => Own(easel.Paint(() => Portraits.Body(FootballerLook.Of(avatar, position), Size * 2))));

    /// <summary>Draws somebody who has no key on this device; the picture isn't kept.</summary>
    public async Task<Picture?> PaintBody(AvatarValue avatar, POSITION_ID position) => await Own(easel.Paint(() => Portraits.Body(FootballerLook.Of(avatar, position), Size * 2)));

    /// <summary>Down to the waist, and large.</summary>
    public async Task<Picture?> PaintWaistUp(FootballerLook look, Mood mood) => await Own(easel.Paint(() => Portraits.Waist(look, mood)));

    public Task<Picture> Capture256x512WithUserDetail(UserDetail user) => Capture256x512($"{user.Key}", user.Avatar, user.Position);

    public Task<Picture> Capture256x512WithPlayerMaster(MD_PlayerMaster player) => Capture256x512($"{player.MasterId}", player.Avatar, player.Position);

    /// <summary>Fetches the picture that a user has uploaded, or draws one if they never did. Afterwards there may still be none.</summary>
    public async Task GetUserThumbnailImage(UserBase user)
    {
        if (user.Thumbnail == null) await Capture256x256(user);
        else if (user.Thumbnail.ImageUrl256x256 is { } address && await Own(ThumbnailFile.Fetch(address)) is { } picture) busts.Keep(user.Key, picture);
    }

    /// <summary>Redraws the pictures of this device's user after a change of looks, and uploads the new one for others to see.</summary>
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

    sealed class Recipe : ManagerRecipe<CaptureManager>
    {
        protected override CaptureManager Build() => new Actor(nameof(CaptureManager)).Add(new CaptureManager());
    }
}
