// Cars, boats and trains that move by themselves. position is a corner of the vehicle. It follows a curve of three points in the tile,
// from extra.xy via extra.zw to uv, and then starts over, where the vehicle of the curve before has just arrived: they look like one.
// A colour's alpha: where on the curve it starts, + 1 if it appears at the beginning, + 2 if it disappears at the end, + 4 for boats,
// + 8 for trains.

#include "town"

uniform vec4 _TownHouse, _TownStadium;

#ifdef CORNERS

void shape() {
    float code = floor(color.a), start = color.a - code;
    float isTrain = step(8.0, code), isBoat = step(4.0, code - 8.0 * isTrain);
    code -= 8.0 * isTrain + 4.0 * isBoat;
    float goes = step(2.0, code), comes = code - 2.0 * goes;
    float t = fract(start + seconds / (10.0 + 30.0 * isBoat - 2.5 * isTrain));
    vec2 a = mix(extra.xy, extra.zw, t), b = mix(extra.zw, uv, t), at = mix(a, b, t), way = normalize(b - a);
    float size = min(mix(1.0, clamp(t * 25.0, 0.0, 1.0), comes), mix(1.0, clamp((1.0 - t) * 25.0, 0.0, 1.0), goes));
    vec3 place = toWorld * vec4(at.x, 0.0, at.y, 1.0);
    float away = distance(place.xz, _Avatar.xz);
    size *= clamp((620.0 - away) / 40.0, 0.0, 1.0) * clamp((away - 14.0) / 10.0, 0.0, 1.0);
    worldPosition = place + vec3(way.y * position.x + way.x * position.z, position.y, way.y * position.z - way.x * position.x) * size;
    vec3 n = vec3(way.y * normal.x + way.x * normal.z, normal.y, way.y * normal.z - way.x * normal.x);
    float lit = n.y > 0.5 ? 1.0 : dot(n, sun.xyz) > 0.0 ? 0.88 : 0.74;
    tint = vec4(color.rgb * lit * mix(vec3(1.0), _TownHouse.rgb * 1.3, _TownHouse.a), 1.0);
}

#else

vec4 paint() { return tint; }

#endif
