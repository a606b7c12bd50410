// One direction of a Gaussian blur. With a threshold, only bright pixels are included.
in vec2 uv;
out vec4 result;
uniform sampler2D sourceTexture;
uniform vec2 blurStep;              // horizontal or vertical, in texture coordinates
uniform float brightnessThreshold;  // 0 for none

// Each sample lies between two texels, so that linear filtering reads both at once.
const float WEIGHTS[3] = float[](0.2270, 0.3162, 0.0703);
const float OFFSETS[3] = float[](0.0, 1.3846, 3.2308);

vec3 readBright(vec2 uv) {
    vec3 colour = texture(sourceTexture, uv).rgb;
    float brightness = max(colour.r, max(colour.g, colour.b));
    return brightnessThreshold > 0.0 ? colour * smoothstep(brightnessThreshold, 1.0, brightness) : colour;
}

void main() {
    vec3 sum = readBright(uv) * WEIGHTS[0];
    for (int i = 1; i < 3; i++)
        sum += (readBright(uv + blurStep * OFFSETS[i]) + readBright(uv - blurStep * OFFSETS[i])) * WEIGHTS[i];
    result = vec4(sum, 1.0);
}
