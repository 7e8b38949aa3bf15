using System.Numerics;
using System.Text.Json;
using Kiln;
using Vesk.Town;

namespace Vesk.Content.Arena;

/// <summary>Colours and measures of one stadium at some time of day.</summary>
sealed class ArenaLook
{
    static readonly JsonElement measures = GameData.Installed.Read<JsonElement>("world/inside.json");
    static readonly JsonElement areas = GameData.Installed.Read<JsonElement>("world/stadiums.json").GetProperty("areas");

    readonly JsonElement light;

    /// <param name="level">"Lv1" to "Lv6", or "Real".</param>
    /// <param name="area">"Asia" and so on; "Neutral" for a stadium that belongs to no area.</param>
    public ArenaLook(string level, string area, TimeOfDay time)
    {
        (Stage, Area) = (new(time), area);
        light = measures.GetProperty("light").GetProperty(time.ToString().ToLowerInvariant());
        var form = measures.GetProperty("levels").EnumerateArray().First(entry => entry.GetProperty("name").GetString() == level);
        Tiers = [.. form.GetProperty("rows").EnumerateArray().Select(rows => rows.GetInt32())];
        Roof = form.GetProperty("roof").GetSingle();
        Masts = form.GetProperty("masts").GetInt32();
        Second = Color.Lerp(Tokens.ToColor(areas.GetProperty(area).GetProperty("second").GetString()!), Color.White, 0.12f);
        Accent = Color.Lerp(Tokens.ToColor(areas.GetProperty(area).GetProperty("accent").GetString()!), Color.White, 0.35f);
    }

    public StageLook Stage { get; }
    public string Area { get; }

    /// <summary>Rows per tier, from the bottom up.</summary>
    public int[] Tiers { get; }

    /// <summary>How many metres the roof reaches inwards; 0 if there is none.</summary>
    public float Roof { get; }

    public int Masts { get; }
    public Color Accent { get; }

    /// <summary>The stronger colour of the area.</summary>
    public Color Second { get; }

    /// <summary>Whether a game is played in it: the crowd is toned down, and no pool of light falls on the middle.</summary>
    public bool IsPlayedIn { get; init; }

    /// <summary>How strongly the crowd is tinted green.</summary>
    public float Calm => Share("calm") + (IsPlayedIn ? 0.2f : 0);

    public float Pool => IsPlayedIn ? 0 : Share("pool");
    public Color Tint => Stage.Color("tint");

    /// <summary>Lit by floodlight, so that skin keeps its colour at night.</summary>
    public Color PeopleTint => Color.Lerp(Tint, Color.White, Share("people"));
    public Color[] Sky => Stage.Colors("sky");
    public Color Horizon => Sky[^1];

    public Color Light(string name) => Tokens.ToColor(light.GetProperty(name).GetString()!);

    public float Share(string name) => light.GetProperty(name).GetSingle();

    public static float Number(string group, string name) => measures.GetProperty(group).GetProperty(name).GetSingle();

    public static Vector3 Point(string group, string name) => ToPoint(measures.GetProperty(group).GetProperty(name));

    public static JsonElement Measures(string group) => measures.GetProperty(group);

    public static Vector3 ToPoint(JsonElement numbers) => new(numbers[0].GetSingle(), numbers[1].GetSingle(), numbers[2].GetSingle());
}
