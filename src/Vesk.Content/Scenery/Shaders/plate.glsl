// A picture that faces the camera and keeps its size. uv: its own; extra: on which side of the middle a corner is; the mesh is a single point.

uniform sampler2D _MainTex;
uniform vec4 _Plate;              // width and height in pixels, how far above the point it hangs

#ifdef CORNERS

void shape() {
    vec3 right = normalize(vec3(look.z, 0.0, -look.x)), up = cross(look.xyz, right);
    // Letters blur unless they lie on whole pixels.
    vec4 at = toClip * vec4(worldPosition, 1.0);
    vec2 pixel = (at.xy / at.w * 0.5 + 0.5) * screen.xy, off = floor(pixel + 0.5) - pixel;
    vec2 corner = extra.xy * _Plate.xy * 0.5 + vec2(off.x, _Plate.z - off.y);
    worldPosition += (right * corner.x + up * corner.y) * pixelAt(worldPosition);
    tint = instance;
}

#else

vec4 paint() { return picture(_MainTex, texCoord) * tint; }

#endif
