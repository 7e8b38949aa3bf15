/*
 * Redraws the camera's picture in two colours, with a shader that mixes them by each pixel's
 * brightness.
 */
namespace Vesk.Effects;

/// <summary>Turns the camera's picture into a chalk drawing on ink: dark areas become chalk.</summary>
public sealed class ColorInversion : CameraPass
{
    /// <summary>
    /// Brightness up to 0.30 gives pure chalk and from 0.46 pure ink, with a smooth change between;
    /// 0.38 mixes both equally.
    /// </summary>
    static readonly Shader usual = new("Colour inversion", """
        uniform sampler2D _MainTex;
        uniform vec4 _Ink, _Chalk;
        vec4 paint() {
            float light = dot(texture(_MainTex, texCoord).rgb, vec3(0.30, 0.59, 0.11));
            return vec4(mix(_Chalk.rgb, _Ink.rgb, smoothstep(0.30, 0.46, light)), 1.0);
        }
        """) { Defaults = new MaterialValues().Set("_MainTex", Texture.White).Set("_Ink", Palette.Ink950).Set("_Chalk", Palette.Chalk50) };

    public Material Material { get; init; } = new(usual);

    protected override void Draw(CameraPicture picture)
    {
        Material.Texture = picture.Copy();
        picture.Draw(Material);
    }
}
