using Kiln;
using Vesk.Contract;

namespace Vesk.Content.People;

/// <summary>A line of light round a whole footballer, which swells and fades.</summary>
sealed class GlowObjectCmd : Component
{
    /// <summary>How often in a second the line goes from thin to wide, or back.</summary>
    const float LerpFactor = 3;

    const float Thin = 0.018f, Wide = 0.04f;

    /// <summary>The whole figure once more, a little larger, painted before the figure itself.</summary>
    static readonly Shader glow = new("Glow", """
        uniform vec4 _GlowColor;
        uniform float _GlowWidth;
        #ifdef CORNERS
        void shape() {
            float pixel = pixelAt(worldPosition);
            worldPosition += worldNormal * clamp(_GlowWidth, 2.5 * pixel, 14.0 * pixel);
        }
        #else
        vec4 paint() { return vec4(_GlowColor.rgb, 1.0); }
        #endif
        """) { Queue = 2500, Cull = Cull.Nothing, TestsDepth = false, WritesDepth = false, HasFog = false };

    EnergyColors? colors;
    double time;

    /// <summary>The mesh that casts his shadow is the whole figure in one piece.</summary>
    Material? Body => Actor.Find("Mesh/Shadow")?.Get<SkinnedMeshRenderer>()?.Material;

    public void Show(POWER_TYPE color)
    {
        colors = color == POWER_TYPE.None ? null : Palette.Energy(color);
        (Enabled, time) = (colors != null, 0);
        Draw();
    }

    protected override void LateUpdate()
    {
        time += Time.Delta * LerpFactor;
        Draw();
    }

    void Draw()
    {
        if (Body is not { } body) return;
        Shader[] passes = colors == null ? [] : [glow];
        if (body.MorePasses.Length != passes.Length) body.MorePasses = passes;
        if (colors == null) return;
        var share = (float)(1 - Math.Cos(time * Math.PI)) / 2;
        body.Set("_GlowColor", Color.Lerp(colors.Base, colors.Light, share));
        body.Set("_GlowWidth", Thin + (Wide - Thin) * share);
    }
}
