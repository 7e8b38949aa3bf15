namespace Vesk.Server;

internal sealed partial class GameCall
{
    public async Task<UserDetail?> GetUserDetail(Ulid userKey) => Describe<UserDetail>(userKey == default ? User : userKey);

    public async Task<UserDetail?> GetUserDetailById(long userId) => new();

    public async Task<MyPageResponse?> GetMyPage() => new();

    public async Task<MapMenuInformationResponse?> GetMapMenuInformation() => new();

    public async Task<UserChangeNameResponse?> CheckUserName(string name) => new();

    public async Task<UserChangeNameResponse?> ChangeUserName(string name) => new();

    public async Task<APIResponse?> ChangeUserPosition(POSITION_ID newPosition) => new();

    public async Task<APIResponse?> ChangeSupportTeam(long supportTeamId) => new();
}
