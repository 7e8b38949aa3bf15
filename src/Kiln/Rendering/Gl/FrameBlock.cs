/*
 * Packs a camera, its light and the clock into the data that shaders read. GlDevice.Begin copies
 * the struct byte for byte, so the order and types of its fields must stay in step with the shader
 * block; whole matrices and groups of four floats leave no gaps.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Kiln;

/// <summary>What all shaders know of one camera's picture, in the order of the block in <c>frame.glsl</c>.</summary>
[StructLayout(LayoutKind.Sequential)]
struct FrameBlock
{
    public Matrix4x4 ToClip;
    public Vector4 Eye;
    public Vector4 Look;
    public Vector4 Sun;
    public Vector4 SunColor;
    public Vector4 Ambient;
    public Vector4 FogColor;
    public Vector4 FogRange;
    public Vector4 FogCenter;
    public Vector4 Screen;
    public Vector4 Clock;

    public static FrameBlock Of(Camera camera, Vector2 size)
    {
        var light = camera.Lighting ?? Lighting.Everywhere;
        // The negative scale flips the picture, so that row 0 is the top. The fog's end stays at
        // least 0.01 beyond its start, which keeps their difference above zero. The clock wraps at
        // 3600 because a float loses fine steps as it grows.
        return new()
        {
            ToClip = camera.ToClip * Matrix4x4.CreateScale(1, -1, 1),
            Eye = new(camera.Transform.Position, 2 * camera.HalfHeight / size.Y),
            Look = new(camera.Transform.Forward, camera.IsOrthographic ? 1 : 0),
            Sun = new(light.TowardsSun, 1),
            SunColor = light.SunColor,
            Ambient = light.Ambient,
            FogColor = (Vector4)light.FogColor with { W = light.FogDensity },
            FogRange = new(light.FogStart, MathF.Max(light.FogStart + 0.01f, light.FogEnd), 0, 0),
            FogCenter = new(light.FogCenter ?? camera.Transform.Position, 0),
            Screen = new(size, 1 / size.X, 1 / size.Y),
            Clock = new((float)(Time.Now % 3600), camera.Near, camera.Far, 0)
        };
    }
}
