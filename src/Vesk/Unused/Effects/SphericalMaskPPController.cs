using System.Numerics;

namespace Vesk.Effects;

/// <summary>Leaves the camera's picture its colours only inside a ball in the world.</summary>
public sealed class SphericalMaskPPController : CameraPass
{
    static readonly Shader usual = new("Spherical mask", """
        uniform sampler2D _MainTex, _Depths;
        uniform mat4 _ToWorld;
        uniform vec4 _Position;
        uniform float _Radius, _Softness;
        vec4 paint() {
            vec4 c = texture(_MainTex, texCoord);
            float metres = metresOf(texture(_Depths, texCoord).r);
            vec3 point = (_ToWorld * vec4(texCoord * mix(metres, 1.0, look.w), metres, 1.0)).xyz;
            float outside = smoothstep(_Radius, _Radius + max(_Softness, 0.0001), distance(point, _Position.xyz));
            return vec4(mix(c.rgb, vec3(dot(c.rgb, vec3(0.30, 0.59, 0.11))), outside), c.a);
        }
        """);

    public Material Material { get; init; } = new(usual);
    public Vector3 SpherePosition { get; set; }
    public float Radius { get; set; } = 0.5f;

    /// <summary>Metres from full colour to none.</summary>
    public float Softness { get; set; } = 0.5f;

    protected override void Draw(CameraPicture picture)
    {
        Material.Texture = picture.Copy();
        Material.Set("_Depths", picture.Depths());
        Material.Set("_ToWorld", ToWorld(picture.Camera));
        Material.Set("_Position", SpherePosition);
        Material.Set("_Radius", Radius);
        Material.Set("_Softness", Softness);
        picture.Draw(Material);
    }

    /// <summary>From a place on the picture (0, 0 its upper left corner; times the metres if the camera isn't orthographic) and the metres before the camera.</summary>
    static Matrix4x4 ToWorld(Camera camera)
    {
        var depth = camera.IsOrthographic ? 0 : 1;
        var corner = camera.ViewportToWorld(new(0, 1, depth));
        var across = camera.ViewportToWorld(new(1, 1, depth)) - corner;
        var down = camera.ViewportToWorld(new(0, 0, depth)) - corner;
        var origin = camera.IsOrthographic ? corner : camera.Transform.Position;
        var forward = camera.IsOrthographic ? camera.Transform.Forward : corner - origin;
        return new(across.X, across.Y, across.Z, 0, down.X, down.Y, down.Z, 0, forward.X, forward.Y, forward.Z, 0, origin.X, origin.Y, origin.Z, 1);
    }
}
