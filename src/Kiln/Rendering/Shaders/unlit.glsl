uniform sampler2D _MainTex;
uniform vec4 _Color;

vec4 paint() { return picture(_MainTex, texCoord) * _Color * tint; }
