/*
 * Turns the live particles of one system into camera-facing quads drawn as a single batch.
 * DrawList.Fill reads Bounds to cull and Version to notice changes, then calls AddTo. That writes
 * one instance per particle into an array reused between frames.
 */
using System.Numerics;

namespace Kiln;

/// <summary>Draws particles as pictures that face the camera.</summary>
sealed class ParticleRenderer : Renderer
{
    readonly ParticleSystem system;
    Instance[] instances = [];

    public ParticleRenderer(ParticleSystem system)
    {
        this.system = system;
        Material = ParticlePictures.MaterialOf(system.Effect);
    }

    public override Bounds Bounds
    {
        get
        {
            var bounds = Bounds.None;
            var largest = 0f;
            foreach (ref readonly var particle in system.Particles)
            {
                bounds = bounds.With(particle.Position);
                largest = MathF.Max(largest, particle.SizeIn(system.Effect));
            }
            return bounds.Grown(largest).Transformed(system.ToWorld);
        }
    }

    /// <summary>
    /// While particles live, the clock is added so that the draw list's fingerprint changes as time
    /// passes; an empty system causes no redraw by itself.
    /// </summary>
    internal override long Version => system.Count == 0 ? base.Version : base.Version + (long)(Time.Now * 1e6);

    internal override void AddTo(DrawList list)
    {
        var particles = system.Particles;
        if (particles.IsEmpty) return;
        // Grows to twice the need, so 20 particles make room for 40; leftovers past the current
        // count are cut off when the span is handed over.
        if (instances.Length < particles.Length) instances = new Instance[Math.Max(16, particles.Length * 2)];
        var toWorld = system.ToWorld;
        var scale = Vector3.TransformNormal(Vector3.UnitX, toWorld).Length();
        for (var i = 0; i < particles.Length; i++)
        {
            ref readonly var particle = ref particles[i];
            var (sin, cos) = MathF.SinCos(particle.Turn * MathF.PI / 180);
            var size = particle.SizeIn(system.Effect) * scale;
            // Turns the camera's own axes: at 90 degrees, right becomes the camera's up, and up
            // its negative right.
            var (right, up) = ((list.Right * cos + list.Up * sin) * size, (list.Up * cos - list.Right * sin) * size);
            var at = Vector3.Transform(particle.Position, toWorld);
            instances[i] = new(new(right.X, up.X, 0, at.X), new(right.Y, up.Y, 0, at.Y), new(right.Z, up.Z, 0, at.Z), particle.ColorIn(system.Effect) * system.Tint);
        }
        list.Add(this, Meshes.Quad, instances.AsSpan(0, particles.Length));
    }
}
