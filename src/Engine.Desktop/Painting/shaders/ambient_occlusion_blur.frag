// Blurs the noise in the result of ambient_occlusion.frag, but not across depth edges. Only ambient light is occluded,
// so surfaces that a light source lights brightly are not darkened.
in vec2 uv;
out vec4 result;
uniform sampler2D sourceTexture;        // the result of ambient_occlusion.frag
uniform sampler2D sceneTexture;         // the colours of the scene

float unpackDistance(vec4 texel) { return (texel.g + texel.b * 255.0) / 4.0; }

void main() {
    vec2 texelSize = 1.0 / vec2(textureSize(sourceTexture, 0));
    float distance = unpackDistance(texture(sourceTexture, uv));
    vec2 sum = vec2(0.0);               // of the weighted values, and of the weights
    for (int x = -2; x <= 2; x++)
        for (int y = -2; y <= 2; y++) {
            vec4 texel = texture(sourceTexture, uv + vec2(x, y) * texelSize);
            float weight = max(0.001, 1.0 - abs(unpackDistance(texel) - distance) / (0.05 * distance + 0.1));
            sum += vec2(texel.r, 1.0) * weight;
        }
    vec3 colour = texture(sceneTexture, uv).rgb;
    float brightness = smoothstep(0.5, 0.9, dot(colour, vec3(0.30, 0.59, 0.11)));
    result = vec4(vec3(mix(sum.x / sum.y, 1.0, brightness)), 1.0);
}
