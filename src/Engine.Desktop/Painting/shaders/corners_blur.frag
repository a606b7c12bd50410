// Takes the grain out of what corners.frag has found, and keeps it on its own side of edges.
in vec2 spot;
out vec4 result;
uniform sampler2D picture;

float metres(vec4 found) { return (found.g + found.b * 255.0) / 4.0; }

void main() {
    vec2 dot_ = 1.0 / vec2(textureSize(picture, 0));
    float far = metres(texture(picture, spot));
    vec2 sum = vec2(0.0);
    for (int x = -2; x <= 2; x++)
        for (int y = -2; y <= 2; y++) {
            vec4 found = texture(picture, spot + vec2(x, y) * dot_);
            float weight = max(0.001, 1.0 - abs(metres(found) - far) / (0.05 * far + 0.1));
            sum += vec2(found.r, 1.0) * weight;
        }
    result = vec4(vec3(sum.x / sum.y), 1.0);
}
