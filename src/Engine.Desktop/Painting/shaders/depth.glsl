// What has been drawn, by how far it is. Shared by all that reads the depth.
uniform sampler2D depth;
uniform vec4 range;                 // near, far, and two numbers of whoever reads it

float metres(float stored) {
    return 2.0 * range.x * range.y / (range.y + range.x - (stored * 2.0 - 1.0) * (range.y - range.x));
}
