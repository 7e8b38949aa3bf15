namespace Vesk;

/// <summary>A table of the game's own data. Rows are found by their id; if two share the same id, the first one counts.</summary>
public class EnumeratableObject<TParam> where TParam : StringID
{
    readonly Dictionary<string, int> places = [];

    public EnumeratableObject(IEnumerable<TParam> rows)
    {
        ParamList = [.. rows];
        for (var i = 0; i < ParamList.Count; i++)
            if (!places.TryAdd(ParamList[i].ID, i)) Log.Warn($"重複IDがあります。{GetType().Name}: {ParamList[i].ID}");
    }

    public IReadOnlyList<TParam> ParamList { get; }

    public TParam? GetParam(string id) => places.TryGetValue(id, out var place) ? ParamList[place] : null;
}
