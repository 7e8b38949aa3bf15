uniform sampler2D _MainTex;
uniform vec4 _Color;

vec4 paint() {
    vec4 c = picture(_MainTex, texCoord) * _Color * tint;
    float light = clamp(dot(normalize(worldNormal), sun.xyz), 0.0, 1.0);
    return vec4(c.rgb * (ambientColor.rgb + sunColor.rgb * light * (1.0 - ambientColor.rgb)), c.a);
}
