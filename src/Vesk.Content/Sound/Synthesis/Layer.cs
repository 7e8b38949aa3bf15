using System.Text.Json.Serialization;

namespace Vesk.Content.Sound.Synthesis;

[JsonConverter(typeof(JsonStringEnumConverter<LayerKind>))]
enum LayerKind { Osc, Fm, Noise, Pluck, Modal }

[JsonConverter(typeof(JsonStringEnumConverter<WaveForm>))]
enum WaveForm { Sine, Tri, Saw, Pulse }

/// <summary>One of the sounds that make up an instrument's tone. Which settings count depends on its kind.</summary>
sealed record Layer
{
    [JsonPropertyName("k")] public LayerKind Kind { get; init; }
    [JsonPropertyName("lv")] public float Level { get; init; } = 1;

    /// <summary>A factor for the note's frequency.</summary>
    public double Ratio { get; init; } = 1;

    /// <summary>A fixed frequency in place of the note's.</summary>
    public double? Hz { get; init; }

    /// <summary>Pairs of semitones and the seconds in which they shrink to a third.</summary>
    public float[] Glide { get; init; } = [];

    /// <summary>Seconds before it begins, to fade in, and to fall by 60 dB.</summary>
    [JsonPropertyName("t0")] public double Delay { get; init; }
    [JsonPropertyName("at")] public double FadeIn { get; init; }
    [JsonPropertyName("dec")] public double? Decay { get; init; }

    /// <summary>Tremolo: Hz and depth.</summary>
    [JsonPropertyName("am")] public float[]? Tremolo { get; init; }

    // Oscillators
    [JsonPropertyName("w")] public WaveForm Wave { get; init; }
    [JsonPropertyName("pw")] public float PulseWidth { get; init; } = .5f;

    /// <summary>A copy for each entry, detuned by its cents.</summary>
    public float[] Cents { get; init; } = [0];

    /// <summary>How many seconds late a copy may begin at most.</summary>
    public float Scatter { get; init; }

    // Frequency modulation
    [JsonPropertyName("mod")] public double Modulator { get; init; } = 1;
    public float Index { get; init; }
    [JsonPropertyName("idec")] public float IndexDecay { get; init; } = 1;
    [JsonPropertyName("isus")] public float IndexSustain { get; init; }

    // Noise. Frequencies below 20 are multiples of the note's.
    [JsonPropertyName("bp")] public double? BandPass { get; init; }
    [JsonPropertyName("lp")] public double? LowPass { get; init; }
    [JsonPropertyName("hp")] public double? HighPass { get; init; }
    public double Q { get; init; } = .7;
    public double[] Bursts { get; init; } = [0];

    /// <summary>Hands that clap, not quite together.</summary>
    [JsonPropertyName("n")] public int Hands { get; init; } = 1;
    public float Spread { get; init; }

    // Strings
    public float Bright { get; init; }
    [JsonPropertyName("t60")] public double RingTime { get; init; } = 1;
    [JsonPropertyName("pos")] public float PluckedAt { get; init; }

    // Struck things: ratio, level and seconds to fall by 60 dB of each mode.
    public double[][] Modes { get; init; } = [];
}
