// Trees are pictures that face the camera. extra: how far the corner lies from the foot, to the right and up.

#include "town"

uniform sampler2D _MainTex;
uniform vec4 _TownTree;

#ifdef CORNERS

void shape() {
    float away = distance(worldPosition.xz, _Avatar.xz);
    float size = clamp((away - 16.0) / 12.0, 0.0, 1.0) * clamp((720.0 - away) / 120.0, 0.0, 1.0) * clamp((distanceTo(worldPosition) - 112.0) / 20.0, 0.0, 1.0) * freeOfSite(worldPosition.xz);
    vec3 right = normalize(vec3(look.z, 0.0, -look.x)), up = normalize(vec3(0.0, 1.0, 0.0) + 0.6 * cross(look.xyz, right));
    worldPosition += (right * extra.x + up * extra.y) * size;
    tint = color * _TownTree;
}

#else

vec4 paint() {
    vec4 c = picture(_MainTex, texCoord);
    if (c.a < 0.12) discard;
    return c * tint;
}

#endif
