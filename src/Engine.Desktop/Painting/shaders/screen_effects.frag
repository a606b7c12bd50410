// Post-processing: removes all colours but red, so that blood and explosives stay visible, blurs from the centre, or distorts.
in vec2 uv;
out vec4 result;
uniform sampler2D sourceTexture;
uniform float greyness;     // 0 is in colour, 1 in black and white
uniform vec2 radialBlur;    // length, and strength towards the edges
uniform vec2 fishEye;       // strength of the distortion, horizontal and vertical

const float BLUR_OFFSETS[8] = float[](-0.08, -0.05, -0.03, -0.01, 0.01, 0.03, 0.05, 0.08);

void main() {
    vec2 distortedUv = uv;
    vec2 position = (uv - 0.5) * 2.0;       // -1 to 1
    distortedUv -= vec2((1.0 - position.y * position.y) * fishEye.x * position.x, (1.0 - position.x * position.x) * fishEye.y * position.y);
    vec3 colour = texture(sourceTexture, distortedUv).rgb;
    if (radialBlur.y > 0.0) {
        vec2 fromCenter = distortedUv - 0.5;
        float distance = length(fromCenter);
        vec3 sum = colour;
        for (int i = 0; i < 8; i++)
            sum += texture(sourceTexture, distortedUv + fromCenter * BLUR_OFFSETS[i] * radialBlur.x).rgb;
        colour = mix(colour, sum / 9.0, clamp(distance * radialBlur.y, 0.0, 1.0));
    }
    float grey = dot(colour, vec3(0.30, 0.59, 0.11));
    float redness = (colour.r - max(colour.g, colour.b)) / max(colour.r, 0.05);
    result = vec4(mix(colour, vec3(grey), greyness * (1.0 - smoothstep(0.5, 0.75, redness))), 1.0);
}
