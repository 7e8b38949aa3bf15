/*
 * Draws all particles of a system with one atlas call. LateUpdate asks for a redraw while there
 * are any, Overhang tells how far they reach, and Paint fills one matrix, source rectangle and
 * colour per particle. ToHere and SizeHere bring those that stay in the world into this
 * rectangle's space.
 */
using System.Numerics;
using SkiaSharp;

namespace Kiln;

/// <summary>Paints particles on a canvas.</summary>
sealed class ParticleGraphic : Graphic
{
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear);

    readonly ParticleSystem system;
    readonly SKPaint paint = new();
    bool wasEmpty = true;

    public ParticleGraphic(ParticleSystem system)
    {
        this.system = system;
        TakesTouches = false;
        if (system.Effect.Glows) paint.BlendMode = SKBlendMode.Plus;
    }

    /// <summary>Particles fly beyond the rectangle.</summary>
    internal override float Overhang
    {
        get
        {
            var reach = 0f;
            foreach (ref readonly var particle in system.Particles)
            {
                var at = ToHere(particle.Position);
                // Adds the full size, not half, which leaves room for the corners of a turned
                // square picture.
                reach = MathF.Max(reach, MathF.Max(MathF.Abs(at.X), MathF.Abs(at.Y)) + particle.SizeIn(system.Effect) * SizeHere);
            }
            return reach;
        }
    }

    internal override void Paint(UiPainter painter)
    {
        var particles = system.Particles;
        if (particles.IsEmpty) return;
        var image = ParticlePictures.ImageOf(system.Effect);
        // Scale per image pixel: with an image 64 pixels wide, a particle of size 16 is drawn at
        // 0.25.
        var size = SizeHere / image.Width;
        var (places, parts, colors) = (new SKRotationScaleMatrix[particles.Length], new SKRect[particles.Length], new SKColor[particles.Length]);
        for (var i = 0; i < particles.Length; i++)
        {
            ref readonly var particle = ref particles[i];
            var at = ToHere(particle.Position);
            var color = particle.ColorIn(system.Effect) * system.Tint * Color;
            parts[i] = new(0, 0, image.Width, image.Height);
            // Skia's y points down, so y and the turn change sign.
            places[i] = SKRotationScaleMatrix.Create(particle.SizeIn(system.Effect) * size, -particle.Turn * MathF.PI / 180, at.X, -at.Y, image.Width / 2f, image.Height / 2f);
            colors[i] = UiPainter.Plain(color.WithAlpha(color.A * painter.Alpha));
        }
        // Modulate multiplies the image by each particle's colour; the paint's blend mode decides
        // how the result meets the canvas.
        painter.Target.DrawAtlas(image, parts, places, colors, SKBlendMode.Modulate, smooth, paint);
    }

    protected override void LateUpdate()
    {
        // Redraws once more after the last particle has gone, or it would stay visible.
        if (system.Count == 0 && wasEmpty) return;
        wasEmpty = system.Count == 0;
        Redraw();
    }

    Vector3 ToHere(Vector3 position) => system.Effect.StaysInWorld ? Transform.WorldToLocal(position) : position;

    /// <summary>Undoes the canvas's scale for particles that stay in the world, whose size already includes it.</summary>
    float SizeHere => system.Effect.StaysInWorld && Transform.WorldScale.X is not 0 and var scale ? 1 / scale : 1;
}
