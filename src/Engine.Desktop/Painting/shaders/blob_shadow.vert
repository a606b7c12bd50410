// A quad on the ground, given by its centre and half its width. Needs no vertex buffer.
const vec2 CORNERS[6] = vec2[](vec2(-1, -1), vec2(1, -1), vec2(1, 1), vec2(-1, -1), vec2(1, 1), vec2(-1, 1));
uniform mat4 viewProjection;
uniform vec4 blobShadows[2 * MAX_BLOB_SHADOWS];     // two per shadow: its centre and half width; its darkness in x
out vec2 offset;
flat out float darkness;

void main() {
    int index = gl_VertexID / 6;
    vec4 centerAndSize = blobShadows[index * 2];
    offset = CORNERS[gl_VertexID % 6];
    darkness = blobShadows[index * 2 + 1].x;
    gl_Position = viewProjection * vec4(centerAndSize.xyz + vec3(offset.x, 0.0, offset.y) * centerAndSize.w, 1.0);
}
