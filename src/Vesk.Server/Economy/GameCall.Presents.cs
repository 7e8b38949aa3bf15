namespace Vesk.Server;

internal sealed partial class GameCall
{
    public async Task<LoginBonusResponse?> CheckLoginBonus() => new();

    public async Task<PresentBoxListResponse?> GetPresentBoxList() => new();

    public async Task<APIResponse?> OpenPresentBox(Ulid presentBoxKey) => new();

    public async Task<APIResponse?> DropPresentBox(Ulid presentBoxKey) => new();

    public async Task<PresentBoxOpenAllResponse?> OpenAllPresentBox(bool dryRun) => new();

    public async Task TestClearPresentBox(Ulid userKey)
    {
    }

    public async Task TestAddPresentBox(Ulid userKey, PresentItemBase present, DateTime createTime, DateTime limitTime)
    {
    }
}
