#ifdef CORNERS

void main() {
    toWorld = transpose(mat3x4(place0, place1, place2));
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
#elif !defined(WHOLE)
    c.a = 1.0;
#endif
    result = c;
}

#endif
