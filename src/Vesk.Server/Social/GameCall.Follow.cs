/*
 * Manages following, which is mutual: a request waits in the sender's Sent and the recipient's
 * Received, and accepting it turns it into a Followed entry on both sides. Each user has their own
 * Follows document, so nearly every change here edits two of them, and they must stay in step.
 * AskToFollow creates a request, EndRequest takes it away for withdrawal, rejection and acceptance
 * alike, and Allow adds the two follows. The Describe methods build on each other to turn a user
 * key into what clients show.
 */
namespace Vesk.Server;

sealed partial class GameCall
{
    const int MostFollowed = 999;
    const int MostFollowRequests = 100;

    /// <summary>Whom the calling user follows.</summary>
    public IEnumerable<Ulid> Followed() => Read<Follows>().Followed.Keys;

    public bool IsFollowing(Ulid user) => Read<Follows>().Followed.ContainsKey(user);

    /// <summary>Counts a trip of the calling user to the home stadium of somebody they follow.</summary>
    public void CountWarp(Ulid followed)
    {
        // Visits to somebody who isn't followed are ignored rather than refused, since there is no
        // entry to count them in.
        if (IsFollowing(followed)) Edit<Follows>().Followed[followed].Warps++;
    }

    public async Task<FollowListResponse?> GetFollowList()
    {
        // Comes before the list is read, so that the reply includes any change it makes.
        LetBotsAnswer();
        return new() { UserList = [.. Followed().Select(DescribeFollow)], LastTime = Now };
    }

    public async Task<FollowListResponse?> GetFollowRequestList()
    {
        LetBotsAnswer();
        return new() { UserList = [.. Read<Follows>().Sent.Keys.Select(DescribeFollow)], LastTime = Now };
    }

    public async Task<FollowApplyingListResponse?> GetUnapprovedFollowRequestList() =>
        new() { UserList = [.. Read<Follows>().Received.Keys.Select(DescribeRequest)], LastTime = Now };

    /// <summary>If the other user has already sent a request, accepts it.</summary>
    public async Task<FollowResponse?> SendFollowRequest(Ulid followUserKey)
    {
        if (followUserKey == User) throw new Refusal(ERROR_CODE.UserFollowSelfFollow);
        if (!UserExists(followUserKey)) throw new Refusal(ERROR_CODE.UserIsNotFound);
        if (IsFollowing(followUserKey)) throw new Refusal(ERROR_CODE.UserFollowDataIsInvalid);
        // Two users who ask each other need no second request: the waiting one is accepted, so the
        // reply already shows a follow.
        if (Read<Follows>().Received.ContainsKey(followUserKey)) return await AllowUnapprovedFollowRequest(followUserKey);
        AskToFollow(followUserKey);
        return new() { FollowInfo = DescribeFollow(followUserKey) };
    }

    public async Task<APIResponse?> RemoveFollowRequest(Ulid followUserKey)
    {
        // Withdrawing and rejecting differ only in who is the sender; both are refused if no such
        // request waits.
        EndRequest(from: User, to: followUserKey);
        return new();
    }

    public async Task<FollowResponse?> AllowUnapprovedFollowRequest(Ulid followUserKey)
    {
        Allow(followUserKey);
        return new() { FollowInfo = DescribeFollow(followUserKey) };
    }

    public async Task<APIResponse?> RejectUnapprovedFollowRequest(Ulid followUserKey)
    {
        EndRequest(from: followUserKey, to: User);
        return new();
    }

    /// <summary>
    /// Ends the follow for both users, whichever of them asks.
    /// </summary>
    public async Task<APIResponse?> RemoveFollow(Ulid followUserKey)
    {
        CheckFollowing(followUserKey);
        Edit<Follows>().Followed.Remove(followUserKey);
        Documents.Edit<Follows>(followUserKey).Followed.Remove(User);
        return new();
    }

    /// <summary>Received requests not yet seen.</summary>
    int NewFollowRequests() => Read<Follows>().Received.Values.Count(IsNewRequest);

    bool IsNewRequest(DateTime asked) => IsNew(asked, seen => seen.FollowRequests);

    bool CanFollowMore() => Read<Follows>().Followed.Count < MostFollowed;

    void CheckFollowing(Ulid user)
    {
        if (!IsFollowing(user)) throw new Refusal(ERROR_CODE.UserFollowDataIsNotFound);
    }

