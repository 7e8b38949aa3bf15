using System.Text.Json;
using Kiln;
using Vesk.Town;

namespace Vesk.Content;

/// <summary>The numbers of the design system, by their place in its file: "color.ink.950", "control.button.L.height".</summary>
static class Tokens
{
    static readonly JsonElement root = GameData.Installed.Read<JsonElement>("look/tokens.json");

    public static JsonElement At(string path)
    {
        var found = root;
        foreach (var part in path.Split('.')) found = found.GetProperty(part);
        return found;
    }

    public static float Number(string path) => At(path).GetSingle();

    public static string Text(string path) => At(path).GetString()!;

    public static Color Color(string path) => ToColor(Text(path));

    public static Color[] Colors(string path) => [.. At(path).EnumerateArray().Select(color => ToColor(color.GetString()!))];

    /// <summary>The file writes alpha first.</summary>
    public static Color ToColor(string text) => Kiln.Color.Hex(text.Length == 9 ? text[3..] + text[1..3] : text);
}
