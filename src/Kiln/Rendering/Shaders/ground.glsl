// A town from above, painted from one texture of distances: to roads (red, 10 m), water (green, 20 m) and parks (blue, 10 m), each
// negative inside. Alpha: shadows, those of buildings up to 0.47, those of trees above.

uniform sampler2D _MainTex;
uniform vec4 _Land, _Lawn, _Park, _ParkStripe, _Road, _RoadEdge, _ShadowColor;
uniform float _Metres;            // length of the texture's side
uniform float _ShadowReach;       // how far the buildings have risen, 0 to 1
#ifdef WATER
uniform vec4 _Shore, _Water, _DeepWater;
#endif

vec4 paint() {
    vec4 t = texture(_MainTex, texCoord);
    vec3 d = (t.rgb - 0.5) * vec3(10.0, 20.0, 10.0);
    vec2 m = texCoord * _Metres;
    float w = fwidth(m.x) + fwidth(m.y);
    float band = dot(m, vec2(0.966, 0.259)) / 6.0;
    float stripe = cover(abs(fract(band) - 0.5) - 0.25, w / 6.0);

    vec3 c = mix(_Land.rgb, _Lawn.rgb, cover(3.6 - d.r, w));
    c = mix(c, mix(_Park.rgb, _ParkStripe.rgb, stripe), cover(d.b, w));
#ifdef WATER
    c = mix(c, _Shore.rgb, cover(d.g - 3.0, w));
    vec3 water = mix(_Water.rgb, _DeepWater.rgb, smoothstep(-3.0, -9.0, d.g));
    water = mix(water, vec3(1.0), 0.35 * cover(abs(d.g + 1.6) - 0.3, w));
    vec2 wave = vec2(m.x + 4.0 * sin(m.y * 0.11), m.y) * vec2(0.045, 0.22) + vec2(seconds * 0.03, 0.0);
    float dash = step(0.82, fract(wave.x + 0.37 * floor(wave.y))) * cover(abs(fract(wave.y) - 0.5) - 0.05, w * 0.22);
    c = mix(c, mix(water, vec3(1.0), 0.22 * dash * step(d.g, -4.0)), cover(d.g, w));
#endif
    c = mix(c, _RoadEdge.rgb, cover(d.r - 1.1, w));
    c = mix(c, _Road.rgb, cover(d.r, w));
    float shade = t.a > 0.5 ? smoothstep(0.6, 0.85, t.a) : smoothstep(0.0, 0.1, t.a / 0.47 - (1.0 - _ShadowReach));
    return vec4(mix(c, _ShadowColor.rgb, shade * _ShadowColor.a), 1.0);
}
