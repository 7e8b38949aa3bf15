using System.Text.Json.Serialization;

namespace Vesk.Content.Sound.Scores;

/// <summary>A piece of music as it is written down.</summary>
sealed record Piece
{
    [JsonIgnore] public string Name { get; init; } = "";
    public string Use { get; init; } = "";
    public double Bpm { get; init; }

    /// <summary>Steps in a bar of four beats.</summary>
    public int Grid { get; init; } = 16;

    /// <summary>Every second sixteenth is late by this part of a step.</summary>
    public double Swing { get; init; }
    public string Key { get; init; } = "";

    /// <summary>How far some tracks give way to the kick drum.</summary>
    public float Duck { get; init; }

    /// <summary>Seconds in which the room falls silent, and how quickly its treble does.</summary>
    public double Room { get; init; } = 1.3;
    public float Damp { get; init; } = .35f;

    /// <summary>How loud the whole is, in LUFS.</summary>
    [JsonPropertyName("db")] public double Loudness { get; init; } = -20;

    /// <summary>Decibels of bass, middle and treble.</summary>
    [JsonPropertyName("eq")] public double[] Equaliser { get; init; } = [0, 0, 0];

    /// <summary>Names of the sections that are played once, and of those that repeat for ever.</summary>
    public string Intro { get; init; } = "";
    public string Form { get; init; } = "";
    public Dictionary<string, Track> Band { get; init; } = [];
    public Dictionary<string, Dictionary<string, string>> Sections { get; init; } = [];

    /// <summary>The power in each octave from 30 Hz on, in decibels relative to the whole. Used to check the piece.</summary>
    public double[] Octaves { get; init; } = [];

    [JsonIgnore] public int Beat => Grid / 4;
    [JsonIgnore] public double StepSeconds => 60 / Bpm / Beat;
}
