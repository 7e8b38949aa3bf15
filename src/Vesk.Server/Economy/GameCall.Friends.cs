namespace Vesk.Server;

internal sealed partial class GameCall
{
    public async Task<FriendListResponse?> GetFriendList() => new();

    public async Task<MyFriendMenuResponse?> GetMyFriendMenu() => new();

    public async Task<FriendDropResponse?> DropFriends(UlidListValue friendKeys) => new();

    public async Task<LockFriendResponse?> LockFriend(Ulid friendKey, bool lockFlag) => new();

    public async Task<FriendBondsResult?> UseLimitBreakItem(Ulid friendKey) => new();

    public async Task<FriendBondsResult?> HeartToFriendshipPoint(Ulid friendKey, int heartCount) => new();

    public async Task<InvitationTicketResponse?> GetInvitationTicket(Ulid friendKey) => new();

    public async Task<InvitationFriendResponse?> UseInvitationTicket(int ticketId) => new();

    public async Task<Ulid> TestAddFriendPlayer(Ulid userKey, long masterId) => default;

    public async Task TestSetFriendHeart(Ulid userKey, Ulid friendKey, int heart)
    {
    }

    public async Task TestSetFriendBonds(Ulid userKey, Ulid friendKey, int bondsPoint)
    {
    }
}
