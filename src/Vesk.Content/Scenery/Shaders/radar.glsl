// The ring around the user. uv: how far from the middle as a share of its radius, and the way round.

#include "town"

share vec2 size;                  // metres: the radius, how wide a pixel is

#ifdef CORNERS

void shape() {
    size = vec2(length(toWorld[0]), 1.2 * pixelAt(worldPosition));
    worldPosition = lifted(worldPosition);
    tint = instance;
}

#else

vec4 paint() {
    float r = (texCoord.x - 1.0) * size.x, w = size.y;
    float edge = cover(abs(r) - 1.0, w);
    float inner = 0.75 * cover(abs(r + 5.2) - 0.1, w);
    float ticks = 0.6 * cover(abs(r + 6.2) - 0.9, w) * cover((abs(fract(texCoord.y * 72.0) - 0.5) - 0.03) * size.x * 0.087, w);
    float sweep = fract(texCoord.y - seconds * 0.12);
    vec3 c = mix(mix(tint.rgb, vec3(1.0), 0.45 * sweep * sweep * sweep), vec3(1.0), step(r, -2.5));
    return vec4(c, max(edge, max(inner, ticks)) * tint.a);
}

#endif
