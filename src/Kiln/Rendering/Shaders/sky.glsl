uniform vec4 _Horizon;
uniform vec4 _Middle;
uniform vec4 _Top;

#ifdef CORNERS
void shape() { worldPosition = eye.xyz + position * farthest; }
#else
vec4 paint() {
    float up = normalize(worldPosition - eye.xyz).y;
    vec3 c = mix(_Horizon.rgb, _Middle.rgb, smoothstep(0.0, 0.22, up));
    return vec4(mix(c, _Top.rgb, smoothstep(0.18, 0.75, up)), 1.0);
}
#endif
