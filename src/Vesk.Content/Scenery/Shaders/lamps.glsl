// Light of street lamps on the ground. uv: from the lamp, 1 at the rim.

#include "town"

uniform vec4 _TownLamp;

#ifdef CORNERS

void shape() {
    worldPosition.y += 0.05;
    tint = vec4(_TownLamp.rgb, _TownLamp.a * clamp((700.0 - distance(worldPosition.xz, _Avatar.xz)) / 120.0, 0.0, 1.0));
}

#else

vec4 paint() {
    float r = clamp(1.0 - dot(texCoord, texCoord), 0.0, 1.0);
    return vec4(tint.rgb, tint.a * r * (0.35 + 0.65 * r * r * r));
}

#endif
