uniform sampler2D _MainTex;
uniform vec4 _Color;

#ifdef CORNERS
void shape() { tint *= _Color; }
#else
vec4 paint() { return pictureOr(_MainTex, vec4(1.0)) * tint; }
#endif
