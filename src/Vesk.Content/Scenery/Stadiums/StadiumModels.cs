using System.Collections.Concurrent;
using System.Text.Json;
using Kiln;
using Vesk.Contract;
using Vesk.Town;

namespace Vesk.Content.Scenery;

/// <summary>The stadiums on the map, by grade and area. Can be used on any thread; each is made once.</summary>
public static class StadiumModels
{
    static readonly StadiumSize[] sizes =
        [.. GameData.Installed.Read<JsonElement>("world/stadiums.json").GetProperty("grades").Deserialize<StadiumSize[]>(GameData.Json)!.OrderBy(size => size.Grade)];

    static readonly string[] areas = ["Asia", "Europe", "SouthAmerica", "NorthAmerica", "Africa", "Neutral"];

    static readonly ConcurrentDictionary<(int Grade, bool IsFar), Mesh> meshes = new();
    static readonly ConcurrentDictionary<string, Material> materials = new();

    /// <summary>A unit is 0.7 m on the map.</summary>
    public static Mesh Mesh(int grade, bool isFar) => meshes.GetOrAdd((Math.Clamp(grade, 1, sizes.Length), isFar), static key => new StadiumBuilder(sizes[key.Grade - 1], key.IsFar).Build());

    /// <param name="area">As in "StIcon_MotifAsia".</param>
    public static Material Material(string area) => materials.GetOrAdd(area, static area => new(SceneryShaders.Stadium) { Texture = StadiumSkin.Make(area) });

    /// <summary>Makes all that any stadium needs; takes some hundred milliseconds at the first call, so do it on a worker.</summary>
    public static IEnumerable<Material> MakeAll()
    {
        for (var grade = 1; grade <= sizes.Length; grade++) _ = (Mesh(grade, isFar: false), Mesh(grade, isFar: true));
        return [.. areas.Select(Material)];
    }

    /// <summary>The tint that paints a stadium in the colours of its powers.</summary>
    public static Color TintOf(POWER_TYPE_FLAG powers) =>
        powers == (POWER_TYPE_FLAG.Red | POWER_TYPE_FLAG.Blue | POWER_TYPE_FLAG.Yellow) ? Color.Hex("7A3BF0").WithAlpha(0) : Palette.Stadium(powers).Start;

    /// <summary>From its middle to its outermost point, in units of the model.</summary>
    public static float RadiusOf(int grade) => sizes[Math.Clamp(grade, 1, sizes.Length) - 1].HalfLength;

    public static float HeightOf(int grade) => sizes[Math.Clamp(grade, 1, sizes.Length) - 1].Height;
}
