namespace Vesk.Effects;

/// <summary>Blurs whatever lies behind somebody or something, as a long lens does.</summary>
public sealed class DepthOfFieldEffect : CameraPass
{
    /// <summary>Blurred pictures need few pixels.</summary>
    const int Share = 4;

    const string Focus = """
        uniform sampler2D _MainTex, _DoFTex, _Depths;
        uniform float _FocusDistance, _FocusRange, _BokehRadius;
        float blurAt(vec2 at) { return clamp((metresOf(texture(_Depths, at).r) - _FocusDistance) / _FocusRange, 0.0, 1.0); }
        """;

    // Sharp things must not bleed into the blur beside them, so a pixel counts only as much as it is blurred itself.
    static readonly Material choose = new(new("Depth of field, choice", Focus + """

        vec4 paint() {
            float blur = blurAt(texCoord);
            return vec4(texture(_MainTex, texCoord).rgb * blur, blur);
        }
        """));

    static readonly Material spread = new(new("Depth of field, spread", Focus + """

        vec4 paint() {
            vec4 sum = texture(_MainTex, texCoord);
            for (float i = 0.0; i < 12.0; i++) {
                float turn = i * 2.39996;
                sum += texture(_MainTex, texCoord + vec2(cos(turn), sin(turn)) * sqrt((i + 1.0) / 12.0) * _BokehRadius * vec2(screen.y * screen.z, 1.0));
            }
            return sum / 13.0;
        }
        """));

    static readonly Material combine = new(new("Depth of field", Focus + """

        vec4 paint() {
            vec4 far = texture(_DoFTex, texCoord);
            return vec4(far.rgb / max(far.a, 0.01), blurAt(texCoord) * step(0.01, far.a));
        }
        """) { Blend = Blend.Alpha });

    /// <summary>What stays sharp; if null, <see cref="FocusDistance"/> is used.</summary>
    public Transform? FocusTarget { get; set; }

    public float FocusDistance { get; set; } = 3;

    /// <summary>How many metres behind that everything is fully blurred.</summary>
    public float FocusRange { get; set; } = 6;

    /// <summary>How far a point spreads, as a share of the picture's height.</summary>
    public float BokehRadius { get; set; } = 0.012f;

    protected override void Draw(CameraPicture picture)
    {
        var eye = picture.Camera.Transform;
        var distance = FocusTarget is { } target && target.Actor.IsAlive() ? System.Numerics.Vector3.Dot(target.Position - eye.Position, eye.Forward) : FocusDistance;
        var depths = picture.Depths();
        foreach (var material in (ReadOnlySpan<Material>)[choose, spread, combine])
        {
            material.Set("_Depths", depths);
            // An arm's length behind the target is still sharp.
            material.Set("_FocusDistance", distance + 0.7f);
            material.Set("_FocusRange", FocusRange);
            material.Set("_BokehRadius", BokehRadius);
        }
        var (chosen, far) = (picture.Temporary(picture.Width / Share, picture.Height / Share), picture.Temporary(picture.Width / Share, picture.Height / Share));
        choose.Texture = picture.Copy();
        picture.Draw(choose, chosen);
        spread.Texture = chosen;
        picture.Draw(spread, far);
        combine.Set("_DoFTex", far);
        picture.Draw(combine);
    }
}
