// Sky, hills, far towers and clouds around the eye. A corner's colour says which of the sky's three colours it takes, from the
// horizon up; black is fog. The texture: far hills (red), near ones with towers (green), clouds (blue).

uniform sampler2D _MainTex;
uniform vec4 _SkyLow, _SkyMiddle, _SkyHigh, _SkyFog, _HillsFar, _HillsNear, _Cloud;

share float haze;

#ifdef CORNERS

void shape() {
    worldPosition = eye.xyz + position * farthest * 0.9;
    haze = clamp(position.y * 14.0, 0.0, 1.0);
    vec3 c = color.r * _SkyLow.rgb + color.g * _SkyMiddle.rgb + color.b * _SkyHigh.rgb;
    tint = vec4(c + (1.0 - color.r - color.g - color.b) * _SkyFog.rgb, 1.0);
}

#else

vec4 paint() {
    vec3 t = texture(_MainTex, texCoord).rgb;
    float cloud = texture(_MainTex, texCoord + vec2(seconds / 450.0, 0.0)).b;
    vec3 c = mix(tint.rgb, _Cloud.rgb, cloud * _Cloud.a);
    c = mix(c, _HillsFar.rgb, t.r);
    c = mix(c, _HillsNear.rgb, t.g * (0.35 + 0.65 * haze));
    return vec4(c, 1.0);
}

#endif
