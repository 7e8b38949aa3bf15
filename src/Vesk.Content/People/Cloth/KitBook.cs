/*
 * Turns the texture name of a garment into the colours to paint it with. The constructor loads
 * lookup tables from two JSON files, and nothing here changes them afterwards. A lookup starts
 * with special or exact names, goes on to names made of colour words where the garment has them,
 * and ends, except for shoes, with a club name that Between cuts out and Kit resolves.
 */
using System.Text.Json;
using Vesk.Town;

namespace Vesk.Content.People;

/// <summary>Finds clothes by the names of their textures. Unknown names give null.</summary>
sealed class KitBook
{
    const string Player = "_FD_H_";
    const string Keeper = "_GK_H_";

    readonly Dictionary<string, Kit> kits;
    readonly Dictionary<string, Kit> clubs;
    readonly Dictionary<string, ShoeColors> shoes;
    readonly Dictionary<string, GloveColors> gloves;
    readonly Dictionary<string, string> colors;
    readonly string[] keepers;

    public KitBook(GameData data)
    {
        var file = data.Read<JsonElement>("footballer/kits.json");
        kits = Read<Kit>(file, "kits");
        shoes = Read<ShoeColors>(file, "shoes");
        gloves = Read<GloveColors>(file, "gloves");
        colors = Read<string>(file.GetProperty("names"), "colours");
        clubs = Read<Kit>(data.Read<JsonElement>("people/looks.json"), "kits");
        // Kit picks from this list by index and Gloves treats the first entry specially, so the
        // order must not depend on the JSON file or the culture.
        keepers = [.. kits.Keys.Where(name => name.StartsWith("Keeper", StringComparison.Ordinal)).Order(StringComparer.Ordinal)];
    }

    public static KitBook Installed { get; } = new(GameData.Installed);

    public ShirtColors? Shirt(string name)
    {
        if (name == "Default") return kits[name].Shirt;
        // "T_Shirt_X_Tops" gives a one-coloured shirt if X is a known colour name. An unknown X
        // falls through to the club lookup.
        if (Between(name, "T_Shirt_", "_Tops") is { } plain && colors.TryGetValue(plain, out var color))
            return new(color, color, Darker(color), "plain", color);
        return Kit(name, "Tops")?.Shirt;
    }

    public ShortsColors? Shorts(string name)
    {
        if (name == "Default") return kits[name].Shorts;
        if (Between(name, "HalfPants_", "_Pants") is { } plain && colors.TryGetValue(plain, out var color)) return new(color, Darker(color));
        return Kit(name, "Pants")?.Shorts;
    }

    public SocksColors? Socks(string name) => name == "Default" ? kits[name].Socks : Kit(name, "Socks")?.Socks;

    public ShoeColors? Shoes(string name)
    {
        if (name == "Default") return shoes["BaseWhite"];
        if (shoes.TryGetValue(name, out var known)) return known;
        // "BaseWhite_LineGreen_Shoes" is cut to "White_LineGreen" and split into "White" and
        // "Green". Both must be known colour names, and the second also colours the sole.
        if (Between(name, "Base", "_Shoes")?.Split("_Line") is not [var first, var second]) return null;
        return colors.TryGetValue(first, out var upper) && colors.TryGetValue(second, out var line) ? new(upper, line, line) : null;
    }

    public GloveColors? Gloves(string name)
    {
        if (gloves.TryGetValue(name, out var known)) return known;
        // Keepers wear the gloves that go with their shirt.
        return Kit(name, "Glove") is { } kit ? gloves[kit == kits[keepers[0]] ? "Default" : "Lime"] : null;
    }

    /// <summary>
    /// "Turf_FD_H_Tops" with the piece "Tops" yields "Turf", looked up among the clubs first and
    /// then among the general kits.
    /// </summary>
    Kit? Kit(string name, string piece)
    {
        if (Between(name, "", Player + piece) is { } player)
            return clubs.GetValueOrDefault(player) ?? kits.GetValueOrDefault(player);
        if (Between(name, "", Keeper + piece) is { } keeper && (clubs.ContainsKey(keeper) || kits.ContainsKey(keeper)))
            return kits[keepers[StableHash.Of(keeper) % keepers.Length]];
        return null;
    }

    /// <summary>
    /// The length must be strictly greater, so the middle has at least one character and start and
    /// end cannot overlap.
    /// </summary>
    static string? Between(string name, string start, string end) =>
        name.Length > start.Length + end.Length && name.StartsWith(start, StringComparison.Ordinal) && name.EndsWith(end, StringComparison.Ordinal)
            ? name[start.Length..^end.Length]
            : null;

    static string Darker(string color)
    {
        var c = Kiln.Color.Hex(color);
        // Takes a fifth off each channel. The cut to six digits keeps the result in the "#RRGGBB"
        // form that the colour records use.
        return "#" + new Kiln.Color(c.R * 0.8f, c.G * 0.8f, c.B * 0.8f).ToHex()[..6];
    }

    static Dictionary<string, T> Read<T>(JsonElement file, string property) =>
        file.GetProperty(property).Deserialize<Dictionary<string, T>>(GameData.Json)!;
}
