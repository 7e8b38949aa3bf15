using System.Text.Json;

namespace Vesk.Map;

/// <summary>A named place of a list that somebody keeps on the web.</summary>
sealed record TempLocation(int Id, string Unique, string Address, string Name, double Latitude, double Longitude)
{
    public LatLng Place => new(Latitude, Longitude);

    /// <returns>Null if it isn't a list.</returns>
    public static TempLocation[]? FromListJson(string json) =>
        json.AsSpan().TrimStart().StartsWith("[") ? JsonSerializer.Deserialize<TempLocation[]>(json, JsonSerializerOptions.Web) : null;
}
