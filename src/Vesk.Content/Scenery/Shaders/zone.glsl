// A striped circle with a solid edge, in the object's own colour. uv: from its middle, 1 at the rim.

#include "town"

share float metres;

#ifdef CORNERS

void shape() {
    metres = length(toWorld[0]);
    worldPosition = lifted(worldPosition);
    tint = instance;
}

#else

vec4 paint() {
    vec2 p = texCoord * metres;
    float r = length(p), w = 0.7 * fwidth(r) + 0.01;
    float stripe = cover((abs(fract((p.x + p.y) / 14.0) - 0.5) - 0.25) * 10.0, w);
    return vec4(tint.rgb, cover(r - metres, w) * max(0.12 + 0.3 * stripe, cover(metres - 1.6 - r, w)));
}

#endif
