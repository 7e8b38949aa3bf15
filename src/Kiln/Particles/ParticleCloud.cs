/*
 * Simulates an effect's particles as structs in one list. Emit creates them at a steady rate and
 * in bursts, placed by the emitter's matrix; Move ages and moves them and drops those whose life
 * is over. Random draws come from one seeded generator, so the same seed and the same calls give
 * the same particles.
 */
using System.Numerics;

namespace Kiln;

/// <summary>The living particles of one emitter.</summary>
sealed class ParticleCloud(ParticleEffect effect, int seed)
{
    readonly List<Particle> particles = [];
    readonly Random random = new(seed);
    float owed;

    public int Count => particles.Count;

    /// <summary>
    /// A view straight into the list's storage: finish with it before the next Emit, Move or Clear.
    /// </summary>
    public ReadOnlySpan<Particle> Particles => System.Runtime.InteropServices.CollectionsMarshal.AsSpan(particles);

    public void Clear()
    {
        particles.Clear();
        owed = 0;
    }

    /// <summary>Emits what is due between two times, in seconds since the current loop began.</summary>
    public void Emit(float from, float to, in Matrix4x4 place)
    {
        // Fractions carry over: at a rate of 20 and steps of 0.016 s, each adds 0.32, so the
        // fourth reaches 1.28, emits one and keeps 0.28.
        for (owed += effect.Rate * (to - from); owed >= 1; owed--) Add(place);
        foreach (var burst in effect.Bursts)
            if (burst.Time >= from && burst.Time < to)
                for (var i = 0; i < burst.Count; i++) Add(place);
    }

    public void Move(float seconds)
    {
        // Stops at zero, or a long step would reverse the motion: drag 3 over 0.5 s would give
        // -0.5.
        var slower = MathF.Max(0, 1 - effect.Drag * seconds);
        // Runs backwards so that the last particle, moved into a dead one's slot, has already had
        // its step.
        for (var i = particles.Count - 1; i >= 0; i--)
        {
            var particle = particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
            {
                particles[i] = particles[^1];
                particles.RemoveAt(particles.Count - 1);
                continue;
            }
            particle.Velocity = particle.Velocity * slower + effect.Gravity * particle.Scale * seconds;
            particle.Position += particle.Velocity * seconds;
            particle.Turn += particle.Spin * seconds;
            particles[i] = particle;
        }
    }

    void Add(in Matrix4x4 place)
    {
        if (particles.Count >= effect.MaxParticles) return;
        var (from, way) = Begin();
        // Only the x axis is measured, so size and gravity treat the emitter's scale as uniform.
        var scale = Vector3.TransformNormal(Vector3.UnitX, place).Length();
        particles.Add(new()
        {
            Position = Vector3.Transform(from, place),
            Velocity = Vector3.TransformNormal(way, place) * effect.Speed.Pick(random),
            Life = MathF.Max(0.001f, effect.Life.Pick(random)),
            Size = effect.Size.Pick(random) * scale,
            Scale = scale,
            Turn = effect.Turn.Pick(random),
            Spin = effect.Spin.Pick(random),
            Color = effect.Colors[random.Next(effect.Colors.Length)]
        });
    }

    (Vector3 From, Vector3 Way) Begin()
    {
        switch (effect.Shape)
        {
            case ParticleShape.Ball:
                var way = AnyWay();
                // The cube root fills the volume evenly: a draw of 0.125 lands at half the radius,
                // which encloses an eighth of the ball. The disc below needs a square root for the
                // same reason.
                return (way * effect.Radius * MathF.Cbrt(random.NextSingle()), way);
            case ParticleShape.Disc:
                var (sin, cos) = MathF.SinCos(random.NextSingle() * MathF.Tau);
                return (new Vector3(sin, cos, 0) * effect.Radius * MathF.Sqrt(random.NextSingle()), new(sin, cos, 0));
            case ParticleShape.Box:
                return (new Vector3(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f, random.NextSingle() - 0.5f) * effect.BoxSize, UpwardWay());
            default:
                return (default, UpwardWay());
        }
    }

    Vector3 AnyWay()
    {
        // Bands of equal height on a sphere have equal area, so an even height gives even
        // directions.
        var y = random.NextSingle() * 2 - 1;
        var (sin, cos) = MathF.SinCos(random.NextSingle() * MathF.Tau);
        return new(sin * MathF.Sqrt(1 - y * y), y, cos * MathF.Sqrt(1 - y * y));
    }

    Vector3 UpwardWay()
    {
        var (sinTilt, cosTilt) = MathF.SinCos(effect.Spread * MathF.PI / 180 * MathF.Sqrt(random.NextSingle()));
        var (sin, cos) = MathF.SinCos(random.NextSingle() * MathF.Tau);
        return new(sin * sinTilt, cosTilt, cos * sinTilt);
    }
}

struct Particle
{
    public Vector3 Position;
    public Vector3 Velocity;
    public float Age;
    public float Life;
    public float Size;
    public float Scale;
    public float Turn;
    public float Spin;
    public Color Color;

    /// <summary>
    /// Move drops a particle once Age reaches Life, and Life is at least 0.001, so the fraction
    /// stays below 1.
    /// </summary>
    public readonly Color ColorIn(ParticleEffect effect) => effect.ColorOverLife.Length == 0 ? Color : Color * effect.ColorOverLife.At(Age / Life);

    public readonly float SizeIn(ParticleEffect effect) => effect.SizeOverLife.Length == 0 ? Size : Size * effect.SizeOverLife.At(Age / Life);
}
