/*
 * Gives an image its own material, whose shader adds a moving band of light to the colours and
 * keeps the alpha. UpdateParam runs in Awake and writes the properties into that material, so a
 * property set later has no effect until it is called again. The movement comes from the shader's
 * clock and needs no work per frame here.
 */
namespace Vesk.Effects;

/// <summary>A light that runs over an image now and then.</summary>
public sealed class ImageFlashEffect : Component
{
    /// <summary>
    /// The clock modulo the interval, divided by the duration, is the way from 0 to 1; above 1 the
    /// picture stays as it is. With 1 and 3 seconds and no offset, the light is in the middle at
    /// second 0.5 and gone from 1 to 3.
    /// </summary>
    static readonly Material usual = new(Shader.ForCanvas("Flash", """
        uniform float4 _LightColor;
        uniform float _LightPower;
        uniform float _LightScale;
        uniform float _LightAngle;
        uniform float _LightDuration;
        uniform float _LightInterval;
        uniform float _LightOffSetX;

        half4 paint(float2 at) {
            half4 c = picture(at);
            float way = mod(seconds, _LightInterval) / _LightDuration;
            if (way > 1) return c;
            float turn = radians(_LightAngle);
            float place = dot(at - 0.5, float2(cos(turn), sin(turn))) - _LightOffSetX;
            float light = 1 - smoothstep(0, 0.16 * _LightScale, abs(place - mix(-1, 1, way)));
            return half4(c.rgb + _LightColor.rgb * _LightColor.a * _LightPower * light * 0.7, c.a);
        }
        """));

    Material? ownMaterial;
    Graphic? graphic;

    public Material Material { get; init; } = usual;

    /// <summary>Shown instead of the image's own picture.</summary>
    public Texture? OverrideTexture { get; set; }

    /// <summary>How wide the light is.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>Its direction in degrees: 0 runs to the right, 90 downwards.</summary>
    public float Angle { get; set; } = 45;

    /// <summary>Seconds that it takes.</summary>
    public float Duration { get; set; } = 1;

    /// <summary>Seconds from one to the next.</summary>
    public float Interval { get; set; } = 3;

    public float OffSet { get; set; }
    public Color Color { get; set; } = Color.White;
    public float Power { get; set; } = 1;

    /// <summary>To be called after a change.</summary>
    public void UpdateParam()
    {
        graphic ??= Get<Graphic>();
        if (graphic is not (Image or RawImage))
        {
            Log.Error("FlashEffec need component type of Image、RawImage");
            return;
        }
        // A longer duration would start the next run before the light is across; 4 seconds against
        // 3 make the interval 4.5.
        if (Duration > Interval)
        {
            Log.Warn("ImageFlashEffect.UpdateParam:Duration need less Interval");
            Interval = Duration + 0.5f;
        }
        ShowOverride(graphic);
        // Copied once and kept, so that the values set below stay off the material that instances
        // share by default.
        ownMaterial ??= Material.Copy();
        ownMaterial.Set("_LightColor", Color);
        ownMaterial.Set("_LightPower", Power);
        ownMaterial.Set("_LightScale", Scale);
        ownMaterial.Set("_LightAngle", Angle);
        ownMaterial.Set("_LightDuration", Duration);
        ownMaterial.Set("_LightInterval", Interval);
        ownMaterial.Set("_LightOffSetX", OffSet);
        graphic.Material = ownMaterial;
    }

    protected override void Awake() => UpdateParam();

    void ShowOverride(Graphic shown)
    {
        // Null leaves the present picture, even one that an earlier override put there.
        if (OverrideTexture is not { } texture) return;
        if (shown is RawImage raw) raw.Texture = texture;
        else ((Image)shown).Picture = texture.ToPicture();
    }
}
