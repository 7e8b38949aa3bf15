namespace Vesk.Server;

/// <summary>A master table, read in the background while the server starts.</summary>
sealed class MasterTable<TKey, TRow>(Func<TRow[]> read, Func<TRow, TKey> key)
    where TKey : notnull
    where TRow : class
{
    readonly ReadAhead<(TRow[] Rows, Dictionary<TKey, TRow> ByKey)> content = new(() =>
    {
        var rows = read();
        return (rows, rows.ToDictionary(key));
    });

    public IReadOnlyList<TRow> Rows => content.Value.Rows;

    /// <summary>A row that must exist.</summary>
    public TRow this[TKey key] => content.Value.ByKey[key];

    /// <summary>A row, or null if there is none. For keys from outside.</summary>
    public TRow? Find(TKey key) => content.Value.ByKey.GetValueOrDefault(key);
}
