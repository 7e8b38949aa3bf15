// A glow around a forecourt, in the colour of the stadium's powers; a tint with an alpha below 1 stands for all colours. uv: from its inner
// edge to the outer one, and the way round.

#include "town"

#ifdef CORNERS

void shape() {
    worldPosition.y += 0.08;
    tint = instance;
}

#else

vec4 paint() {
    float x = texCoord.x, wave = fract(seconds * 0.45);
    vec3 turn = 0.6 + 0.4 * cos(6.2832 * (texCoord.y + seconds * 0.1) + vec3(0.0, 2.1, 4.2));
    float glow = 0.75 * (1.0 - x) * (1.0 - x), ring = clamp(1.0 - abs(x - wave) * 7.0, 0.0, 1.0) * (1.0 - wave);
    return vec4(mix(mix(turn, tint.rgb, step(0.99, tint.a)), vec3(1.0), 0.35 * ring), max(glow, 0.9 * ring));
}

#endif
