// What all surfaces of the town share. The colours change with the time of day.

uniform vec4 _Avatar;             // where the user is; w: the reach of the radar
uniform vec4 _TownSite;           // where somebody is about to build; w: how much room that takes, or 0
uniform vec4 _TownDrift;          // x, z: how far clouds have drifted; w: 1 if houses are left out

#ifdef CORNERS

// A cheap sine wave made of parabolas: up and down between -1 and 1 once in each unit.
float wave(float x) {
    x = fract(x) * 2.0 - 1.0;
    return 4.0 * x * (1.0 - abs(x));
}

// 0 where somebody is about to build and within the given metres around it, otherwise 1.
float freeOfSite(vec2 place, float around) { return _TownSite.w > 0.0 ? clamp((distance(place, _TownSite.xz) - _TownSite.w - around) / 16.0, 0.0, 1.0) : 1.0; }
float freeOfSite(vec2 place) { return freeOfSite(place, 0.0); }

// How much of the houses is standing at a place: nothing around the user.
float standingAt(vec2 place) { return clamp((distance(place, _Avatar.xz) - 40.0) / 220.0, 0.0, 1.0) * freeOfSite(place); }

// How much a cloud darkens a place, 0 to 1.
float cloudAt(vec2 place) {
    vec2 p = (place + _TownDrift.xz) / 900.0;
    return clamp(1.4 * wave(p.x + 0.35 * wave(p.y * 1.3)) * wave(0.3 + p.y + 0.3 * wave(p.x * 1.7)), 0.0, 1.0);
}

// A point of the ground moved towards the eye, so that it lies over sunken roofs but still looks the same.
vec3 lifted(vec3 p) { return p + (eye.xyz - p) * 4.5 / max(10.0, eye.y - p.y); }

#endif
