using System.Text.Json.Serialization;

namespace Vesk.Content.Sound.Scores;

/// <summary>What the signs of a track's text stand for.</summary>
[JsonConverter(typeof(JsonStringEnumConverter<TrackKind>))]
enum TrackKind { Drum, Chord, Tone, Tune }

/// <summary>One player of the band.</summary>
sealed record Track
{
    [JsonPropertyName("ins")] public string Instrument { get; init; } = "";
    [JsonPropertyName("as")] public TrackKind Kind { get; init; }

    /// <summary>The note of a drum, or the middle of where chords and tones lie.</summary>
    [JsonPropertyName("at")] public int Centre { get; init; } = 60;
    [JsonPropertyName("db")] public double Decibels { get; init; }
    public double Pan { get; init; }
    [JsonPropertyName("rev")] public float? Room { get; init; }
    public float Echo { get; init; }

    /// <summary>Gives way to the kick drum.</summary>
    public bool Duck { get; init; }

    /// <summary>Seconds between the strings of a chord.</summary>
    public double Strum { get; init; }

    /// <summary>Additional voices, each this many steps of the scale away.</summary>
    [JsonPropertyName("harm")] public int[] Harmony { get; init; } = [];

    /// <summary>The part of its length for which a note sounds.</summary>
    public double Gate { get; init; } = .92;
}
