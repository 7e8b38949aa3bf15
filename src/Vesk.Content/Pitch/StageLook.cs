using System.Text.Json;
using Kiln;
using Vesk.Contract;
using Vesk.Town;

namespace Vesk.Content;

/// <summary>Measures and colours of the inside of a stadium.</summary>
sealed class StageLook
{
    static readonly JsonElement measures = GameData.Installed.Read<JsonElement>("world/inside.json");
    static readonly JsonElement palettes = GameData.Installed.Read<JsonElement>("world/palettes.json");

    static readonly JsonElement areas = GameData.Installed.Read<JsonElement>("world/stadiums.json").GetProperty("areas");

    readonly JsonElement colors;
    readonly JsonElement? area;

    public StageLook(Daytime time, ASSOCIATION_AREA area = ASSOCIATION_AREA.None)
    {
        Time = time;
        colors = palettes.GetProperty("inside").GetProperty(time.ToString().ToLowerInvariant());
        this.area = NameOf(area) is { } name ? areas.GetProperty(name) : null;
    }

    public Daytime Time { get; }

    /// <summary>Between the tiers.</summary>
    public Color Wall => area is { } own ? Kiln.Color.Lerp(Read(own, "second"), CrowdGround, 0.25f) : Kiln.Color.Hex("12805A");

    /// <summary>Of the tiers.</summary>
    public Color Edge => area is { } own ? Kiln.Color.Lerp(Read(own, "accent"), Kiln.Color.White, 0.35f) : Kiln.Color.Hex("9FD8F2");

    public static float Pitch(string name) => measures.GetProperty("pitch").GetProperty(name).GetSingle();

    /// <summary>Half its width, and how deep it is.</summary>
    public static (float HalfWidth, float Depth) Box(string name) => measures.GetProperty("pitch").GetProperty(name) is var box ? (box[0].GetSingle(), box[1].GetSingle()) : default;

    public static float Goal(string name) => measures.GetProperty("goal").GetProperty(name).GetSingle();

    public static float Boards(string name) => measures.GetProperty("boards").GetProperty(name).GetSingle();

    public static Color[] Crowd(string name) => [.. palettes.GetProperty("crowd").GetProperty(name).EnumerateArray().Select(color => Tokens.ToColor(color.GetString()!))];

    public static Color CrowdGround => Tokens.ToColor(palettes.GetProperty("crowd").GetProperty("ground").GetString()!);

    public Color Color(string name) => Tokens.ToColor(colors.GetProperty(name).GetString()!);

    public Color[] Colors(string name) => [.. colors.GetProperty(name).EnumerateArray().Select(color => Tokens.ToColor(color.GetString()!))];

    static Color Read(JsonElement from, string name) => Tokens.ToColor(from.GetProperty(name).GetString()!);

    static string? NameOf(ASSOCIATION_AREA area) => area switch
    {
        ASSOCIATION_AREA.AFC_OFC => "Asia",
        ASSOCIATION_AREA.UEFA => "Europe",
        ASSOCIATION_AREA.CONMEBOL => "SouthAmerica",
        ASSOCIATION_AREA.CONCACAF => "NorthAmerica",
        ASSOCIATION_AREA.CAF => "Africa",
        _ => null
    };
}
