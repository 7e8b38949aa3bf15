// A column of light over a stadium; a tint with an alpha below 1 stands for all colours. uv: across from -1 to 1, height from 0 to 1.

#include "town"

#ifdef CORNERS

void shape() {
    vec3 right = normalize(vec3(look.z, 0.0, -look.x));
    worldPosition = toWorld[3] + right * extra.x * length(toWorld[0]) + vec3(0.0, extra.y * length(toWorld[1]), 0.0);
    tint = instance;
}

#else

vec4 paint() {
    float x = abs(texCoord.x), y = texCoord.y;
    vec3 turn = 0.55 + 0.45 * cos(6.2832 * (y * 1.5 - seconds * 0.4) + vec3(0.0, 2.1, 4.2));
    vec3 c = mix(turn, tint.rgb, step(0.99, tint.a));
    float core = clamp(1.0 - x * 2.5, 0.0, 1.0);
    return vec4(mix(c, vec3(1.0), 0.7 * core), (0.7 * (1.0 - x) * (1.0 - x) + 0.3 * core) * (1.0 - y) * min(1.0, y * 12.0));
}

#endif
