/*
 * Reads and changes what the user shows of themselves, and fetches the addresses of web pages.
 * Requests go to the hub through Ask, except GetTermsUrl and GetOptionsUrl, which give Call a
 * method of Connection. Nothing is checked before sending, so any verdict on a name or an avatar
 * has to come from the server. CheckUserName and ChangeUserName share a response type, as do
 * CheckUserAvatarIDValue and SetUserAvatarIDValue, so the same code can read the answer to the
 * check and to the change.
 */
using Vesk.Api.Rest;

namespace Vesk.Api;

/// <content>The user, their look and name, and the web pages that the game shows.</content>
public sealed partial class ZRConnectionManager
{
    /// <summary>
    /// Sends the default key, as no user is named. A call without arguments lands here, since the
    /// other overload requires a key.
    /// </summary>
    public Task<UserDetail?> GetUserDetail(bool isLock = true) => Ask(hub => hub.GetUserDetail(default), isLock);

    /// <summary>
    /// The suffix makes the name GetUserDetailOther, so another user's details aren't stored under
    /// the plain method name.
    /// </summary>
    public Task<UserDetail?> GetUserDetail(Ulid otherUserKey) =>
        Ask(hub => hub.GetUserDetail(otherUserKey), saveKey: nameof(GetUserDetail) + "Other");

    public Task<UserDetail?> GetUserDetailById(long userId) => Ask(hub => hub.GetUserDetailById(userId));

    public Task<MyPageResponse?> GetMyPage() => Ask(hub => hub.GetMyPage());

    /// <summary>Shows the map's own waiting sign, which leaves the user free to go on.</summary>
    public async Task<MapMenuInformationResponse?> GetMapMenuInformation()
    {
        // Stays open until the method returns, so the await below matters: handing back the task
        // unawaited would dispose the overlay before the answer came.
        using var overlay = CallOverlay.OpenForMap();
        return await Ask(hub => hub.GetMapMenuInformation(), isLock: false);
    }

    public Task<UserChangeNameResponse?> CheckUserName(string name) => Ask(hub => hub.CheckUserName(name));

    public Task<UserChangeNameResponse?> ChangeUserName(string name) => Ask(hub => hub.ChangeUserName(name));

    public Task<APIResponse?> ChangeUserPosition(POSITION_ID newPosition) => Ask(hub => hub.ChangeUserPosition(newPosition));

    public Task<APIResponse?> ChangeSupportTeam(long supportTeamId) => Ask(hub => hub.ChangeSupportTeam(supportTeamId));

    public Task<EmblemListResponse?> GetEmblemList(EMBLEM_TYPE type, EMBLEM_RANK rank = EMBLEM_RANK.None) =>
        Ask(hub => hub.GetEmblemList(type, rank));

    public Task<UserDetailResponse?> SetEmblem(Ulid emblemKey) => Ask(hub => hub.SetEmblem(emblemKey));

    public Task<UserAvatarIDValueResponse?> GetUserAvatarIDValue() => Ask(hub => hub.GetUserAvatarIDValue());

    public Task<UserAvatarValueResponse?> CheckUserAvatarIDValue(AVATAR_TYPE type, UserAvatarIDValue avatarIDValue) =>
        Ask(hub => hub.CheckUserAvatarIDValue(type, avatarIDValue));

    public Task<UserAvatarValueResponse?> SetUserAvatarIDValue(AVATAR_TYPE type, UserAvatarIDValue avatarIDValue) =>
        Ask(hub => hub.SetUserAvatarIDValue(type, avatarIDValue));

    public Task<UserThumbnailResponse?> SetUserThumbnailImage(USER_THUMBNAIL_FLAG thumbnailType, byte[] image) =>
        Ask(hub => hub.SetUserThumbnailImage(thumbnailType, image));

    public Task<TermsUrlValue?> GetTermsUrl() => Call(Connection.GetTermsUrl);

    public Task<OptionsUrlValue?> GetOptionsUrl() => Call(Connection.GetOptionsUrl, isLock: false);

    public Task<InformationUrlValue?> GetInformationUrl() => Ask(hub => hub.GetInformationUrl());

    public Task<APIResponse?> UpdateInformationViewTime() => ReportViewTime((hub, now) => hub.UpdateInformationViewTime(now));

    public Task<PopupEventResponse?> CheckPopupEvent() => Ask(hub => hub.CheckPopupEvent());

    public Task<SnsInvitationUrlValue?> GetSnsInvitationUrl() => Ask(hub => hub.GetSnsInvitationUrl());
}
