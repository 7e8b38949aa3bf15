// Flat things on the ground. uv: metres from the middle of a line and along it; extra: half its width, how long a dash and a gap
// are together (0: no gaps), how far it is seen.

#include "town"

uniform vec4 _TownDash;

share vec4 line;                  // half width, dash, how wide a pixel is, how clearly it is seen

#ifdef CORNERS

void shape() {
    worldPosition.y += 0.03;
    float away = distance(worldPosition.xz, _Avatar.xz), w = pixelAt(worldPosition) * (0.5 + 0.5 / max(0.2, -normalize(worldPosition - eye.xyz).y));
    line = vec4(extra.xy, w, clamp((extra.z - away) / 60.0, 0.0, 1.0) * min(1.0, 2.0 * extra.x / w));
    tint = vec4(color.rgb * _TownDash.rgb, color.a);
}

#else

vec4 paint() {
    float a = clamp((line.x - abs(texCoord.x)) / line.z + 0.5, 0.0, 1.0) * line.w;
    if (line.y > 0.0) a *= step(fract(texCoord.y / line.y), 0.5);
    return vec4(tint.rgb, tint.a * a);
}

#endif
