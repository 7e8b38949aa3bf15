/*
 * Lets the connected user follow others, send nices, mute users and chat. Following goes by
 * request: one user sends or withdraws it, and the other lists the waiting requests and allows or
 * rejects them. Sent requests, waiting requests and follows are read through three separate lists.
 */
namespace Vesk.Contract;

public partial interface IHubMethod
{
    Task<FollowListResponse?> GetFollowList();
    Task<APIResponse?> UpdateFollowListViewTime(DateTime time);
    Task<FollowUserTopicResponse?> GetFollowUserTopic(Ulid followUserKey, int limit);
    /// <summary>
    /// Can be read in pages: offset 20 with limit 10 skips twenty results and asks for the next
    /// ten. GetFollowUserTopic takes only a limit and has no such way to go further back.
    /// </summary>
    Task<FollowUserGameResultsResponse?> GetFollowUserGameResults(Ulid followUserKey, int offset, int limit);
    Task<APIResponse?> RemoveFollow(Ulid followUserKey);

    /// <summary>The requests that the user has sent.</summary>
    Task<FollowListResponse?> GetFollowRequestList();

    Task<FollowResponse?> SendFollowRequest(Ulid followUserKey);
    Task<APIResponse?> RemoveFollowRequest(Ulid followUserKey);

    /// <summary>The requests that wait for the user's answer.</summary>
    Task<FollowApplyingListResponse?> GetUnapprovedFollowRequestList();

    Task<APIResponse?> UpdateUnapprovedFollowRequestViewTime(DateTime time);
    Task<FollowResponse?> AllowUnapprovedFollowRequest(Ulid followUserKey);
    Task<APIResponse?> RejectUnapprovedFollowRequest(Ulid followUserKey);

    Task<SendNiceResponse?> SendNice(Ulid niceUserKey);
    /// <summary>
    /// One call serves both directions: true mutes the user and false lifts the mute.
    /// </summary>
    Task<SetMuteResponse?> SetMute(Ulid muteUserKey, bool muteFlag);
    Task<MuteUserListResponse?> GetMuteUserList();
    Task<MuteUserSimpleInfoListResponse?> GetMuteUserSimpleInfoList();

    Task<ChatMessage2Response?> SearchChatMessages2(
        CHAT_TYPE type, CHAT_FIND_DISTANCE distance, double latitude, double longitude);

    Task<ChatInformation2Response?> GetChatInformation2(long timeZoneOffset, ChatInformationRequest reqParam);

    Task<ChatSendMessageResponse?> ChatSendMessage2(
        CHAT_TYPE type, double latitude, double longitude, string message);
}
