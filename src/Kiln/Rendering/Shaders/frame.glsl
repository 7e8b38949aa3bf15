// What every shader can read. The engine puts this before the shader's own code and "main" after it.

layout(std140) uniform Frame {
    mat4 toClip;         // from world space to clip space
    vec4 eye;            // the camera's position; w: how wide a pixel is at a distance of 1 metre, in metres
    vec4 look;           // the camera's direction; w: 1 if it is orthographic
    vec4 sun;            // towards the light; w: its strength
    vec4 sunColor;
    vec4 ambientColor;
    vec4 fogColor;       // w: how dense it can get
    vec4 fogRange;       // the distances where it begins and where it is densest
    vec4 fogCenter;      // what these distances are measured from
    vec4 screen;         // width and height in pixels, and 1 / each
    vec4 clock;          // seconds, then the camera's near and far distance
};

// Restarts at 0 every hour. Periodic motion doesn't jump then if its period divides the hour evenly.
#define seconds clock.x
#define nearest clock.y
#define farthest clock.z

#ifdef CORNERS
    // One corner of a triangle. When shape() is called, the four shared values below have been computed; it may change them.
    #define share out
    #define fwidth(x) (x)                      // functions for both corners and pixels may use these, though only pixels have neighbours
    #define dFdx(x) (x)
    #define dFdy(x) (x)
    mat4x3 toWorld;                            // from mesh to world space; toWorld[3] is the object's place
    layout(location = 0) in vec3 position;
    layout(location = 1) in vec3 normal;
    layout(location = 2) in vec2 uv;
    layout(location = 3) in vec4 color;
    layout(location = 4) in vec4 extra;
    layout(location = 5) in vec4 place0;       // the object's transform, row by row
    layout(location = 6) in vec4 place1;
    layout(location = 7) in vec4 place2;
    layout(location = 8) in vec4 instance;     // four numbers of this object alone, white unless set
#else
    // One pixel: paint() returns its colour, not premultiplied by alpha.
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

// Converts a value from CameraPicture.Depths() to metres in front of the camera.
float metresOf(float depth) {
    if (look.w > 0.5) return mix(nearest, farthest, depth);
    return nearest * farthest / (farthest - depth * (farthest - nearest));
}

// Reads the texture of a picture, undoing its premultiplied alpha.
vec4 picture(sampler2D source, vec2 at) {
    vec4 c = texture(source, at);
#ifdef BLENDED
    c.rgb /= max(c.a, 0.004);
#endif
    return c;
}

// For _MainTex: reads the texture only if the material has one.
#ifdef TEXTURED
#define pictureOr(source, other) picture(source, texCoord)
#else
#define pictureOr(source, other) other
#endif

// How much of a pixel lies inside an edge: d is the distance to it, negative inside, w the pixel's width.
float cover(float d, float w) { return clamp(0.5 - d / w, 0.0, 1.0); }
