namespace Vesk.Server;

internal sealed partial class GameCall
{
    public async Task<APIResponse?> UpdateInformationViewTime(DateTime time) => new();

    public async Task<APIResponse?> UpdateItemListViewTime(DateTime time) => new();

    public async Task<APIResponse?> UpdatePresentBoxViewTime(DateTime time) => new();

    public async Task<APIResponse?> UpdateFollowListViewTime(DateTime time) => new();

    public async Task<APIResponse?> UpdateUnapprovedFollowRequestViewTime(DateTime time) => new();

    public async Task<APIResponse?> UpdateFriendListViewTime(DateTime time) => new();
}
