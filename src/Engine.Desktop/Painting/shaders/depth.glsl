// The depth of what has been drawn. Shared by all shaders that read it.
uniform sampler2D depth;
uniform vec4 range;                 // near plane, far plane, and two values that differ per shader

float metres(float stored) {
    return 2.0 * range.x * range.y / (range.y + range.x - (stored * 2.0 - 1.0) * (range.y - range.x));
}
