namespace Vesk;

/// <summary>For developers: scenes by number.</summary>
public sealed class SceneNameList
{
    readonly List<Param> list = [];

    public IReadOnlyList<Param> List => list;

    /// <summary>Adds these scenes, numbered from 0.</summary>
    public void Analyze(IEnumerable<string> names) => list.AddRange(names.Select(static (name, id) => new Param(id, name)));

    public sealed record Param(int Id, string Name);
}
