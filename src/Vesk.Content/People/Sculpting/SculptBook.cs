using System.Text.Json;
using Vesk.Town;

namespace Vesk.Content.People;

/// <summary>The recipes of all parts of the figure, by their names.</summary>
sealed class SculptBook
{
    readonly Dictionary<string, PieceRecipe[]> parts = [];
    readonly Dictionary<string, string> aliases, beards;

    public SculptBook(JsonElement file)
    {
        (aliases, beards) = (Names("aliases"), Names("beards"));
        foreach (var part in file.GetProperty("parts").EnumerateObject())
            parts[part.Name] = [.. part.Value.GetProperty("pieces").EnumerateArray().Select(PieceRecipe.Read)];

        Dictionary<string, string> Names(string list) => file.GetProperty(list).EnumerateObject().ToDictionary(entry => entry.Name, entry => entry.Value.GetString()!);
    }

    public static SculptBook Installed { get; } = new(GameData.Installed.Read<JsonElement>("footballer/sculpt.json"));

    public IEnumerable<string> Names => parts.Keys;

    /// <summary>The name under which a part is kept; null if there is none.</summary>
    public string? Find(string? name)
    {
        if (name == null) return null;
        if (aliases.TryGetValue(name, out var real)) name = real;
        return parts.ContainsKey(name) ? name : null;
    }

    /// <summary>The beard that comes with a user's face; null for most.</summary>
    public string? BeardOn(string? face) => face == null ? null : beards.GetValueOrDefault(face);

    public PieceRecipe[] this[string name] => parts[name];

    /// <summary>A piece by "part/number".</summary>
    public PieceRecipe Piece(string address)
    {
        var slash = address.IndexOf('/');
        return parts[address[..slash]][int.Parse(address.AsSpan(slash + 1))];
    }
}
