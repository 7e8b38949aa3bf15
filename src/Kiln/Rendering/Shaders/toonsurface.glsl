#include "toon"

uniform sampler2D _MainTex;
uniform vec4 _Color;
uniform vec4 _AddColor;
#ifdef HAIR
uniform vec4 _HeadCenter;
#endif

// extra.x: how deep in a nook a corner lies, 0 in the open.
share float hidden;

#ifdef CORNERS
void shape() { hidden = extra.x; }
#else
vec4 paint() {
    vec4 c = texture(_MainTex, texCoord);
#ifdef FOLDS
    float fold = c.a;   // such textures have no holes
    c.a = 1.0;
#else
    float fold = 0.5;
#endif
    c *= _Color * tint;
    vec3 n = normalize(worldNormal), v = towardsEye(worldPosition);
    float light = toonLight(n, fold, hidden);
#ifdef FACE
    light += 0.24 * smoothstep(0.15, 0.45, 1.0 - hidden);   // faces stay bright
#endif
    float lit = toonLit(light);
    vec3 result = c.rgb * toonTone(light, lit) + toonRim(c.rgb, n, v, hidden);
#ifdef HAIR
    result += toonHairShine(c.rgb, worldPosition, _HeadCenter.xyz, n, v, lit);
#endif
    return vec4(result + _AddColor.rgb, c.a);
}
#endif
