#ifdef CORNERS

#ifdef SKINNED
uniform vec4 boneMatrices[3 * 64];

mat4x3 place() {
    vec4 r0 = vec4(0), r1 = vec4(0), r2 = vec4(0);
    for (int i = 0; i < 4; i++) {
        int at = int(bones[i]) * 3;
        r0 += boneMatrices[at] * boneShares[i];
        r1 += boneMatrices[at + 1] * boneShares[i];
        r2 += boneMatrices[at + 2] * boneShares[i];
    }
    return transpose(mat3x4(r0, r1, r2));
}
#else
mat4x3 place() { return transpose(mat3x4(place0, place1, place2)); }
#endif

void main() {
    toWorld = place();
    worldPosition = toWorld * vec4(position, 1.0);
    worldNormal = normalize(mat3(toWorld) * normal);
    texCoord = uv;
    tint = color * instance;
#ifdef SHAPED
    shape();
#endif
    gl_Position = toClip * vec4(worldPosition, 1.0);
}

#else

out vec4 result;

void main() {
    vec4 c = paint();
#ifdef FOG
    float fog = fogAt(worldPosition);
#ifdef ADDED
    c.rgb *= 1.0 - fog;
#else
    c.rgb = mix(c.rgb, fogColor.rgb, fog);
#endif
#endif
#ifdef BLENDED
    c.rgb *= c.a;
#else
    c.a = 1.0;
#endif
    result = c;
}

#endif
