/*
 * Records when the user last looked at each list. Every update method picks its own member of
 * ViewTimes and lets See store the time; IsNew later compares an entry's date with one of these
 * members to decide whether it is new.
 */
namespace Vesk.Server;

sealed partial class GameCall
{
    /// <summary>
    /// A time ahead of the server's clock would hide entries that come before it, so 12:05 sent at
    /// 12:00 is stored as 12:00.
    /// </summary>
    public async Task<APIResponse?> UpdateInformationViewTime(DateTime time) => See(time, (seen, at) => seen.Information = at);

    public async Task<APIResponse?> UpdateItemListViewTime(DateTime time) => See(time, (seen, at) => seen.Items = at);

    public async Task<APIResponse?> UpdatePresentBoxViewTime(DateTime time) => See(time, (seen, at) => seen.Presents = at);

    public async Task<APIResponse?> UpdateFollowListViewTime(DateTime time) => See(time, (seen, at) => seen.Follows = at);

    public async Task<APIResponse?> UpdateUnapprovedFollowRequestViewTime(DateTime time) => See(time, (seen, at) => seen.FollowRequests = at);

    public async Task<APIResponse?> UpdateFriendListViewTime(DateTime time) => See(time, (seen, at) => seen.FriendPlayers = at);

    /// <summary>Whether something came after the calling user last looked at its list.</summary>
    bool IsNew(DateTime since, Func<ViewTimes, DateTime> lastLook) => PastOrNever(since) > PastOrNever(lastLook(Read<ViewTimes>()));

    /// <summary>Sets a viewing time, but never one in the future.</summary>
    APIResponse See(DateTime time, Action<ViewTimes, DateTime> set)
    {
        set(Edit<ViewTimes>(), time < Now ? time : Now);
        return new();
    }
}
