/*
 * Reads the stadium's measures and colours from two JSON files, which are loaded once and shared
 * by all instances. Measures and crowd colours are static because they are the same at any time of
 * day; an instance holds only the palette of its own time. Names are looked up on each call, and a
 * missing one throws.
 */
using System.Text.Json;
using Kiln;
using Vesk.Town;

namespace Vesk.Content;

/// <summary>Measures and colours of the inside of a stadium.</summary>
sealed class StageLook
{
    static readonly JsonElement measures = GameData.Installed.Read<JsonElement>("world/inside.json");
    static readonly JsonElement palettes = GameData.Installed.Read<JsonElement>("world/palettes.json");

    readonly JsonElement colors;

    /// <summary>
    /// Day becomes the key "day" under "inside"; a time without an entry there makes the
    /// constructor throw.
    /// </summary>
    public StageLook(TimeOfDay time) => (Time, colors) = (time, palettes.GetProperty("inside").GetProperty(time.ToString().ToLowerInvariant()));

    public TimeOfDay Time { get; }

    public static float Pitch(string name) => measures.GetProperty("pitch").GetProperty(name).GetSingle();

    /// <summary>Half its width, and how deep it is.</summary>
    public static (float HalfWidth, float Depth) Box(string name) => measures.GetProperty("pitch").GetProperty(name) is var box ? (box[0].GetSingle(), box[1].GetSingle()) : default;

    public static float Goal(string name) => measures.GetProperty("goal").GetProperty(name).GetSingle();

    public static float Boards(string name) => measures.GetProperty("boards").GetProperty(name).GetSingle();

    public static Color[] Crowd(string name) => [.. palettes.GetProperty("crowd").GetProperty(name).EnumerateArray().Select(color => Tokens.ToColor(color.GetString()!))];

    public static Color CrowdGround => Tokens.ToColor(palettes.GetProperty("crowd").GetProperty("ground").GetString()!);

    public Color Color(string name) => Tokens.ToColor(colors.GetProperty(name).GetString()!);

    public Color[] Colors(string name) => [.. colors.GetProperty(name).EnumerateArray().Select(color => Tokens.ToColor(color.GetString()!))];
}
