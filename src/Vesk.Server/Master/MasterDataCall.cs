namespace Vesk.Server;

internal sealed class MasterDataCall(MasterDataPackage package) : IMasterData
{
    public async Task<MasterDataVersions?> GetVersionList() => package.Versions;

    public async Task<MasterDataList?> GetMasterList(MASTER_DATA_TYPE type, int offset, int count) =>
        package.Rows(type, offset, count) ?? throw new CallFailure(ERROR_CODE.MasterDataNotFound);

    public async Task<MD_ConfigDataValue?> GetMasterConfigData() => package.Config;
}
