// Flat tones with hard edges, as in a drawing.

uniform vec4 _Shadow;    // multiplies surfaces that face away from the light
uniform vec4 _Deep;      // and those turned further away still

// How much light a corner gets; hidden: 1 in the deepest nook. Pixels may add 2 * (fold - 0.5) for drawn folds.
float toonLight(vec3 n, float hidden) { return dot(n, sun.xyz) - 0.7 * hidden; }

// How far a pixel is on the bright side: 0 or 1, except along the edge itself.
float toonLit(float light, float w) { return smoothstep(0.08 - w, 0.08 + w, light); }

vec3 toonTone(vec3 mild, vec3 deep, float light, float lit, float w) { return mix(mix(deep, mild, smoothstep(-0.42 - w, -0.42 + w, light)), vec3(1.0), lit); }
vec3 toonTone(float light, float lit, float w) { return toonTone(_Shadow.rgb, _Deep.rgb, light, lit, w); }

float toonEdge(float light) { return fwidth(light) * 0.7 + 0.012; }

// The thin light along the edge of surfaces that face up, per corner; pixels show it where facing, the cosine to the eye, is small.
float toonRim(vec3 n, float hidden) { return smoothstep(0.1, 0.6, dot(n, normalize(vec3(-0.3 * sun.x, 0.6, -0.2 * sun.z)))) * (1.0 - hidden); }

// A ring of light around the head, broken up by locks of hair.
vec3 toonHairShine(vec3 base, vec3 point, vec3 head, vec3 n, vec3 v, float lit) {
    vec3 q = normalize(point - head), s = normalize(cross(vec3(0.0, 1.0, 0.0), q));
    float facing = dot(normalize(vec3(q.x, 0.0, q.z)), normalize(vec3(sun.x + 1.2 * v.x, 0.0, sun.z + 1.2 * v.z)));
    float height = q.y + 0.20 * dot(n, s) - 0.10 * (1.0 - dot(n, q));
    float ring = 0.052 * smoothstep(0.30, 0.95, facing);
    return cover(abs(height - 0.66) - ring, fwidth(height) + 0.001) * (vec3(0.50, 0.56, 0.68) * 0.20 + base * 0.32) * lit;
}
