using System.Numerics;

namespace Kiln;

public enum ParticleShape
{
    /// <summary>Out of one point, within <see cref="ParticleEffect.Spread"/> round the emitter's up.</summary>
    Cone,

    /// <summary>From anywhere within the radius, to all sides.</summary>
    Ball,

    /// <summary>From a flat disc, outwards on it.</summary>
    Disc,

    /// <summary>From anywhere in a box, upwards within the spread.</summary>
    Box
}

/// <summary>
/// How small pictures fly about: what comes out of the emitter, how it moves and how it fades. Lengths are metres, on a canvas its
/// units; the emitter's own scale makes everything larger.
/// </summary>
public sealed record ParticleEffect
{
    /// <summary>Seconds of giving off; then it ends or begins again.</summary>
    public float Duration { get; init; } = 1;

    public bool Loops { get; init; }

    /// <summary>Seconds before the first ones.</summary>
    public float Delay { get; init; }

    /// <summary>How many a second.</summary>
    public float Rate { get; init; }

    /// <summary>Many at once, in each round.</summary>
    public ParticleBurst[] Bursts { get; init; } = [];

    /// <summary>While there are so many no others come.</summary>
    public int Most { get; init; } = 500;

    public ParticleShape Shape { get; init; }
    public float Radius { get; init; }
    public Vector3 BoxSize { get; init; }

    /// <summary>In degrees off the emitter's up.</summary>
    public float Spread { get; init; } = 25;

    public FloatRange Life { get; init; } = 1;
    public FloatRange Speed { get; init; } = 1;
    public FloatRange Size { get; init; } = 1;

    /// <summary>How each is turned at first, and how fast it turns, in degrees.</summary>
    public FloatRange Turn { get; init; }

    public FloatRange Spin { get; init; }

    /// <summary>What it gains in speed in a second.</summary>
    public Vector3 Gravity { get; init; }

    /// <summary>The share of its speed that it loses in a second.</summary>
    public float Drag { get; init; }

    /// <summary>One of these for each, by chance.</summary>
    public Color[] Colors { get; init; } = [Color.White];

    /// <summary>Multiplied over the life, from 0 to 1.</summary>
    public Key<Color>[] ColorOverLife { get; init; } = [new(0, Color.White), new(0.7f, Color.White), new(1, Color.Clear)];

    public Key<float>[] SizeOverLife { get; init; } = [new(0, 1)];

    /// <summary>None is a soft disc.</summary>
    public Picture? Picture { get; init; }

    /// <summary>Whether they add their light to what is behind them.</summary>
    public bool Glows { get; init; }

    /// <summary>Whether those that are out stay where they are when the emitter moves.</summary>
    public bool StaysInWorld { get; init; }
}

public readonly record struct ParticleBurst(float Time, int Count);
