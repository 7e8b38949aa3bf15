namespace Vesk.Server;

sealed class MasterDataCall(Task<MasterDataPackage> ready) : IMasterData
{
    MasterDataPackage Package => ready.Result;

    public async Task<MasterDataVersions?> GetVersionList() => Package.Versions;

    public async Task<MasterDataList?> GetMasterList(MASTER_DATA_TYPE type, int offset, int count) =>
        Package.Rows(type, offset, count) ?? throw new CallFailure(ERROR_CODE.MasterDataNotFound);

    public async Task<MD_ConfigDataValue?> GetMasterConfigData() => Package.Config;
}
