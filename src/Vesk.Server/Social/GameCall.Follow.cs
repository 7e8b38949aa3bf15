namespace Vesk.Server;

internal sealed partial class GameCall
{
    public async Task<FollowListResponse?> GetFollowList() => new();

    public async Task<FollowUserTopicResponse?> GetFollowUserTopic(Ulid followUserKey, int limit) => new();

    public async Task<FollowUserGameResultsResponse?> GetFollowUserGameResults(Ulid followUserKey, int offset, int limit) => new();

    public async Task<APIResponse?> RemoveFollow(Ulid followUserKey) => new();

    public async Task<FollowListResponse?> GetFollowRequestList() => new();

    public async Task<FollowResponse?> SendFollowRequest(Ulid followUserKey) => new();

    public async Task<APIResponse?> RemoveFollowRequest(Ulid followUserKey) => new();

    public async Task<FollowApplyingListResponse?> GetUnapprovedFollowRequestList() => new();

    public async Task<FollowResponse?> AllowUnapprovedFollowRequest(Ulid followUserKey) => new();

    public async Task<APIResponse?> RejectUnapprovedFollowRequest(Ulid followUserKey) => new();

    public async Task TestAddTopic(Ulid userKey, TOPIC_TYPE type, long id)
    {
    }
}
