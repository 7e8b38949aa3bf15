/*
 * Handles the user's ties to others, and the chat. A follow begins with SendFollowRequest; the
 * user at the other end finds it through GetUnapprovedFollowRequestList and answers with
 * AllowUnapprovedFollowRequest or RejectUnapprovedFollowRequest. In all of these calls
 * followUserKey names the other user, whichever side asked. No list is kept here, so after a
 * change a screen has to fetch its list again or apply the change itself.
 */
namespace Vesk.Api;

/// <content>Other users: following, liking and muting them, and the chat.</content>
public sealed partial class ZRConnectionManager
{
    public Task<FollowListResponse?> GetFollowList() => Ask(hub => hub.GetFollowList());

    public Task<APIResponse?> UpdateFollowListViewTime() => ReportViewTime((hub, now) => hub.UpdateFollowListViewTime(now));

    public Task<FollowUserTopicResponse?> GetFollowUserTopic(Ulid followUserKey, int limit) =>
        Ask(hub => hub.GetFollowUserTopic(followUserKey, limit));

    public Task<FollowUserGameResultsResponse?> GetFollowUserGameResults(Ulid followUserKey, int offset, int limit) =>
        Ask(hub => hub.GetFollowUserGameResults(followUserKey, offset, limit));

    public Task<APIResponse?> RemoveFollow(Ulid followUserKey) => Ask(hub => hub.RemoveFollow(followUserKey));

    /// <summary>The requests that the user has sent.</summary>
    public Task<FollowListResponse?> GetFollowRequestList() => Ask(hub => hub.GetFollowRequestList());

    public Task<FollowResponse?> SendFollowRequest(Ulid followUserKey) => Ask(hub => hub.SendFollowRequest(followUserKey));

    public Task<APIResponse?> RemoveFollowRequest(Ulid followUserKey) => Ask(hub => hub.RemoveFollowRequest(followUserKey));

    /// <summary>The requests that wait for the user's answer.</summary>
    public Task<FollowApplyingListResponse?> GetUnapprovedFollowRequestList() => Ask(hub => hub.GetUnapprovedFollowRequestList());

    public Task<APIResponse?> UpdateUnapprovedFollowRequestViewTime() =>
        ReportViewTime((hub, now) => hub.UpdateUnapprovedFollowRequestViewTime(now));

    public Task<FollowResponse?> AllowUnapprovedFollowRequest(Ulid followUserKey) =>
        Ask(hub => hub.AllowUnapprovedFollowRequest(followUserKey));

    public Task<APIResponse?> RejectUnapprovedFollowRequest(Ulid followUserKey) =>
        Ask(hub => hub.RejectUnapprovedFollowRequest(followUserKey));

    public Task<SendNiceResponse?> SendNice(Ulid niceUserKey) => Ask(hub => hub.SendNice(niceUserKey));

    /// <summary>
    /// The flag becomes part of the name: muting is stored under SetMuteTrue and unmuting under
    /// SetMuteFalse, so the answer to one isn't taken for the answer to the other.
    /// </summary>
    public Task<SetMuteResponse?> SetMute(Ulid muteUserKey, bool muteFlag) =>
        Ask(hub => hub.SetMute(muteUserKey, muteFlag), saveKey: nameof(SetMute) + muteFlag);

    /// <summary>
    /// Passes isLock as false unless told otherwise, while GetMuteUserSimpleInfoList leaves the
    /// choice to Ask.
    /// </summary>
    public Task<MuteUserListResponse?> GetMuteUserList(bool isLock = false) => Ask(hub => hub.GetMuteUserList(), isLock);

    public Task<MuteUserSimpleInfoListResponse?> GetMuteUserSimpleInfoList() => Ask(hub => hub.GetMuteUserSimpleInfoList());

    /// <summary>
    /// Latitude comes before longitude, and both are doubles, so swapped values compile and search
    /// around the wrong place. The hub method behind it is SearchChatMessages2.
    /// </summary>
    public Task<ChatMessage2Response?> SearchChatMessages(
        CHAT_TYPE type, CHAT_FIND_DISTANCE distance, double latitude, double longitude, bool isLock = false) =>
        Ask(hub => hub.SearchChatMessages2(type, distance, latitude, longitude), isLock);

    /// <summary>
    /// The hub method wants a number before the request; it is fixed at 0 here, and callers can't
    /// change it.
    /// </summary>
    public Task<ChatInformation2Response?> GetChatInformation(ChatInformationRequest reqParam, bool isLock = false) =>
        Ask(hub => hub.GetChatInformation2(0, reqParam), isLock);

    public Task<ChatSendMessageResponse?> ChatSendMessage(CHAT_TYPE type, double latitude, double longitude, string message) =>
        Ask(hub => hub.ChatSendMessage2(type, latitude, longitude, message));
}