    void AskToFollow(Ulid user)
    {
        var (own, other) = (Edit<Follows>(), Documents.Edit<Follows>(user));
        // A repeated request keeps its first time and doesn't notify the other user again.
        if (!own.Sent.TryAdd(user, Now)) return;
        // The own count already includes this request, the other doesn't yet, hence the two
        // comparisons: with a limit of 100, the 100th passes on either side and the 101st is
        // refused.
        if (own.Sent.Count > MostFollowRequests || other.Received.Count >= MostFollowRequests)
            throw new Refusal(ERROR_CODE.UserFollowLimitOfFollowRequests);
        other.Received[User] = Now;
        For(user).Notify(NOTIFICATION_TYPE.NewFollower, Read<Profile>().Name);
    }

    /// <summary>Removes a request on both sides, and returns when it was sent.</summary>
    DateTime EndRequest(Ulid from, Ulid to)
    {
        // The sender's side decides whether the request exists, and gives the time that Allow
        // passes on to both follows.
        if (!Documents.Read<Follows>(from).Sent.TryGetValue(to, out var asked)) throw new Refusal(ERROR_CODE.UserFollowApplyingDataIsNotFound);
        Documents.Edit<Follows>(from).Sent.Remove(to);
        Documents.Edit<Follows>(to).Received.Remove(from);
        return asked;
    }

    /// <summary>
    /// EndRequest goes first because it refuses when nobody asked. FollowBack then runs once per
    /// user, each time on that user's own document and limit, so a full list on either side refuses
    /// the acceptance.
    /// </summary>
    void Allow(Ulid user)
    {
        var asked = EndRequest(from: user, to: User);
        FollowBack(user, asked);
        For(user).FollowBack(User, asked);
        Count(Deed.AcceptFollow);
        For(user).Notify(NOTIFICATION_TYPE.FollowRequestAccepted, Read<Profile>().Name);
    }

    /// <summary>
    /// Adds one direction only, so callers must do the same for the other user. Somebody with 998
    /// follows gets one more; with 999 they are refused. The deed is given the new total, not a
    /// single step.
    /// </summary>
    void FollowBack(Ulid user, DateTime asked)
    {
        if (!CanFollowMore()) throw new Refusal(ERROR_CODE.UserFollowLimitOfFollowers);
        var followed = Edit<Follows>().Followed;
        followed[user] = new() { Asked = asked, Since = Now };
        Count(Deed.Followers, followed.Count);
    }

    (FOLLOW_STATUS Status, Follows.Follow Follow) RelationTo(Ulid user)
    {
        var follows = Read<Follows>();
        if (follows.Followed.TryGetValue(user, out var follow)) return (FOLLOW_STATUS.Follow, follow);
        // A pending request carries only the time it was asked, and no relation gives an empty
        // entry, so callers can read the dates and the warp count without a null check.
        return follows.Sent.TryGetValue(user, out var asked) ? (FOLLOW_STATUS.Applying, new() { Asked = asked }) : (FOLLOW_STATUS.None, new());
    }

    UserFollowInfo DescribeFollow(Ulid user)
    {
        var (status, follow) = RelationTo(user);
        var info = DescribeWithNews<UserFollowInfo>(user);
        info.FollowStatus = status;
        info.FollowApplyingDateTime = follow.Asked;
        info.FollowDateTime = follow.Since;
        info.NewFlag = IsNew(follow.Since, seen => seen.Follows);
        info.WarpCount = follow.Warps;
        return info;
    }

    FollowApplyingUserInfo DescribeRequest(Ulid user)
    {
        var info = DescribeWithNews<FollowApplyingUserInfo>(user);
        // The user must have a waiting request, because the entry is read without a check; the
        // list request passes only keys from Received.
        info.FollowApplyingDateTime = Read<Follows>().Received[user];
        info.NewFlag = IsNewRequest(info.FollowApplyingDateTime);
        return info;
    }

    T DescribeWithNews<T>(Ulid user)
        where T : UserFollowBase, new()
    {
        var info = DescribeBasics<T>(user);
        info.IsLogin = IsOnline(user);
        info.LogoutTime = Documents.Read<Presence>(user).LastSeen;
        // Null if the user has no topics.
        info.TopicInfo = For(user).NewestTopics().FirstOrDefault();
        return info;
    }

    /// <summary>Like <see cref="Describe{T}(Ulid)"/>, with position, strength and home stadium.</summary>
    T DescribeBasics<T>(Ulid user)
        where T : UserBasicInfo, new()
    {
        var profile = Documents.Read<Profile>(user);
        var info = Describe<T>(user);
        info.Position = profile.Position;
        info.Dominant = profile.Dominant;
        info.DuelParameter = StrengthOf(user);
        info.HomeStadium = MapInfoOf(profile.HomeStadium);
        return info;
    }
}
