using Vesk.Api.Rest;

namespace Vesk;

/// <summary>One of the server's tables.</summary>
abstract class MasterTable
{
    /// <summary>Fetches all rows, replacing the current ones.</summary>
    public abstract Task Load(MasterDataVersions versions);
}

/// <summary>Its rows stay in the server's order. If two have the same id, the first one counts.</summary>
sealed class MasterTable<T>(MASTER_DATA_TYPE type, Func<T, long> idOf) : MasterTable where T : class, IMasterDataInterface
{
    readonly Dictionary<long, T> byId = [];

    public IReadOnlyList<T> Rows { get; private set; } = [];

    public T? Find(long id) => byId.GetValueOrDefault(id);

    public override async Task Load(MasterDataVersions versions)
    {
        var version = versions.VersionList?.FirstOrDefault(version => version.Type == type)
            ?? throw new ZRAPIException(ERROR_CODE.MasterDataNotFound, $"The server doesn't know of the table {type}.");
        Rows = (Stored(version) ?? await Fetch(version)).Masters;
        byId.Clear();
        foreach (var row in Rows) byId.TryAdd(idOf(row), row);
    }

    static async Task<MasterDataList<T>> Fetch(MasterDataVersion version)
    {
        var list = await MasterData.GetMasterList<T>(0, version.Count);
        if (SystemSetting.IsLocalSaveMode) LocalProcessManager.Save(typeof(T).Name, list);
        return list;
    }

    /// <summary>For developers: the rows as stored earlier, unless the server has newer ones.</summary>
    static MasterDataList<T>? Stored(MasterDataVersion version)
    {
        if (!SystemSetting.IsLocalProcessMode || !LocalProcessManager.IsExistData(typeof(T).Name)) return null;
        return LocalProcessManager.Load<MasterDataList<T>>(typeof(T).Name) is { } list && list.Version == version.Version ? list : null;
    }
}
