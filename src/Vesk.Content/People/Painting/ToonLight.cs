using System.Numerics;
using System.Text.Json;
using Kiln;
using Vesk.Town;

namespace Vesk.Content.People;

/// <summary>The three tones in which everything is drawn: lit, shadow, deep shadow.</summary>
static class ToonLight
{
    // Finer than any step the eye can see.
    const int Steps = 4096;

    static readonly float[] linear = [.. Enumerable.Range(0, Steps + 1).Select(i => ToLinear(i / (float)Steps))];
    static readonly float[] srgb = [.. Enumerable.Range(0, Steps + 1).Select(i => ToSrgb(i / (float)Steps))];
    static readonly (Color Shadow, Color Deep)[] colors = ReadTones();
    static readonly (Vector3 Shadow, Vector3 Deep)[] tones = Array.ConvertAll(colors, pair => (ToLinear(pair.Shadow), ToLinear(pair.Deep)));

    public const float ShadowEdge = 0.08f;
    public const float DeepEdge = -0.42f;

    /// <summary>Points to the light, at the viewer's upper left: x to the left, y up, z towards the viewer.</summary>
    public static Vector3 Direction { get; } = Vector3.Normalize(new(0.45f, 0.75f, 0.62f));

    /// <summary>The light that falls on the very best from behind.</summary>
    public static Color OfStars { get; } = Color.Hex("FFD24A");

    /// <summary>What a surface is multiplied by in the two dark tones.</summary>
    public static (Color Shadow, Color Deep) Tones(ToonKind kind) => colors[(int)kind];

    /// <summary>The colour of a spot whose light is 1 when lit and 0 when in shadow.</summary>
    public static Vector3 Shade(ToonKind kind, Vector3 color, float lit, float shadow)
    {
        var (mild, deep) = tones[(int)kind];
        return Look(srgb, Look(linear, color) * Vector3.Lerp(Vector3.Lerp(deep, mild, shadow), Vector3.One, lit));
    }

    static Vector3 Look(float[] table, Vector3 color)
    {
        var at = Vector3.Clamp(color, Vector3.Zero, Vector3.One) * Steps + new Vector3(0.5f);
        return new(table[(int)at.X], table[(int)at.Y], table[(int)at.Z]);
    }

    static (Color, Color)[] ReadTones()
    {
        var toon = GameData.Installed.Read<JsonElement>("look/tokens.json").GetProperty("scene3d").GetProperty("toon");
        var (cloth, skin, hair) = (Tones("cloth"), Tones("skin"), Tones("hair"));
        return [cloth, skin, skin, hair, hair];

        (Color, Color) Tones(string name) => (Tone(name, "shadow"), Tone(name, "deep"));

        Color Tone(string name, string which) => Color.Hex(toon.GetProperty(name).GetProperty(which).GetString()!);
    }

    static Vector3 ToLinear(Color color) => new(ToLinear(color.R), ToLinear(color.G), ToLinear(color.B));

    static float ToLinear(float value) => value <= 0.04045f ? value / 12.92f : MathF.Pow((value + 0.055f) / 1.055f, 2.4f);

    static float ToSrgb(float value) => value <= 0.0031308f ? value * 12.92f : 1.055f * MathF.Pow(value, 1 / 2.4f) - 0.055f;
}
