uniform sampler2D _MainTex;
uniform vec4 _Color;
uniform vec4 _OutlineColor;
uniform float _OutlineWidth;     // in metres of the model

#ifdef CORNERS
void shape() {
    float pixel = pixelAt(worldPosition);
    worldPosition += worldNormal * clamp(_OutlineWidth * length(toWorld[0]), 1.05 * pixel, 3.2 * pixel);
}
#else
vec4 paint() {
    vec3 base = pictureOr(_MainTex, vec4(1.0)).rgb * _Color.rgb * tint.rgb;
    return vec4(mix(0.3 * base * base, _OutlineColor.rgb, 0.65), 1.0);
}
#endif
