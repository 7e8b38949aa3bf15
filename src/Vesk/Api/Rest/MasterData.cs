namespace Vesk.Api.Rest;

/// <summary>The tables of the game.</summary>
public static class MasterData
{
    static IMasterData Server => new MasterDataProxy(new Request());

    public static Task<MasterDataVersions?> GetVersionList() => Server.GetVersionList();

    public static Task<MD_ConfigDataValue?> GetMasterConfigData() => Server.GetMasterConfigData();

    /// <summary>Fetches part of a table. The configuration is a table of one row.</summary>
    /// <typeparam name="T">The type of the table's rows.</typeparam>
    public static async Task<MasterDataList<T>> GetMasterList<T>(int offset, int count)
    {
        if (typeof(T) == typeof(MD_ConfigDataValue))
            return await GetMasterConfigData() is T { } row ? new(((MD_ConfigDataValue)(object)row).Version, [row]) : throw Missing<T>();

        var type = MasterDataTypeMap.GetFromClass(typeof(T));
        if (type == MASTER_DATA_TYPE.None) throw new ArgumentException($"マスタデータ「{typeof(T).Name}」には対応していません");
        var list = await Server.GetMasterList(type, offset, count).ConfigureAwait(false) ?? throw Missing<T>();
        return new(list.Version, MessagePackArray.Deserialize<T>(list.Masters));
    }

    static ZRAPIException Missing<T>() => new(ERROR_CODE.MasterDataNotFound, $"The server has no {typeof(T).Name}.");
}
