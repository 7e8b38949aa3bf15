// What every shader can read. The engine puts this before its code and "main" behind it.

layout(std140) uniform Frame {
    mat4 toClip;         // from the world to the screen
    vec4 eye;            // where the camera is; w: how many metres a pixel is wide at a distance of 1 metre
    vec4 look;           // where it looks; w: 1 if the distance doesn't make things smaller
    vec4 sun;            // towards the light; w: its strength
    vec4 sunColor;
    vec4 ambientColor;
    vec4 fogColor;       // w: how dense it can get
    vec4 fogRange;       // where it begins and where it is as dense as it gets
    vec4 fogCenter;      // what these metres are measured from
    vec4 screen;         // width and height in pixels, and 1 / both
    vec4 clock;          // seconds, and from where to where the camera sees
};

// From 0 again each hour: what comes round doesn't jump then if it does so a whole number of times in it.
#define seconds clock.x
#define nearest clock.y
#define farthest clock.z

#ifdef CORNERS
    // One corner of a triangle. When shape() is called the four things that are handed on are worked out; it may change them.
    #define share out
    #define fwidth(x) (x)                      // functions that serve both may use these, though only pixels have neighbours
    #define dFdx(x) (x)
    #define dFdy(x) (x)
    mat4x3 toWorld;                            // from the mesh to the world; toWorld[3] is the object's place
    layout(location = 0) in vec3 position;
    layout(location = 1) in vec3 normal;
    layout(location = 2) in vec2 uv;
    layout(location = 3) in vec4 color;
    layout(location = 4) in vec4 extra;
    layout(location = 5) in vec4 place0;       // the object's place, row by row
    layout(location = 6) in vec4 place1;
    layout(location = 7) in vec4 place2;
    layout(location = 8) in vec4 instance;     // four numbers of this object alone, white unless set
#else
    // One pixel: paint() gives its colour, not multiplied by its alpha.
    #define share in
#endif

share vec3 worldPosition;
share vec3 worldNormal;
share vec2 texCoord;
share vec4 tint;

// Metres from the eye to a point, and how wide a pixel is there.
float distanceTo(vec3 point) { return distance(point, eye.xyz); }
float pixelAt(vec3 point) { return eye.w * mix(dot(point - eye.xyz, look.xyz), 1.0, look.w); }

// From a point to the eye.
vec3 towardsEye(vec3 point) { return look.w > 0.5 ? -look.xyz : normalize(eye.xyz - point); }

float fogAt(vec3 point) { return smoothstep(fogRange.x, fogRange.y, distance(point, fogCenter.xyz)) * fogColor.w; }

// How many metres in front of the camera something is, from what CameraPicture.Depths() tells.
float metresOf(float depth) {
    if (look.w > 0.5) return mix(nearest, farthest, depth);
    return nearest * farthest / (farthest - depth * (farthest - nearest));
}

// The texture of a picture, whose colours are multiplied by their alpha, as plain colours.
vec4 picture(sampler2D source, vec2 at) {
    vec4 c = texture(source, at);
#ifdef BLENDED
    c.rgb /= max(c.a, 0.004);
#endif
    return c;
}

// For _MainTex: looks into the texture only if the material has one.
#ifdef TEXTURED
#define pictureOr(source, other) picture(source, texCoord)
#else
#define pictureOr(source, other) other
#endif

// How much of a pixel lies inside an edge: d is the distance to it, negative inside, w the pixel's width.
float cover(float d, float w) { return clamp(0.5 - d / w, 0.0, 1.0); }
