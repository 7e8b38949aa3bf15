using System.Text.Json;

namespace Vesk.Server;

static class GameDataRows
{
    /// <summary>Reads a file that holds records of the contract.</summary>
    public static T ReadRows<T>(this GameData data, string name)
    {
        using var stream = data.Open(name);
        return JsonSerializer.Deserialize<T>(stream, DocumentJson.Options) ?? throw new InvalidDataException($"{name} is empty.");
    }
}
