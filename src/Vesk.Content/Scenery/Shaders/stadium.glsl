// A stadium on the map. A corner's alpha says how much of its colour is that of the stadium's powers, which is the instance's; an
// alpha of 0 there stands for all three powers. extra: how far a corner shines by itself, whether it belongs to the band around
// the wall, and where along that band it is.

#include "town"

uniform sampler2D _MainTex;
uniform vec4 _TownStadium;

share vec3 tone;

#ifdef CORNERS

vec3 prism(float turn) {
    float t = abs(fract(turn) * 2.0 - 1.0) * 3.0;
    vec3 c = mix(vec3(0.04, 0.62, 0.36), vec3(0.12, 0.44, 0.95), clamp(t, 0.0, 1.0));
    return mix(mix(c, vec3(0.48, 0.23, 0.94), clamp(t - 1.0, 0.0, 1.0)), vec3(0.89, 0.16, 0.48), clamp(t - 2.0, 0.0, 1.0));
}

void shape() {
    vec3 power = instance.a < 0.5 && extra.y > 0.5 ? prism(extra.z) : instance.rgb;
    float light = dot(worldNormal, sun.xyz);
    tone = light > 0.08 ? vec3(1.0) : light > -0.42 ? vec3(0.72, 0.76, 0.87) : vec3(0.62, 0.67, 0.8);
    tone = mix(tone * _TownStadium.rgb * (1.0 - 0.12 * _TownStadium.a), vec3(1.0), extra.x);
    tint = vec4(mix(color.rgb, power, color.a) * tone, 1.0);
}

#else

vec4 paint() {
    vec4 t = texture(_MainTex, texCoord);
    return vec4(t.rgb * tone + tint.rgb * (1.0 - t.a), 1.0);
}

#endif
