using System.Numerics;

namespace Vesk.Effects;

/// <summary>
/// Speed lines on a camera's picture. Those behind replace the stadium, leaving only the footballers and the grass around them; those
/// in front fly outwards along the picture's edge. Costs nothing while it is off.
/// </summary>
public sealed class SpeedLines : Component
{
    /// <summary>Drawn behind all the footballers.</summary>
    const int LastOfStage = 2500;

    static readonly Shader behind = new("Speed lines behind", """
        uniform vec4 _Color, _Light;
        uniform float _Distance, _Range, _Volume, _UVOffset, _UVRotation;
        #ifdef CORNERS
        // Fills the picture at _Distance metres in front of the camera, whose axes the model shares.
        void shape() {
            vec2 place = position.xy * screen.xy * eye.w * _Distance * 1.02;
            worldPosition = toWorld[3] + toWorld[2] * _Distance + toWorld[0] * place.x + toWorld[1] * place.y;
            texCoord = position.xy * vec2(screen.x / screen.y, 1.0);
        }
        #else
        float random(float n) { return fract(sin(n * 12.9898) * 4758.5453); }

        // One line in each row: it flies point first, and is of random thickness.
        float lines(vec2 at, float rows, float seed) {
            float row = floor(at.y * rows), own = random(row + seed);
            float way = fract(at.x * (0.5 + 0.6 * own) + _UVOffset * (0.7 + 0.6 * own) + own * 7.0);
            float most = 0.35 + 0.4 * random(row + seed + 3.0);
            float thick = own * smoothstep(0.0, most, way) * step(way, most);
            return step(abs(fract(at.y * rows) - 0.5) * 2.0, thick);
        }

        vec4 paint() {
            float c = cos(_UVRotation), s = sin(_UVRotation);
            vec2 at = vec2(c * texCoord.x + s * texCoord.y, c * texCoord.y - s * texCoord.x);
            vec3 color = mix(_Color.rgb, _Light.rgb, 0.45 * lines(at, 17.0, 0.0));
            color = mix(color, vec3(1.0), 0.85 * lines(at, 43.0, 31.0));
            // What lies behind is taken for the ground, until it is too far away to matter.
            float rise = worldPosition.y / max(eye.y, 0.01);
            float metres = rise < 1.0 ? _Distance / (1.0 - max(rise, 0.0)) : 1000.0;
            return vec4(color, _Volume * smoothstep(_Distance, _Distance + _Range, metres));
        }
        #endif
        """)
    {
        Queue = LastOfStage,
        Blend = Blend.Alpha,
        Cull = Cull.Nothing,
        HasFog = false,
        Defaults = new MaterialValues().Set("_Color", Palette.Ink800).Set("_Light", Palette.Ink600).Set("_Distance", 6).Set("_Range", 6).Set("_Volume", 0).Set("_UVOffset", 0).Set("_UVRotation", 0)
    };

    static readonly Shader before = new("Speed lines before", """
        uniform vec4 _Color;
        uniform float _UVOffset;
        #ifdef CORNERS
        void shape() {
            vec2 place = position.xy * screen.xy * eye.w * 1.02;
            worldPosition = toWorld[3] + toWorld[2] + toWorld[0] * place.x + toWorld[1] * place.y;
            texCoord = position.xy * 2.0;
        }
        #else
        float random(float n) { return fract(sin(n * 12.9898) * 4758.5453); }

        vec4 paint() {
            // A new drawing twelve times a second.
            float drawing = floor(_UVOffset * 12.0) * 7.0;
            float rays = (atan(texCoord.y, texCoord.x) / 6.2831853 + 0.5) * 90.0;
            float own = random(floor(rays) + drawing);
            float reach = length(texCoord) - (0.78 + 0.5 * own);
            return vec4(_Color.rgb, _Color.a * step(abs(fract(rays) - 0.5) * 2.0, clamp(reach * 1.6, 0.0, 0.8)));
        }
        #endif
        """)
    {
        Queue = 4000,
        Blend = Blend.Alpha,
        Cull = Cull.Nothing,
        TestsDepth = false,
        HasFog = false,
        Defaults = new MaterialValues().Set("_Color", Palette.Chalk0.WithAlpha(0.85f)).Set("_UVOffset", 0)
    };

    /// <summary>
    /// The shaders put it in front of the camera. Its own centre is at the camera, so it is drawn after the sky and before everything
    /// else in the same queue.
    /// </summary>
    static readonly Mesh sheet = new()
    {
        Name = "Speed lines",
        Positions = [new(-0.5f, -0.5f, 0), new(-0.5f, 0.5f, 0), new(0.5f, 0.5f, 0), new(0.5f, -0.5f, 0)],
        Normals = [.. Enumerable.Repeat(Vector3.UnitZ, 4)],
        Parts = [[0, 1, 2, 0, 2, 3]],
        Bounds = new(new(-1e4f), new(1e4f))
    };

    public required MeshRenderer Sheet { get; init; }

    Material Material => Sheet.Material!;

    public static SpeedLines Behind(Camera camera) => Build(camera, behind, "LinesBehind");

    public static SpeedLines Before(Camera camera) => Build(camera, before, "LinesBefore");

    /// <param name="degrees">Where they fly: 0 to the left, 90 downwards.</param>
    public void Paint(EnergyColors colors, float degrees)
    {
        Material.Color = colors.Dark;
        Material.Set("_Light", colors.Base);
        Material.Set("_UVRotation", float.DegreesToRadians(degrees));
    }

    /// <param name="distance">In metres; what is nearer stays as it is.</param>
    /// <param name="range">Metres from there to where the lines cover as much as the volume allows.</param>
    /// <param name="volume">1 hides the stage.</param>
    public void Cover(float distance, float range, float volume)
    {
        Material.Set("_Distance", distance);
        Material.Set("_Range", range);
        Material.Set("_Volume", volume);
    }

    /// <param name="way">Distance flown, roughly in picture heights.</param>
    public void Move(float way) => Material.Set("_UVOffset", way);

    protected override void OnEnable() => Sheet.Enabled = true;

    protected override void OnDisable() => Sheet.Enabled = false;

    static SpeedLines Build(Camera camera, Shader shader, string name)
    {
        var actor = new Actor(name);
        actor.SetParent(camera.Actor);
        var lines = actor.Add(new SpeedLines { Sheet = actor.Add(new MeshRenderer(sheet, new Material(shader))), Enabled = false });
        lines.Sheet.Enabled = false;
        return lines;
    }
}
