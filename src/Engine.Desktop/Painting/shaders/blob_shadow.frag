// The blob shadow under a body or a foot. The image is multiplied by it.
in vec2 spot;
flat in float darkness;
out vec4 result;

void main() {
    float near = max(0.0, 1.0 - dot(spot, spot));
    result = vec4(vec3(1.0 - darkness * near * near), 1.0);
}
