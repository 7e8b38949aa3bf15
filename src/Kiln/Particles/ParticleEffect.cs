using System.Numerics;

namespace Kiln;

public enum ParticleShape
{
    /// <summary>From one point, within <see cref="ParticleEffect.Spread"/> of the emitter's up direction.</summary>
    Cone,

    /// <summary>From anywhere within the radius, in all directions.</summary>
    Ball,

    /// <summary>From a flat disc, outwards in its plane.</summary>
    Disc,

    /// <summary>From anywhere in a box, upwards within the spread.</summary>
    Box
}

/// <summary>
/// Describes particles: how they are emitted, how they move and how they fade. Lengths are in metres, or in canvas units on a canvas,
/// and scale with the emitter.
/// </summary>
public sealed record ParticleEffect
{
    /// <summary>Seconds of emission, after which it ends or starts again.</summary>
    public float Duration { get; init; } = 1;

    public bool Loops { get; init; }

    /// <summary>Seconds before the first particles.</summary>
    public float Delay { get; init; }

    /// <summary>Particles per second.</summary>
    public float Rate { get; init; }

    /// <summary>Emitted all at once, in each loop.</summary>
    public ParticleBurst[] Bursts { get; init; } = [];

    /// <summary>The maximum number alive at a time.</summary>
    public int MaxParticles { get; init; } = 500;

    public ParticleShape Shape { get; init; }
    public float Radius { get; init; }
    public Vector3 BoxSize { get; init; }

    /// <summary>In degrees off the emitter's up.</summary>
    public float Spread { get; init; } = 25;

    public FloatRange Life { get; init; } = 1;
    public FloatRange Speed { get; init; } = 1;
    public FloatRange Size { get; init; } = 1;

    /// <summary>Initial rotation in degrees; <see cref="Spin"/> is in degrees per second.</summary>
    public FloatRange Turn { get; init; }

    public FloatRange Spin { get; init; }

    /// <summary>Velocity gained per second.</summary>
    public Vector3 Gravity { get; init; }

    /// <summary>The fraction of its speed lost per second.</summary>
    public float Drag { get; init; }

    /// <summary>Each particle gets one at random.</summary>
    public Color[] Colors { get; init; } = [Color.White];

    /// <summary>Colour factor over the life, from 0 to 1.</summary>
    public Keyframe<Color>[] ColorOverLife { get; init; } = [new(0, Color.White), new(0.7f, Color.White), new(1, Color.Clear)];

    public Keyframe<float>[] SizeOverLife { get; init; } = [new(0, 1)];

    /// <summary>Null means a soft disc.</summary>
    public Picture? Picture { get; init; }

    /// <summary>Whether they add their light to what is behind them.</summary>
    public bool Glows { get; init; }

    /// <summary>Whether emitted particles stay behind when the emitter moves.</summary>
    public bool StaysInWorld { get; init; }
}

public readonly record struct ParticleBurst(float Time, int Count);
