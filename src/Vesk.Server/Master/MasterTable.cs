namespace Vesk.Server;

internal sealed class MasterTable<TKey, TRow>(TRow[] rows, Func<TRow, TKey> key)
    where TKey : notnull
    where TRow : class
{
    private readonly Dictionary<TKey, TRow> byKey = rows.ToDictionary(key);

    public IReadOnlyList<TRow> Rows => rows;

    /// <summary>The row that must be there.</summary>
    public TRow this[TKey key] => byKey[key];

    /// <summary>The row, if there is one. For keys that come from outside.</summary>
    public TRow? Find(TKey key) => byKey.GetValueOrDefault(key);
}
