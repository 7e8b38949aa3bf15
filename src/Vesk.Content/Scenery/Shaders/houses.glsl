// All houses of a quarter in one mesh. Near the user they sink into the ground, so that they don't hide the user.
// extra: the middle of the house (x, z), its height, its luck (random). A wall's alpha is half the width of a window as a share of its bay.
// A landmark's height is negative: it doesn't sink, but gets lower as a whole.
// A flat roof's alpha is negative: half its length, while the luck is half its width, for the rim; uv then starts at its middle.

#include "town"

uniform vec4 _TownWallShade, _TownHouse, _TownWindow, _TownLitWindow, _TownRim;

share vec3 bay;                   // luck, how clearly windows are seen, how wide a pixel is

#ifdef CORNERS

void shape() {
    vec2 middle = (toWorld * vec4(extra.x, 0.0, extra.y, 1.0)).xz;
    float standing = standingAt(middle);
    if (extra.z < 0.0) {
        worldPosition.y *= mix(0.04, 1.0, standing);
    } else {
        float eaves = extra.z + 1.4, sink = (extra.z + 0.2) * (1.0 - standing);
        float height = max(0.0, min(position.y, eaves) - sink);
        worldPosition.y = height + max(0.0, position.y - eaves) * mix(0.22, 1.0, standing);
        if (color.a >= 0.0) texCoord.y = height + sink;
    }
    worldPosition.y = mix(-3.0, worldPosition.y, freeOfSite(middle));
    float pixel = pixelAt(worldPosition);
    bay = vec3(extra.w, clamp(1.8 - pixel / 0.55, 0.0, 1.0), pixel);
    vec3 c = color.rgb * mix(_TownWallShade.rgb, vec3(1.0), clamp((dot(worldNormal, sun.xyz) + 0.25) * 1.5, 0.0, 1.0));
    c = mix(c, vec3(dot(c, vec3(0.3, 0.59, 0.11))), 0.62 * _TownHouse.a) * _TownHouse.rgb;
    tint = vec4(c * (position.y > 0.0 ? 1.0 : 0.9), color.a);
}

#else

vec4 paint() {
    vec2 cell = texCoord * vec2(0.294, 0.3226), f = abs(fract(cell) - 0.5);
    float luck = fract(dot(floor(cell), vec2(0.7549, 0.5698)) + bay.x);
    luck = fract(luck * 57.3 + luck * luck * 13.7);
    vec4 glass = luck < _TownLitWindow.a ? vec4(_TownLitWindow.rgb, 1.0) : _TownWindow;
    float window = cover((f.x - tint.a) * 3.4, bay.z) * cover((f.y - 0.24) * 3.1, bay.z) * step(0.01, tint.a);
    vec2 edge = vec2(-tint.a, bay.x) - abs(texCoord);
    float rim = tint.a < 0.0 ? cover(min(edge.x, edge.y) - 0.9, bay.z) : 0.0;
    vec3 c = mix(tint.rgb, glass.rgb, glass.a * window * bay.y);
    return vec4(mix(c, _TownRim.rgb, 0.75 * rim), 1.0);
}

#endif
