using System.Collections.Frozen;
using System.Text.Json;

namespace Vesk.Town;

/// <summary>
/// The files in the data folder, opened by relative path, such as "master/item.json". Only files that existed at the start
/// can be opened, so names from untrusted sources are safe.
/// </summary>
public sealed class GameData
{
    readonly FrozenDictionary<string, string> files;

    public GameData(string folder)
    {
        Folder = Path.GetFullPath(folder);
        files = Directory.EnumerateFiles(Folder, "*", SearchOption.AllDirectories)
            .ToFrozenDictionary(file => Path.GetRelativePath(Folder, file).Replace('\\', '/'));
    }

    /// <summary>The data that lies next to the program.</summary>
    public static GameData Installed { get; } = new(Path.Combine(AppContext.BaseDirectory, "data"));

    /// <summary>How the files are read: names in any case, 64-bit ids exact.</summary>
    public static JsonSerializerOptions Json { get; } = new() { PropertyNameCaseInsensitive = true };

    public string Folder { get; }

    public bool Has(string name) => files.ContainsKey(name);

    public Stream Open(string name) => File.OpenRead(PathOf(name));

    public string Text(string name) => File.ReadAllText(PathOf(name));

    public T Read<T>(string name)
    {
        using var stream = Open(name);
        return JsonSerializer.Deserialize<T>(stream, Json) ?? throw new InvalidDataException($"{name} is empty.");
    }

    string PathOf(string name) =>
        files.TryGetValue(name, out var path) ? path : throw new FileNotFoundException($"There is no game data called {name}.", name);
}
