/*
 * Hands out the master data piece by piece: the versions, one type of table in pages of offset and
 * count, and the configuration.
 */
namespace Vesk.Contract;

[OperationGroup("master_data")]
public interface IMasterData
{
    [Operation("get_version_list")]
    Task<MasterDataVersions?> GetVersionList();

    [Operation("get_master_list")]
    Task<MasterDataList?> GetMasterList(MASTER_DATA_TYPE type, int offset, int count);

    [Operation("get_master_config_data")]
    Task<MD_ConfigDataValue?> GetMasterConfigData();
}
