// Blurs the noise in the result of ambient_occlusion.frag, but not across depth edges. Only ambient light is occluded,
// so surfaces that a lamp lights brightly are not darkened.
in vec2 spot;
out vec4 result;
uniform sampler2D picture;
uniform sampler2D colourMap;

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
    vec3 colour = texture(colourMap, spot).rgb;
    float bright = smoothstep(0.5, 0.9, dot(colour, vec3(0.30, 0.59, 0.11)));
    result = vec4(vec3(mix(sum.x / sum.y, 1.0, bright)), 1.0);
}
