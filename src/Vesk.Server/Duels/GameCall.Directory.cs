namespace Vesk.Server;

internal sealed partial class GameCall
{
    public async Task<PlayerDirectoryProgressListResponse?> GetPlayerDirectoryProgressList() => new();

    public async Task<PlayerDirectoryProgressInfoResponse?> GetPlayerDirectoryProgressInfo(int directoryId) => new();
}
