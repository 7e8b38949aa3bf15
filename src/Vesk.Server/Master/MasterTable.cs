namespace Vesk.Server;

/// <summary>One master table. It is read in the background, so that the server can start meanwhile.</summary>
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

    /// <summary>The row that must be there.</summary>
    public TRow this[TKey key] => content.Value.ByKey[key];

    /// <summary>The row, if there is one. For keys that come from outside.</summary>
    public TRow? Find(TKey key) => content.Value.ByKey.GetValueOrDefault(key);
}
