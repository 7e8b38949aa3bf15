/*
 * Answers clients' requests for master data from a package prepared in the background; a request
 * that comes before it is ready waits for it.
 */
namespace Vesk.Server;

sealed class MasterDataCall(ReadAhead<MasterDataPackage> ready) : IMasterData
{
    MasterDataPackage Package => ready.Value;

    public async Task<MasterDataVersions?> GetVersionList() => Package.Versions;

    public async Task<MasterDataList?> GetMasterList(MASTER_DATA_TYPE type, int offset, int count) =>
        Package.Rows(type, offset, count) ?? throw new CallFailure(ERROR_CODE.MasterDataNotFound);

    public async Task<MD_ConfigDataValue?> GetMasterConfigData() => Package.Config;
}
