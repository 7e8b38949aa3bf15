// The town from above, painted from one texture of distances: to roads (red, 10 m), water (green, 20 m), parks (blue, 10 m),
// each negative inside; alpha: shadows of houses up to 0.47, above it those of trees. A corner's colour is the quarter's own,
// its alpha how much of the blocks is lawn.

#include "town"

uniform sampler2D _MainTex;
uniform float _Metres;            // length of the texture's side
uniform vec2 _Bands;              // how often mown bands repeat in a metre
uniform vec4 _TownLand, _TownLawn, _TownPark, _TownParkStripe, _TownRoad, _TownRoadEdge, _TownPath, _TownShadow, _TownCloud, _TownRadar, _TownShore, _TownWater, _TownWaterDeep, _TownFoam, _TownGlint;

share vec4 slow;                  // share of the houses standing, light left by clouds, pixels per metre, share of the trees standing

#ifdef CORNERS

void shape() {
    // What isn't there casts no shadows. Corners lie 50 m apart: one in the shade would darken the whole site.
    float free = freeOfSite(worldPosition.xz, 60.0);
    slow.x = standingAt(worldPosition.xz) - 9.0 * max(_TownDrift.w, 1.0 - free);
    slow.y = 1.0 - _TownCloud.a * cloudAt(worldPosition.xz);
    slow.z = 1.0 / (pixelAt(worldPosition) * (0.5 + 0.5 / max(0.2, -normalize(worldPosition - eye.xyz).y)));
    slow.w = clamp((distanceTo(worldPosition) - 112.0) / 20.0, 0.0, 1.0) * free;
    tint.rgb *= _TownLand.rgb;
}

#else

// How much of a pixel lies inside an edge. It saves the division of "cover" in what fills most of the screen.
float within(float d) { return clamp(0.5 - d * slow.z, 0.0, 1.0); }

vec4 paint() {
    vec4 t = texture(_MainTex, texCoord);
    vec3 d = t.rgb * vec3(10.0, 20.0, 10.0) - vec3(5.0, 10.0, 5.0);
    vec2 m = texCoord * _Metres;
    float park = within(d.b), road = within(d.r);
    vec3 mown = mix(_TownPark.rgb, _TownParkStripe.rgb, within(abs(fract(dot(m, _Bands)) - 0.5) * 12.0 - 3.0));
    vec3 c = mix(mix(tint.rgb, _TownLawn.rgb, tint.a * within(3.6 - d.r)), mown, park);
#ifdef WATER
    vec3 water = mix(_TownWaterDeep.rgb, _TownWater.rgb, clamp((d.g + 9.0) / 6.0, 0.0, 1.0));
    water = mix(water, _TownFoam.rgb, 0.7 * within(abs(d.g + 1.4) - 0.35));
    vec2 p = vec2(m.x * 0.035 + 0.3 * fract(m.y * 0.013) + seconds * 0.03, m.y * 0.15);
    float dash = step(0.8, fract(p.x + 0.37 * floor(p.y))) * cover((abs(fract(p.y) - 0.5) - 0.05) * 6.6, max(1.0 / slow.z, 0.4));
    water = mix(water, _TownGlint.rgb, 0.4 * dash * step(d.g, -3.5));
    c = mix(mix(c, _TownShore.rgb, within(d.g - 3.0)), water, within(d.g));
#endif
    c = mix(c, mix(_TownRoadEdge.rgb, _TownParkStripe.rgb * 0.86, park), within(d.r - 1.0));
    c = mix(c, mix(_TownRoad.rgb, _TownPath.rgb, park), road);
    vec2 away = worldPosition.xz - _Avatar.xz;
    float near = dot(away, away);
    float shade = t.a > 0.5 ? clamp(4.0 * t.a - 2.4, 0.0, 1.0) * slow.w * clamp(near * 0.0019 - 0.485, 0.0, 1.0) : clamp(21.3 * t.a - 10.0 + 10.0 * slow.x, 0.0, 1.0);
    c = mix(c, _TownShadow.rgb, shade * _TownShadow.a) * slow.y;
    return vec4(mix(c, _TownRadar.rgb, _TownRadar.a * step(near, _Avatar.w * _Avatar.w)), 1.0);
}

#endif
