#if defined(FOG) && defined(FOG_IN_CORNERS)
share float fogHere;    // in small triangles, fog needn't be computed per pixel
#endif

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
#if defined(FOG) && defined(FOG_IN_CORNERS)
    fogHere = fogAt(worldPosition);
#endif
    gl_Position = toClip * vec4(worldPosition, 1.0);
}

#else

out vec4 result;

void main() {
    vec4 c = paint();
#ifdef FOG
#ifndef FOG_IN_CORNERS
    float fogHere = fogAt(worldPosition);
#endif
#ifdef ADDED
    c.rgb *= 1.0 - fogHere;
#else
    c.rgb = mix(c.rgb, fogColor.rgb, fogHere);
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
