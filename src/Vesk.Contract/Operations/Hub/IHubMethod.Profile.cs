/*
 * Declares the hub calls for the user's profile, emblems, avatar and notices. The name and the
 * avatar each have a check call with the same arguments and answer type as the call that changes
 * them, so a caller can try a choice and handle both answers alike.
 */
namespace Vesk.Contract;

public partial interface IHubMethod
{
    /// <summary>An empty key returns the user's own detail.</summary>
    Task<UserDetail?> GetUserDetail(Ulid userKey);

    /// <summary>
    /// Takes the numeric id, where GetUserDetail takes the Ulid key.
    /// </summary>
    Task<UserDetail?> GetUserDetailById(long userId);
    Task<MyPageResponse?> GetMyPage();
    Task<MapMenuInformationResponse?> GetMapMenuInformation();

    Task<UserChangeNameResponse?> CheckUserName(string name);
    Task<UserChangeNameResponse?> ChangeUserName(string name);
    Task<APIResponse?> ChangeUserPosition(POSITION_ID newPosition);
    Task<APIResponse?> ChangeSupportTeam(long supportTeamId);

    /// <summary>The rank <see cref="EMBLEM_RANK.None"/> returns every rank.</summary>
    Task<EmblemListResponse?> GetEmblemList(EMBLEM_TYPE type, EMBLEM_RANK rank);

    /// <summary>
    /// Identifies the emblem by key, not by the type and rank that GetEmblemList filters on.
    /// </summary>
    Task<UserDetailResponse?> SetEmblem(Ulid emblemKey);

    Task<UserAvatarIDValueResponse?> GetUserAvatarIDValue();

    /// <summary>Returns the avatar that the choice would produce, without saving it.</summary>
    Task<UserAvatarValueResponse?> CheckUserAvatarIDValue(AVATAR_TYPE type, UserAvatarIDValue avatarIDValue);

    /// <summary>
    /// Saves the choice that CheckUserAvatarIDValue only previews.
    /// </summary>
    Task<UserAvatarValueResponse?> SetUserAvatarIDValue(AVATAR_TYPE type, UserAvatarIDValue avatarIDValue);
    Task<UserThumbnailResponse?> SetUserThumbnailImage(USER_THUMBNAIL_FLAG thumbnailType, byte[] image);

    Task<InformationUrlValue?> GetInformationUrl();
    Task<APIResponse?> UpdateInformationViewTime(DateTime time);
    Task<PopupEventResponse?> CheckPopupEvent();
    Task<SnsInvitationUrlValue?> GetSnsInvitationUrl();
}
