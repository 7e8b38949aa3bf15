using System.Numerics;

namespace Vesk.Effects;

/// <summary>
/// On a camera of its own that looks as the main camera does and draws before it: takes a picture of everything that glows and blurs
/// it, for <see cref="GlowComposite"/>. Surfaces glow whose shader has the tag <see cref="Tag"/>.
/// </summary>
public sealed class GlowPrePass : CameraPass
{
    public const string Tag = "Glowable";
    const int Rounds = 4;

    static readonly Shader source = new("Glow source", Shaders.Unlit.Code) { HasFog = false, Defaults = Shaders.Unlit.Defaults };

    static readonly Material copy = new(new("Copy", "uniform sampler2D _MainTex; vec4 paint() { return texture(_MainTex, texCoord); }"));
    static readonly Material blur = new(new("Blur", """
        uniform sampler2D _MainTex;
        uniform vec2 _BlurSize;
        vec4 paint() {
            vec3 sum = texture(_MainTex, texCoord).rgb * 0.2270;
            for (int i = 1; i < 5; i++) {
                float weight = i == 1 ? 0.1946 : i == 2 ? 0.1216 : i == 3 ? 0.0541 : 0.0162;
                sum += weight * (texture(_MainTex, texCoord + _BlurSize * float(i)).rgb + texture(_MainTex, texCoord - _BlurSize * float(i)).rgb);
            }
            return vec4(sum, 1.0);
        }
        """));

    static GlowPrePass? latest;

    /// <summary>The one that was last switched on.</summary>
    internal static GlowPrePass? Latest => latest.Live();

    /// <summary>What glows, on black.</summary>
    internal RenderTexture? Picture { get; private set; }

    /// <summary>The same, blurred, in half the size.</summary>
    internal RenderTexture? Blurred { get; private set; }

    protected override void OnEnable()
    {
        if (Camera is not { } camera) return;
        Release();
        var (width, height) = ((int)Screen.Width, (int)Screen.Height);
        (Picture, Blurred, latest) = (new(width, height), new(Math.Max(width / 2, 1), Math.Max(height / 2, 1)), this);
        (camera.Target, camera.Clear, camera.Background) = (Picture, CameraClear.Color, Color.Black);
        camera.Replacement = new(Tag, source);
        base.OnEnable();
    }

    protected override void OnDestroy() => Release();

    protected override void Draw(CameraPicture picture)
    {
        var blurred = Blurred!;
        var between = picture.Temporary(blurred.Width, blurred.Height);
        copy.Texture = picture.Copy();
        picture.Draw(copy, blurred);
        var step = new Vector2(1.5f / blurred.Width, 1.5f / blurred.Height);
        for (var i = 0; i < Rounds; i++)
        {
            Blur(picture, blurred, between, new(step.X, 0));
            Blur(picture, between, blurred, new(0, step.Y));
        }
    }

    static void Blur(CameraPicture picture, RenderTexture from, RenderTexture to, Vector2 step)
    {
        blur.Texture = from;
        blur.Set("_BlurSize", step);
        picture.Draw(blur, to);
    }

    void Release()
    {
        Picture?.Dispose();
        Blurred?.Dispose();
    }
}
