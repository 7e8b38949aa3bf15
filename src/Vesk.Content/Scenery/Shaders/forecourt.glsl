// The hexagon that a stadium stands on. uv: metres from its middle. instance: its size, whether the user is near, whether it can
// be entered (both 0 or 1).

#include "town"

uniform vec4 _TownStadium, _TownPark, _TownParkStripe;

share vec4 state;
share float pixel;

#ifdef CORNERS

void shape() {
    pixel = pixelAt(worldPosition) * (0.5 + 0.5 / max(0.2, -normalize(worldPosition - eye.xyz).y));
    worldPosition.y += 0.06;
    state = instance;
}

#else

vec4 paint() {
    vec2 p = texCoord, q = abs(p);
    float r = max(0.866 * q.x + 0.5 * q.y, q.y) - state.x, w = pixel, night = _TownStadium.a;
    vec3 green = mix(_TownPark.rgb, _TownParkStripe.rgb, cover((abs(fract(p.x / 9.0) - 0.5) - 0.25) * 9.0, w));
    vec3 paving = mix(green, vec3(1.0), 0.42 - 0.28 * night);
    vec3 turf = mix(green, vec3(0.07, 0.78, 0.46), 0.3);
    vec3 c = mix(paving, turf, state.y);
    vec3 line = mix(vec3(1.0), vec3(0.06, 0.66, 0.38), state.y);
    c = mix(c, line, cover(abs(r + 1.1) - 0.9, w));
    c = mix(c, vec3(1.0), 0.8 * cover(abs(r + 3.6) - 0.25, w));
    vec2 shade = (p - vec2(0.14, 0.1) * state.x) / state.x;
    c *= 1.0 - (0.2 - 0.12 * night) * clamp((0.92 - length(shade)) * 5.0, 0.0, 1.0);
    c += night * vec3(0.16, 0.2, 0.16) * clamp(1.1 - length(p) / state.x, 0.0, 1.0);
    float wave = fract(seconds / 2.25);
    c = mix(c, vec3(1.0), state.z * (1.0 - wave) * 0.7 * cover(abs(length(p) - state.x * (0.45 + 0.6 * wave)) - 0.9, w));
    return vec4(c, cover(r, w));
}

#endif
