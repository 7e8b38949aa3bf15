uniform sampler2D _MainTex;
uniform vec4 _Color;

#ifdef CORNERS
void shape() {
    float light = clamp(dot(worldNormal, sun.xyz), 0.0, 1.0);
    tint *= _Color * vec4(ambientColor.rgb + sunColor.rgb * light * (1.0 - ambientColor.rgb), 1.0);
}
#else
vec4 paint() { return pictureOr(_MainTex, vec4(1.0)) * tint; }
#endif
