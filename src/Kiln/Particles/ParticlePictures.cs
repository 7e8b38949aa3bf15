/*
 * Makes the material or image for an effect on first request and hands out the same one from then
 * on. The weak tables compare by reference, so two equal effects get separate entries, and an
 * entry doesn't keep its effect alive. Effects without a picture use SoftDisc.
 */
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Kiln;

/// <summary>Materials and images for particle effects, one per effect.</summary>
static class ParticlePictures
{
    const int Size = 64;

    static readonly ConditionalWeakTable<ParticleEffect, Material> materials = [];
    static readonly ConditionalWeakTable<ParticleEffect, SKImage> images = [];

    public static Picture SoftDisc { get; } = SkiaPictures.Bitmap(SkiaPictures.Draw(new(Size, Size), static (canvas, area) =>
    {
        // Fades from white in the middle to nothing at half the width, so the corners of the
        // square stay empty.
        using var shader = SKShader.CreateRadialGradient(new(area.MidX, area.MidY), area.Width / 2, [SKColors.White, new SKColor(255, 255, 255, 0)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawRect(area, paint);
    }).ToImage(Size, Size));

    /// <summary>Plain shaders with fog per corner, so only one variant with fog is compiled: particles are small against any fog.</summary>
    static readonly Shader soft = Like(Shaders.Transparent), glowing = Like(Shaders.Glowing);

    public static Material MaterialOf(ParticleEffect effect) => materials.GetValue(effect, static effect =>
        new(effect.Glows ? glowing : soft, "Particles") { Texture = Texture.From(effect.Picture ?? SoftDisc) });

    public static SKImage ImageOf(ParticleEffect effect) => images.GetValue(effect, static effect =>
    {
        var picture = effect.Picture ?? SoftDisc;
        // Rounds up so that a fractional size loses no edge: 10.2 becomes 11 pixels.
        return picture.ToImage((int)MathF.Ceiling(picture.Width), (int)MathF.Ceiling(picture.Height));
    });

    static Shader Like(Shader shader) => new(shader.Name + " particles", shader.Code) { Blend = shader.Blend, Cull = shader.Cull, Defaults = shader.Defaults, HasFogAtCorners = true };
}
