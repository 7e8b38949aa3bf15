namespace Vesk.Server;

internal sealed partial class GameCall
{
    public async Task<UserAvatarIDValueResponse?> GetUserAvatarIDValue() => new();

    public async Task<UserAvatarValueResponse?> CheckUserAvatarIDValue(AVATAR_TYPE type, UserAvatarIDValue avatarIDValue) => new();

    public async Task<UserAvatarValueResponse?> SetUserAvatarIDValue(AVATAR_TYPE type, UserAvatarIDValue avatarIDValue) => new();

    public async Task<UserThumbnailResponse?> SetUserThumbnailImage(USER_THUMBNAIL_FLAG thumbnailType, byte[] image) => new();
}
