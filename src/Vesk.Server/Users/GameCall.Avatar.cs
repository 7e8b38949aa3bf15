/*
 * Stores a user's face and pictures and tells clients where to find them. World.Avatars builds an
 * avatar from the parts the user chose, and Wear keeps the result in the profile. Pictures are PNG
 * files stored per user and size. Their addresses carry a version taken from the content, so a new
 * picture gets a new address.
 */
using System.Security.Cryptography;

namespace Vesk.Server;

sealed partial class GameCall
{
    public async Task<UserAvatarIDValueResponse?> GetUserAvatarIDValue() => new() { AvatarIDValue = Read<Profile>().AvatarChoice };

    public async Task<UserAvatarValueResponse?> CheckUserAvatarIDValue(AVATAR_TYPE type, UserAvatarIDValue avatarIDValue) =>
        new() { Avatar = World.Avatars.Make(type, avatarIDValue) };

    public async Task<UserAvatarValueResponse?> SetUserAvatarIDValue(AVATAR_TYPE type, UserAvatarIDValue avatarIDValue) =>
        new() { Avatar = Wear(type, avatarIDValue) };

    public async Task<UserThumbnailResponse?> SetUserThumbnailImage(USER_THUMBNAIL_FLAG thumbnailType, byte[] image)
    {
        // Both sizes are 256 high and differ in width only. Any other flag is refused with the
        // same error as a bad picture.
        var width = thumbnailType switch
        {
            USER_THUMBNAIL_FLAG.Img256x256 => 256,
            USER_THUMBNAIL_FLAG.Img128x256 => 128,
            _ => throw new Refusal(ERROR_CODE.UserThumbnailImageIsNotPngImage),
        };
        if (!Thumbnail.IsPng(image, width, 256)) throw new Refusal(ERROR_CODE.UserThumbnailImageIsNotPngImage);

        var thumbnail = Documents.Edit<Thumbnail>(Thumbnail.KeyOf(User, thumbnailType));
        thumbnail.Png = image;
        // The first 6 bytes of the hash make 12 hex digits. The same picture sent again keeps its
        // address.
        thumbnail.Version = Convert.ToHexStringLower(SHA256.HashData(image).AsSpan(0, 6));
        return new() { url = ThumbnailFolder + ThumbnailFile(User, thumbnailType) };
    }

    string ThumbnailFolder => World.Address + "/thumbnail/";

    /// <summary>
    /// The three members must change together: Describe shows the avatar and gender, while
    /// GetUserAvatarIDValue returns the choice.
    /// </summary>
    AvatarValue Wear(AVATAR_TYPE type, UserAvatarIDValue choice)
    {
        var avatar = World.Avatars.Make(type, choice);
        var profile = Edit<Profile>();
        (profile.Avatar, profile.AvatarChoice, profile.Gender) = (avatar, choice, choice.Gender);
        return avatar;
    }

    UserThumbnailValue? DescribeThumbnail(Ulid user)
    {
        var square = ThumbnailFile(user, USER_THUMBNAIL_FLAG.Img256x256);
        var narrow = ThumbnailFile(user, USER_THUMBNAIL_FLAG.Img128x256);
        // When the server draws no pictures, one size may be null while the other has a file.
        return square is null && narrow is null ? null : new() { BaseUrl = ThumbnailFolder, File256x256 = square, File128x256 = narrow };
    }

    /// <summary>Null if the user has no picture of their own and the server can't draw one either.</summary>
    string? ThumbnailFile(Ulid user, USER_THUMBNAIL_FLAG size)
    {
        var version = Documents.Read<Thumbnail>(Thumbnail.KeyOf(user, size)).Version;
        return version == "" && World.Options.Pictures is null ? null : $"{user}/{(int)size}/{(version == "" ? "drawn" : version)}.png";
    }
}
