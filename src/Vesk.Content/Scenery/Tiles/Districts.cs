using System.Text.Json;
using Kiln;
using Vesk.Town;

namespace Vesk.Content.Scenery;

/// <summary>How each kind of quarter is built and coloured: that says more about a town than any detail.</summary>
/// <param name="Land">Its paving; alpha: how much of the blocks is lawn.</param>
/// <param name="Window">Half the width of a window as a share of its bay.</param>
sealed record District(Neighbourhood Neighbourhood, Color Land, Color[] Walls, Color[] PitchedRoofs, Color[] FlatRoofs, float Window, float RoofSteepness);

static class Districts
{
    static readonly District[] all = Read();

    public static District Of(Neighbourhood neighbourhood) => all[(int)neighbourhood];

    static District[] Read()
    {
        var colors = GameData.Installed.Read<JsonElement>("world/palettes.json").GetProperty("map");
        var numbers = GameData.Installed.Read<JsonElement>("world/town.json").GetProperty("districts");
        var land = Tokens.ToColor(colors.GetProperty("day").GetProperty("land").GetString()!);
        return [.. Enum.GetValues<Neighbourhood>().Select(neighbourhood =>
        {
            var name = char.ToLowerInvariant(neighbourhood.ToString()[0]) + neighbourhood.ToString()[1..];
            var palette = colors.GetProperty("districts").GetProperty(name);
            var style = numbers.GetProperty(name);
            Color[] List(string list) => [.. palette.GetProperty(list).EnumerateArray().Select(color => Tokens.ToColor(color.GetString()!))];
            return new District(neighbourhood, Color.Lerp(land, List("wall")[0], 0.25f).WithAlpha(style.GetProperty("lawn").GetSingle()), List("wall"), List("pitchedRoof"), List("flatRoof"),
                Window(style), style.GetProperty("roofSteep").GetSingle());
        })];
    }

    static float Window(JsonElement style) => style.GetProperty("window") is { ValueKind: JsonValueKind.Number } number ? number.GetSingle() : 0.4f;
}
