using System.Text.Json;
using SkiaSharp;
using Vesk.Town;

namespace Vesk.Content;

/// <summary>The patterns of shirts as the kits have them, in millimetres on the chest: x from the middle, y down from the collar.</summary>
static class ClothPatterns
{
    static readonly Lazy<Dictionary<string, SKPath>> fronts = new(() =>
    {
        var patterns = GameData.Installed.Read<JsonElement>("footballer/kits.json").GetProperty("patterns");
        return patterns.EnumerateObject().ToDictionary(pattern => pattern.Name, pattern => Join(pattern.Value));
    });

    public static SKPath? Front(string name) => fronts.Value.GetValueOrDefault(name);

    static SKPath Join(JsonElement pattern)
    {
        using var all = new SKPathBuilder();
        if (pattern.TryGetProperty("front", out var parts))
            foreach (var part in parts.EnumerateArray())
            {
                using var path = SKPath.ParseSvgPathData(part.GetString());
                all.AddPath(path);
            }
        return all.Detach();
    }
}
