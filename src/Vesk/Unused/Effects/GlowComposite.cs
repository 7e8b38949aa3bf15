/*
 * Adds a glow to the camera's picture, made from the plain and the blurred picture of
 * GlowPrePass.Latest.
 */
namespace Vesk.Effects;

/// <summary>On the main camera: a shine round everything that <see cref="GlowPrePass"/> has seen.</summary>
public sealed class GlowComposite : CameraPass
{
    /// <summary>
    /// Blurred minus plain leaves the light that has spilled over the edges; max keeps the inside
    /// from turning darker.
    /// </summary>
    static readonly Material composite = new(new("Glow", """
        uniform sampler2D _MainTex, _GlowPrePassTex, _GlowBlurredTex;
        uniform float _Intensity;
        vec4 paint() {
            vec4 c = texture(_MainTex, texCoord);
            vec3 shine = max(texture(_GlowBlurredTex, texCoord).rgb - texture(_GlowPrePassTex, texCoord).rgb, 0.0);
            return vec4(c.rgb + shine * _Intensity, c.a);
        }
        """));

    public float Intensity { get; set; } = 2;

    protected override void Draw(CameraPicture picture)
    {
        // Without a prepass the picture stays as it is.
        if (GlowPrePass.Latest is not { } source) return;
        // The picture is both read and drawn to, so the shader reads a copy.
        composite.Texture = picture.Copy();
        composite.Set("_GlowPrePassTex", source.Picture);
        composite.Set("_GlowBlurredTex", source.Blurred);
        composite.Set("_Intensity", Intensity);
        picture.Draw(composite);
    }
}
