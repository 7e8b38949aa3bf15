namespace Vesk.Server;

internal sealed partial class GameCall
{
    public async Task<SendNiceResponse?> SendNice(Ulid niceUserKey) => new();

    public async Task<SetMuteResponse?> SetMute(Ulid muteUserKey, bool muteFlag) => new();

    public async Task<MuteUserListResponse?> GetMuteUserList() => new();

    public async Task<MuteUserSimpleInfoListResponse?> GetMuteUserSimpleInfoList() => new();

    public async Task TestResetNiceSend(Ulid userKey)
    {
    }
}
