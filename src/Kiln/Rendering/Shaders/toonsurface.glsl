#include "toon"

uniform sampler2D _MainTex;
uniform vec4 _Color;
uniform vec4 _AddColor;

// Computed per corner, which is much cheaper and looks the same.
share float light;
share float rim;
share float facing;
#ifdef FIGURE
share float skin;
#endif
#ifdef RIM
share float edge;
#endif

#ifdef CORNERS

// extra.x: how deep in a nook a corner lies, 0 in the open.
void shape() {
    light = toonLight(worldNormal, extra.x);
    rim = toonRim(worldNormal, extra.x);
    facing = dot(worldNormal, towardsEye(worldPosition));
#ifdef FACE
    // Faces stay bright: what we see of one that looks down is lit from the ground.
    light += 0.06 * smoothstep(0.55, 0.85, 1.0 - extra.x) + sun.y * max(-worldNormal.y, 0.0) * smoothstep(0.35, 0.75, facing);
#endif
    tint *= _Color;
#ifdef FIGURE
    skin = extra.y;
#endif
#ifdef RIM
    // Light from behind, on the right and slightly above; none in nooks.
    vec3 behind = normalize(0.9 * cross(vec3(0.0, 1.0, 0.0), look.xyz) + vec3(0.0, 0.25, 0.0) + 0.1 * look.xyz);
    edge = smoothstep(0.15, 0.40, dot(worldNormal, behind)) * smoothstep(0.5, 0.8, 1.0 - extra.x);
#endif
}

#else

#ifdef HAIR
uniform vec4 _HeadCenter;
#endif

#ifdef FIGURE
uniform vec4 _SkinShadow;
uniform vec4 _SkinDeep;
#endif

#ifdef RIM
uniform vec4 _Rim;
#ifdef FOLDS
#define RIM_FROM 0.34    // creases aren't edges
#else
#define RIM_FROM 0.50
#endif
#endif

vec4 paint() {
    vec4 c = pictureOr(_MainTex, vec4(1.0, 1.0, 1.0, 0.5));
    float bent = light;
#ifdef FOLDS
    bent += 2.0 * (c.a - 0.5);    // such textures have no holes
    c.a = 1.0;
#elif !defined(TEXTURED)
    c.a = 1.0;
#endif
    c *= tint;
    float w = toonEdge(bent), lit = toonLit(bent, w);
    vec3 tone = toonTone(bent, lit, w);
#ifdef FIGURE
    tone = mix(tone, toonTone(_SkinShadow.rgb, _SkinDeep.rgb, bent, lit, w), skin);
#endif
    vec3 result = c.rgb * tone + rim * (1.0 - smoothstep(0.28, 0.38, facing)) * (0.05 + 0.16 * c.rgb);
#ifdef HAIR
    result += toonHairShine(c.rgb, worldPosition, _HeadCenter.xyz, normalize(worldNormal), towardsEye(worldPosition), lit);
#endif
#ifdef RIM
    result = mix(result, _Rim.rgb, _Rim.a * edge * (1.0 - smoothstep(RIM_FROM - 0.08, RIM_FROM, facing)));
#endif
    return vec4(result + _AddColor.rgb, c.a);
}

#endif
