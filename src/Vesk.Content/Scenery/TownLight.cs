using System.Numerics;
using System.Text.Json;
using Kiln;
using Vesk.Town;

namespace Vesk.Content.Scenery;

/// <summary>The colours of the drawn world at any time of day. All its surfaces read them from <see cref="MaterialValues.Everywhere"/>.</summary>
public sealed class TownLight
{
    static readonly Lazy<Dictionary<string, TownLight>> times = new(static () =>
        GameData.Installed.Read<JsonElement>("world/palettes.json").GetProperty("map").EnumerateObject()
            .Where(time => time.Name != "districts").ToDictionary(time => time.Name, time => new TownLight(time.Value)));

    readonly Dictionary<string, Vector4> values = [];

    TownLight(JsonElement palette)
    {
        foreach (var entry in palette.EnumerateObject())
        {
            if (entry.Value.ValueKind == JsonValueKind.String) values[entry.Name] = Tokens.ToColor(entry.Value.GetString()!);
            else if (entry.Value.ValueKind == JsonValueKind.Number) values[entry.Name] = new(entry.Value.GetSingle());
            else if (entry.Name is "sky" or "hills") TakeList(entry);
        }
    }

    TownLight(TownLight from, TownLight to, float share)
    {
        foreach (var (name, value) in from.values) values[name] = Vector4.Lerp(value, to.values[name], share);
    }

    /// <param name="hour">Of the day, with minutes as a fraction.</param>
    /// <param name="night">From 0 (the light of the hour) to 1 (night).</param>
    public static TownLight At(double hour, float night)
    {
        var (dawn, day, dusk) = (times.Value["dawn"], times.Value["day"], times.Value["dusk"]);
        var light = hour < 12 ? new TownLight(dawn, day, Share(hour, 7, 8)) : new TownLight(day, dusk, Share(hour, 16, 17));
        return night > 0 ? new(light, times.Value["night"], night) : light;
    }

    public Color this[string name] => ToColor(values[name]);

    /// <summary>Whether street lamps are on.</summary>
    public bool HasLamps => Number("lampAlpha") > 0.01f;

    public float Number(string name) => values[name].X;

    /// <summary>The lighting for a camera that looks at the town: some way from the user, everything is in fog.</summary>
    public static Lighting NewLighting() => new() { TowardsSun = new(-0.5f, 0.78f, -0.38f), FogStart = 430, FogEnd = 820, FogDensity = 1, FogCenter = Vector3.Zero };

    /// <summary>Puts everything that is drawn into this light.</summary>
    public void Shine(Lighting lighting)
    {
        var shared = MaterialValues.Everywhere;
        foreach (var name in (ReadOnlySpan<string>)["lawn", "park", "parkStripe", "road", "roadEdge", "path", "shore", "water", "waterDeep", "foam", "glint", "wallShade", "dash"])
            shared.Set("_Town" + char.ToUpperInvariant(name[0]) + name[1..], this[name]);
        shared.Set("_TownShadow", this["shadow"].WithAlpha(Number("shadowAlpha")));
        shared.Set("_TownCloud", new Vector4(0, 0, 0, Number("cloudShade")));
        shared.Set("_TownHouse", this["houseTint"].WithAlpha(Number("dark")));
        shared.Set("_TownLand", Color.Lerp(Color.White, night, Number("dark")));
        shared.Set("_TownTree", this["treeTint"]);
        shared.Set("_TownRim", Color.Lerp(Color.White, this["houseTint"], 0.3f + 0.7f * Number("dark")));
        shared.Set("_TownWindow", this["glass"].WithAlpha(0.75f));
        shared.Set("_TownLitWindow", this["litWindow"].WithAlpha(Number("litShare")));
        shared.Set("_TownLamp", this["lamp"].WithAlpha(Number("lampAlpha")));
        shared.Set("_TownStadium", this["stadiumTint"].WithAlpha(Number("dark")));
        shared.Set("_SkyLow", this["sky0"]).Set("_SkyMiddle", this["sky1"]).Set("_SkyHigh", this["sky2"]).Set("_SkyFog", this["fog"]);
        shared.Set("_HillsFar", this["hills0"]).Set("_HillsNear", this["hills1"]);
        shared.Set("_Cloud", this["cloud"].WithAlpha(Number("cloudAlpha")));
        lighting.FogColor = this["fog"];
    }

    /// <summary>What the paving of a neighbourhood is multiplied by at night.</summary>
    static readonly Color night = new(0.1f, 0.24f, 0.34f);

    void TakeList(JsonProperty list)
    {
        var i = 0;
        foreach (var color in list.Value.EnumerateArray()) values[list.Name + i++] = Tokens.ToColor(color.GetString()!);
    }

    static float Share(double hour, double from, double to) => (float)Math.Clamp((hour - from) / (to - from), 0, 1);

    static Color ToColor(Vector4 value) => new(value.X, value.Y, value.Z, value.W);
}
