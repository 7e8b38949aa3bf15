using System.Text.Json.Serialization;

namespace Vesk.Content.Sound.Synthesis;

/// <summary>Layers that sound together, and what happens to their sum.</summary>
sealed record Instrument
{
    [JsonIgnore] public string Name { get; init; } = "";

    /// <summary>The note by which its loudness is set.</summary>
    [JsonPropertyName("ref")] public int Reference { get; init; } = 60;

    /// <summary>Drums have a frequency of their own, at note 60.</summary>
    [JsonPropertyName("fix")] public double? DrumHz { get; init; }

    /// <summary>How many seconds a struck instrument rings, however short the note.</summary>
    public double? Ring { get; init; }

    /// <summary>Seconds to rise, seconds to sink, the level to sink to, seconds to end.</summary>
    [JsonPropertyName("env")] public float[] Envelope { get; init; } = [.001f, 9, 1, .05f];

    /// <summary>How much of it goes into the room.</summary>
    [JsonPropertyName("rev")] public float Room { get; init; }

    /// <summary>Plays two takes, this far apart.</summary>
    public float Wide { get; init; }

    /// <summary>Hz, cents, seconds to fade in.</summary>
    [JsonPropertyName("vib")] public float[]? Vibrato { get; init; }

    /// <summary>The vowel of a voice: hz, level and sharpness of each band.</summary>
    [JsonPropertyName("form")] public double[][] Vowel { get; init; } = [];
    [JsonPropertyName("lp")] public Tone? LowPass { get; init; }
    [JsonPropertyName("hp")] public double? HighPass { get; init; }
    public float Drive { get; init; }
    public Layer[] Layers { get; init; } = [];

    [JsonIgnore] public bool IsDrum => DrumHz != null;

    /// <summary>How many times a note is played differently before it repeats.</summary>
    [JsonIgnore] public int Takes => IsDrum ? 3 : Layers.Any(layer => layer.Kind is LayerKind.Pluck or LayerKind.Modal) ? 2 : 1;

    /// <summary>The takes played at the same time, where each is placed and how loud it is.</summary>
    [JsonIgnore] public (int Take, double Pan, double Gain)[] Sides => Wide > 0 ? [(0, -Wide, .71), (1, Wide, .71)] : [(0, 0, 1)];

    /// <summary>In decibels, for the reference note. Worked out when it is first played.</summary>
    [JsonIgnore] public double UsualGain { get; set; } = double.NaN;

    public double Frequency(int note) => (DrumHz ?? 440) * Math.Pow(2, (note - (IsDrum ? 60 : 69)) / 12.0);

    /// <summary>A low-pass that follows the note, its velocity, and a sweep in octaves.</summary>
    public sealed record Tone
    {
        public double Hz { get; init; }
        public double Key { get; init; }
        [JsonPropertyName("vel")] public double Velocity { get; init; } = 1;
        [JsonPropertyName("env")] public double Sweep { get; init; }
        [JsonPropertyName("dec")] public double SweepTime { get; init; } = .2;
        public double Q { get; init; } = .7;
    }
}
