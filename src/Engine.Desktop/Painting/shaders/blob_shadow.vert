// A quad on the ground, given by its centre and half its width. Needs no vertex buffer.
const vec2 CORNERS[6] = vec2[](vec2(-1, -1), vec2(1, -1), vec2(1, 1), vec2(-1, -1), vec2(1, 1), vec2(-1, 1));
uniform mat4 view;
uniform vec4 blobShadows[2 * MAX_BLOB_SHADOWS];     // centre and half width; darkness
out vec2 spot;
flat out float darkness;

void main() {
    int which = gl_VertexID / 6;
    vec4 place = blobShadows[which * 2];
    spot = CORNERS[gl_VertexID % 6];
    darkness = blobShadows[which * 2 + 1].x;
    gl_Position = view * vec4(place.xyz + vec3(spot.x, 0.0, spot.y) * place.w, 1.0);
}
