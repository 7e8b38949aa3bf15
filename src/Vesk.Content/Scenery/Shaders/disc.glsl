// What a figure stands on: a disc with a white rim and a soft shadow. uv: from the middle, 1 at the rim.

#include "town"

#ifdef CORNERS

void shape() {
    worldPosition = lifted(worldPosition);
    tint = instance;
}

#else

vec4 paint() {
    float r = length(texCoord), w = fwidth(r) + 0.001;
    vec3 c = mix(mix(vec3(0.0, 0.1, 0.08), vec3(1.0), cover(r - 1.0, w)), tint.rgb, cover(r - 0.84, w));
    return vec4(c, max(cover(r - 1.0, w), 0.3 * clamp((1.3 - r) * 3.3, 0.0, 1.0)) * tint.a);
}

#endif
