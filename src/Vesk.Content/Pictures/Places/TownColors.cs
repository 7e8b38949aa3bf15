/*
 * Reads the day or night half of the map palette, chosen once in the constructor. Each lookup
 * parses its JSON value anew and throws for a missing name, so loops do better with a kept copy.
 */
using System.Text.Json;
using Kiln;
using Vesk.Town;

namespace Vesk.Content;

/// <summary>The colours of the map at one time of day.</summary>
sealed class TownColors
{
    readonly JsonElement colors;

    public TownColors(bool night) => colors = GameData.Installed.Read<JsonElement>("world/palettes.json").GetProperty("map").GetProperty(night ? "night" : "day");

    public Color this[string name] => Tokens.ToColor(colors.GetProperty(name).GetString()!);

    public Color[] List(string name) => [.. colors.GetProperty(name).EnumerateArray().Select(color => Tokens.ToColor(color.GetString()!))];

    public float ShadowAlpha => colors.GetProperty("shadowAlpha").GetSingle();
}
