uniform vec4 _ShadowColor;
uniform float _Ground;          // how high the ground is

#ifdef CORNERS
void shape() {
    float height = max(0.0, worldPosition.y - _Ground);
    worldPosition = vec3(worldPosition.x - 0.45 * sun.x * height, _Ground + 0.004 * length(toWorld[0]), worldPosition.z - 0.45 * sun.z * height);
}
#else
vec4 paint() { return _ShadowColor; }
#endif
