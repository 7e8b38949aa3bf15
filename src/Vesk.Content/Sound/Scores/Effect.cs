using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vesk.Content.Sound.Scores;

/// <summary>A short sound: a few notes, struck at given times.</summary>
sealed record Effect
{
    [JsonIgnore] public string Name { get; init; } = "";
    public string Use { get; init; } = "";
    [JsonPropertyName("ms")] public int Milliseconds { get; init; }

    /// <summary>How loud its loudest moment is, in LUFS.</summary>
    [JsonPropertyName("db")] public double Loudness { get; init; }

    /// <summary>How much of it goes into the room, and after how many seconds the room falls silent.</summary>
    [JsonPropertyName("rev")] public float ToRoom { get; init; }
    public double Room { get; init; } = .7;

    /// <summary>0 is the most important; 255 gives way to everything.</summary>
    public int Priority { get; init; } = 160;
    public bool Loop { get; init; }

    /// <summary>Heard so often that it sounds a little different each time.</summary>
    public bool Varies { get; init; }
    public Stroke[] Hits { get; init; } = [];
    public double[] Octaves { get; init; } = [];

    /// <summary>Written as a row: milliseconds, instrument, note, length in milliseconds, velocity, place between the loudspeakers.</summary>
    [JsonConverter(typeof(StrokeReader))]
    public readonly record struct Stroke(int Milliseconds, string Instrument, int Pitch, int Length, double Velocity, double Pan);

    sealed class StrokeReader : JsonConverter<Stroke>
    {
        public override Stroke Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            var row = JsonElement.ParseValue(ref reader);
            return new(row[0].GetInt32(), row[1].GetString()!, Pitches.Parse(row[2].GetString()!), row[3].GetInt32(), row[4].GetDouble(),
                row.GetArrayLength() > 5 ? row[5].GetDouble() : 0);
        }

        public override void Write(Utf8JsonWriter writer, Stroke value, JsonSerializerOptions options) => throw new NotSupportedException();
    }
}
