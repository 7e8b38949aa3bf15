using Kiln;

namespace Vesk.Content.Arena;

/// <summary>The surfaces of a visited stadium, seen from the inside.</summary>
static class ArenaShaders
{
    /// <summary>The camera is so low that only the sky near the horizon is seen, so its colours lie close together.</summary>
    public static Shader Sky { get; } = new("Arena sky", """
        uniform vec4 _Horizon, _Middle, _Top;
        #ifdef CORNERS
        void shape() { worldPosition = eye.xyz + position * farthest; }
        #else
        vec4 paint() {
            float up = normalize(worldPosition - eye.xyz).y;
            vec3 c = mix(_Horizon.rgb, _Middle.rgb, smoothstep(0.02, 0.20, up));
            return vec4(mix(c, _Top.rgb, smoothstep(0.16, 0.46, up)), 1.0);
        }
        #endif
        """) { Queue = 2500, Cull = Cull.Nothing, WritesDepth = false, HasFog = false };

    /// <summary>Mown bands, brighter around the middle (_Pool) and fading into the haze far away.</summary>
    public static Shader Grass { get; } = new("Arena grass", """
        uniform vec4 _Color, _Stripe, _Haze;
        uniform float _Pool;
        share vec2 air;
        #ifdef CORNERS
        void shape() { air.x = _Haze.a * smoothstep(14.0, 60.0, distanceTo(worldPosition)); air.y = 0.0; }
        #else
        vec4 paint() {
            float band = worldPosition.z / 5.334, w = fwidth(band);
            vec3 c = mix(_Color.rgb, _Stripe.rgb, cover(abs(fract(band) - 0.5) - 0.25, w));
            float near = clamp(1.0 - length(worldPosition.xz) / 5.5, 0.0, 1.0);
            c = mix(c, _Stripe.rgb * 1.35 + 0.06, _Pool * near * near * (3.0 - 2.0 * near));
            return vec4(mix(c, _Haze.rgb, air.x), 1.0);
        }
        #endif
        """) { Queue = 1000 };

    /// <summary>
    /// Blurred a little more than necessary, so that people in front stand out and nothing flickers. Each row (extra.x)
    /// hops to its own rhythm, as high as _Hop.
    /// </summary>
    public static Shader Crowd { get; } = new("Arena crowd", """
        uniform sampler2D _MainTex;
        uniform vec4 _Haze;
        uniform float _Hop;
        share float air;
        #ifdef CORNERS
        void shape() {
            texCoord.y += _Hop * max(0.0, sin(seconds * (6.0 + 2.0 * fract(extra.x * 0.37)) + 6.28 * fract(extra.x * 0.61)));
            air = _Haze.a * (0.5 + 0.5 * smoothstep(20.0, 80.0, distanceTo(worldPosition)));
        }
        #else
        vec4 paint() { return vec4(mix(textureGrad(_MainTex, texCoord, dFdx(texCoord) * 1.5, dFdy(texCoord) * 1.5).rgb * tint.rgb, _Haze.rgb, air), 1.0); }
        #endif
        """) { Cull = Cull.Nothing };

    /// <summary>The underside of a roof. uv: metres along the stand, and 0 to 1 outwards.</summary>
    public static Shader Roof { get; } = new("Arena roof", """
        uniform vec4 _Color, _Deep;
        #ifdef CORNERS
        void shape() { }
        #else
        vec4 paint() {
            float rib = texCoord.x / 3.4, w = fwidth(rib);
            vec3 c = mix(_Color.rgb, _Deep.rgb, smoothstep(0.32, 0.40, texCoord.y));
            return vec4(c * mix(1.0, 0.78, cover(abs(fract(rib) - 0.5) - 0.06, w)), 1.0);
        }
        #endif
        """) { Cull = Cull.Nothing };

    /// <summary>Waves more and more towards its free end. uv.x is 0 at the pole; extra.y is 1 where the picture has to be mirrored.</summary>
    public static Shader Flag { get; } = new("Arena flag", """
        uniform sampler2D _MainTex;
        uniform vec4 _Color;
        share float slope;
        #ifdef CORNERS
        void shape() {
            float x = texCoord.x, height = 1.03, p = 7.5 * x - 4.2 * seconds + 1.1 * texCoord.y;
            worldPosition.z += 0.16 * height * (0.15 + 0.85 * x) * sin(p);
            worldPosition.y -= 0.1 * height * x * x;
            slope = cos(p) * min(1.0, 4.0 * x);
            texCoord.x = mix(x, 1.0 - x, extra.y);
        }
        #else
        vec4 paint() { return vec4(picture(_MainTex, texCoord).rgb * _Color.rgb * mix(1.0, 0.82, smoothstep(0.1, 0.16, slope)), 1.0); }
        #endif
        """) { Cull = Cull.Nothing };

    /// <summary>Four circles on a flat base with round ends.</summary>
    public static Shader Cloud { get; } = new("Arena cloud", """
        uniform vec4 _Color;
        #ifdef CORNERS
        void shape() { tint = _Color; }
        #else
        vec4 paint() {
            vec2 p = vec2(texCoord.x * 2.4, (1.0 - texCoord.y)) - vec2(0.0, 0.06);
            float d = min(min(length(p - vec2(0.42, 0.06)) - 0.30, length(p - vec2(0.92, 0.22)) - 0.46), min(length(p - vec2(1.48, 0.14)) - 0.40, length(p - vec2(1.98, 0.04)) - 0.28));
            d = min(max(d, 0.1 - p.y), length(p - vec2(clamp(p.x, 0.225, 2.155), 0.1)) - 0.1);
            return vec4(tint.rgb, tint.a * cover(d, fwidth(p.x) + fwidth(p.y)));
        }
        #endif
        """) { Queue = 2520, Blend = Blend.Alpha, Cull = Cull.Nothing, HasFog = false };

    /// <summary>Light round a point. Its colour comes from the corners.</summary>
    public static Shader Halo { get; } = new("Arena halo", Soft)
    {
        Queue = 2600,
        Blend = Blend.Add,
        Cull = Cull.Nothing,
        HasFog = false,
        Defaults = new MaterialValues().Set("_Color", Color.White)
    };

    /// <summary>A soft oval: light behind a person, or the shadow at their feet.</summary>
    public static Shader Oval { get; } = new("Arena oval", Soft) { Queue = 2700, Blend = Blend.Alpha, Cull = Cull.Nothing, HasFog = false };

    /// <summary>A beam of light. uv: across, and away from the lamp.</summary>
    public static Shader Beam { get; } = new("Arena beam", """
        uniform vec4 _Color;
        #ifdef CORNERS
        void shape() { tint = _Color; }
        #else
        vec4 paint() {
            float x = 1.0 - abs(texCoord.x * 2.0 - 1.0);
            return vec4(tint.rgb, tint.a * x * x * (3.0 - 2.0 * x) * (1.0 - texCoord.y) * min(1.0, texCoord.y * 10.0));
        }
        #endif
        """) { Queue = 2690, Blend = Blend.Add, Cull = Cull.Nothing, HasFog = false };

    const string Soft = """
        uniform vec4 _Color;
        #ifdef CORNERS
        void shape() { tint *= _Color; }
        #else
        vec4 paint() {
            float r = clamp(1.0 - length(texCoord * 2.0 - 1.0), 0.0, 1.0);
            return vec4(tint.rgb, tint.a * r * r * (3.0 - 2.0 * r));
        }
        #endif
        """;
}
