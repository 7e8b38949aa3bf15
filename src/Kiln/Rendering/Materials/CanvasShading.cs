/*
 * Runs a material's shader over content painted on a Skia canvas. Paint has the content drawn into
 * an offscreen picture, combines that picture and the material's values into a Skia shader, and
 * fills the area with it. A shader's code is compiled between Start and End when it is first
 * needed, and the outcome is kept per Shader object, failures included. If the code doesn't
 * compile, the content is painted directly, without the effect.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Kiln;

/// <summary>Paints things on canvases through materials whose shader was made by <see cref="Shader.ForCanvas"/>.</summary>
static partial class CanvasShading
{
    /// <summary>
    /// Skia's colours are premultiplied, but the shader's code gets them straight: half transparent
    /// red arrives as (0.5, 0, 0, 0.5) and is returned as (1, 0, 0, 0.5). The lower limit of 0.004
    /// avoids dividing by zero where alpha is 0.
    /// </summary>
    const string Start = """
        uniform shader _MainTex;
        uniform float4 area;
        uniform float seconds;

        half4 picture(float2 at) {
            half4 c = _MainTex.eval(at);
            return half4(c.rgb / max(c.a, 0.004), c.a);
        }

        """;

    /// <summary>
    /// The shader's code must define paint, which gets 0, 0 at the area's upper left corner and 1,
    /// 1 at the lower right. Its straight colour is premultiplied again for Skia.
    /// </summary>
    const string End = """

        half4 main(float2 place) {
            half4 c = paint((place - area.xy) / area.zw);
            return half4(c.rgb * c.a, c.a);
        }
        """;

    /// <summary>
    /// The table doesn't keep its shaders alive: an entry goes when its shader is collected.
    /// </summary>
    static readonly ConditionalWeakTable<Shader, Translated> known = [];

    /// <param name="area">The area to cover, in the canvas's current coordinates.</param>
    /// <param name="content">Paints what the shader reads as its picture, into the same area.</param>
    public static void Paint(SKCanvas target, Material material, SKRect area, Action<SKCanvas> content)
    {
        if (area.Width <= 0 || area.Height <= 0) return;
        if (known.GetValue(material.Shader, Translate).Effect is not { } effect)
        {
            content(target);
            return;
        }
        using var picture = PixelsOf(target, area, content);
        using var shader = ShaderOf(effect, material, area, picture);
        using var paint = new SKPaint { Shader = shader };
        target.DrawRect(area, paint);
    }

    static SKShader ShaderOf(SKRuntimeEffect effect, Material material, SKRect area, SKImage picture)
    {
        using var uniforms = new SKRuntimeEffectUniforms(effect);
        // The uniforms are found in the code's text: "uniform float3 tint;" gives size 3 and sets
        // the first three numbers, while "uniform float glow;" has an empty size and takes X
        // alone.
        foreach (Match match in Uniform().Matches(material.Shader.Code))
        {
            var (size, name) = (match.Groups[1].Value, match.Groups[2].Value);
            var value = material.GetVector(name);
            float[] numbers = [value.X, value.Y, value.Z, value.W];
            if (size == "") uniforms[name] = value.X;
            else uniforms[name] = numbers[..int.Parse(size)];
        }
        uniforms["area"] = new[] { area.Left, area.Top, area.Width, area.Height };
        // Starting again every 3600 keeps the number small enough for a float to show fine steps.
        uniforms["seconds"] = (float)(Time.Now % 3600);
        using var children = new SKRuntimeEffectChildren(effect);
        // Only the material's own values are asked here, so a default texture of the shader
        // doesn't displace the painted content.
        using var main = Unit(material.Values.GetTexture("_MainTex")?.ToImage() ?? picture, SKShaderTileMode.Clamp);
        children["_MainTex"] = main;
        foreach (var name in effect.Children.Where(name => name != "_MainTex"))
            children[name] = Unit((material.GetTexture(name) ?? Texture.Missing).ToImage()!, SKShaderTileMode.Repeat);
        return effect.ToShader(uniforms, children);
    }

    /// <summary>Shaders see pictures from 0, 0 to 1, 1.</summary>
    static SKShader Unit(SKImage image, SKShaderTileMode tiles) =>
        image.ToShader(tiles, tiles, new SKSamplingOptions(SKFilterMode.Linear), SKMatrix.CreateScale(1f / image.Width, 1f / image.Height));

    static SKImage PixelsOf(SKCanvas target, SKRect area, Action<SKCanvas> content)
    {
        var matrix = target.TotalMatrix;
        // The length of the transformed x axis is right under rotation too: a ScaleX of 0 with a
        // SkewY of 2 gives 2, so an area 100 wide gets 200 pixels.
        var scale = MathF.Max(new Vector2(matrix.ScaleX, matrix.SkewY).Length(), 0.01f);
        var info = new SKImageInfo(Math.Clamp((int)MathF.Ceiling(area.Width * scale), 1, 2048), Math.Clamp((int)MathF.Ceiling(area.Height * scale), 1, 2048), SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = target.Context is { } context ? SKSurface.Create(context, true, info) : SKSurface.Create(info);
        surface.Canvas.Clear(SKColors.Transparent);
        // Uses the rounded and limited size instead of scale, so that the content fills the
        // picture exactly: 3000 pixels' worth is squeezed into 2048.
        surface.Canvas.Scale(info.Width / area.Width, info.Height / area.Height);
        surface.Canvas.Translate(-area.Left, -area.Top);
        content(surface.Canvas);
        return surface.Snapshot();
    }

    static Translated Translate(Shader shader)
    {
        var effect = SKRuntimeEffect.CreateShader(Start + shader.Code + End, out var mistakes);
        if (effect == null) Log.Warn($"Canvas shader \"{shader.Name}\" has mistakes: {mistakes}");
        return new(effect);
    }

    [GeneratedRegex(@"\buniform\s+(?:float|half)([234]?)\s+(\w+)\s*;")]
    private static partial Regex Uniform();

    sealed record Translated(SKRuntimeEffect? Effect);
}
