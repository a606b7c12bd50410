// The blob shadow under a body or a foot. The image is multiplied by it.
in vec2 offset;                 // from the centre: the edge of the shadow is at length 1
flat in float darkness;
out vec4 result;

void main() {
    float falloff = max(0.0, 1.0 - dot(offset, offset));
    result = vec4(vec3(1.0 - darkness * falloff * falloff), 1.0);
}
