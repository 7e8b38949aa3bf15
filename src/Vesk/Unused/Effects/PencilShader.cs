/*
 * Redraws the picture between two colours, paper and lead, from its brightness alone: lead lies
 * along edges and in slanting strokes where it is dark.
 */
namespace Vesk.Effects;

/// <summary>The camera's picture as if it were drawn with a pencil.</summary>
public sealed class PencilShader : CameraPass
{
    /// <summary>
    /// The sums across and down are Sobel filters, so their length is the strength of an edge.
    /// Strokes depend on darkness: grey 0.8 gets none, 0.6 (dark 0.4) one direction, 0.2 (dark 0.8)
    /// the crossing one too. Using max keeps the strongest lead instead of adding them up.
    /// </summary>
    static readonly Material pencil = new(new("Pencil", """
        uniform sampler2D _MainTex;
        uniform vec4 _Paper, _Lead;

        float grey(float x, float y) { return dot(texture(_MainTex, texCoord + vec2(x, y) * screen.zw).rgb, vec3(0.30, 0.59, 0.11)); }

        // A line every few pixels.
        float stroke(float along, float width) { return cover(abs(fract(along / 7.0) - 0.5) * 7.0 - width, 1.0); }

        vec4 paint() {
            float across = grey(1.0, -1.0) + 2.0 * grey(1.0, 0.0) + grey(1.0, 1.0) - grey(-1.0, -1.0) - 2.0 * grey(-1.0, 0.0) - grey(-1.0, 1.0);
            float down = grey(-1.0, 1.0) + 2.0 * grey(0.0, 1.0) + grey(1.0, 1.0) - grey(-1.0, -1.0) - 2.0 * grey(0.0, -1.0) - grey(1.0, -1.0);
            float lead = smoothstep(0.15, 0.9, length(vec2(across, down)));
            float dark = 1.0 - grey(0.0, 0.0);
            vec2 at = texCoord * screen.xy;
            lead = max(lead, 0.45 * stroke(at.x + at.y, 2.4 * smoothstep(0.25, 0.8, dark)) * step(0.25, dark));
            lead = max(lead, 0.60 * stroke(at.x - at.y, 2.4 * smoothstep(0.55, 1.0, dark)) * step(0.55, dark));
            return vec4(mix(_Paper.rgb, _Lead.rgb, lead), 1.0);
        }
        """) { Defaults = new MaterialValues().Set("_Paper", Palette.Chalk50).Set("_Lead", Palette.Ink800) });

    protected override void Draw(CameraPicture picture)
    {
        // The shader reads neighbouring pixels, so it works from a copy and not from the picture
        // it draws into.
        pencil.Texture = picture.Copy();
        picture.Draw(pencil);
    }
}
