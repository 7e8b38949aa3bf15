/*
 * Averages several copies of the camera's picture, each sampled a little nearer the middle than
 * the one before, so that the edges smear while the middle stays still. Draw passes the current
 * settings to the material, then paints the result over the picture.
 */
namespace Vesk.Effects;

/// <summary>Stretches the camera's picture outwards from its middle, as speed does.</summary>
public sealed class RadialBlur : CameraPass
{
    static readonly Shader usual = new("Radial blur", """
        uniform sampler2D _MainTex;
        uniform float _SampleCount, _Strength;
        vec4 paint() {
            vec2 way = texCoord - 0.5;
            vec4 sum = vec4(0.0);
            for (float i = 0.0; i < _SampleCount; i++) sum += texture(_MainTex, 0.5 + way * (1.0 - 0.12 * _Strength * i / _SampleCount));
            return sum / _SampleCount;
        }
        """);

    public Material Material { get; init; } = new(usual);

    /// <summary>
    /// Must be 1 or more, since the shader divides by it. With 6 and a strength of 0.5 the last
    /// copy samples at 1 - 0.12 * 0.5 * 5 / 6 = 0.95 of the way from the middle.
    /// </summary>
    public int SampleCount { get; set; } = 6;

    /// <summary>1 enlarges the outermost copy by an eighth.</summary>
    public float Strength { get; set; } = 0.5f;

    protected override void Draw(CameraPicture picture)
    {
        Material.Texture = picture.Copy();
        Material.Set("_SampleCount", SampleCount);
        Material.Set("_Strength", Strength);
        picture.Draw(Material);
    }
}
