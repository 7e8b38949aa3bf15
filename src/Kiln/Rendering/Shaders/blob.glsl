// A soft dark disc.
uniform vec4 _ShadowColor;

vec4 paint() {
    float d = length(texCoord * 2.0 - 1.0);
    float soft = 1.0 - smoothstep(0.35, 1.0, d);
    return vec4(_ShadowColor.rgb, _ShadowColor.a * soft * tint.a);
}
