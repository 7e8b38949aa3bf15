// Gardens behind houses. uv: metres from the middle; extra: half the sides, and what is there: below 0.3 a pool, below 0.55 a terrace.

#include "town"

uniform vec4 _TownLawn, _TownPark, _TownWater, _TownPath, _TownParkStripe;

share vec4 yard;                  // half the sides, what is there, how wide a pixel is
share float light;

#ifdef CORNERS

void shape() {
    float away = distance(worldPosition.xz, _Avatar.xz);
    worldPosition.y += 0.02;
    yard = vec4(extra.xyz, pixelAt(worldPosition) * (0.5 + 0.5 / max(0.2, -normalize(worldPosition - eye.xyz).y)));
    light = clamp((430.0 - away) / 60.0, 0.0, 1.0);
    tint = color;
}

#else

vec4 paint() {
    vec2 q = abs(texCoord);
    float w = yard.w, edge = max(q.x - yard.x, q.y - yard.y);
    vec3 c = mix(_TownLawn.rgb, _TownPark.rgb, tint.r);
    float inner = max(q.x - yard.x * 0.5, q.y - yard.y * 0.45);
    vec3 thing = yard.z < 0.3 ? _TownWater.rgb : _TownPath.rgb;
    c = mix(c, vec3(1.0) * dot(_TownPath.rgb, vec3(0.36)), step(yard.z, 0.3) * cover(inner - 0.8, w));
    c = mix(c, thing, step(yard.z, 0.55) * cover(inner, w));
    c = mix(c, _TownParkStripe.rgb * 0.8, cover(abs(edge + 0.5) - 0.5, w));
    return vec4(c, 0.86 * light * cover(edge, w));
}

#endif
