// Post-processing: removes all colours but red, so that blood and explosives stay visible, blurs from the centre, or distorts.
in vec2 spot;
out vec4 result;
uniform sampler2D picture;
uniform float amount;       // strength of the grey, 0 to 1
uniform vec2 reach;         // radial blur: length, and strength towards the edges
uniform vec2 bend;          // fish-eye distortion, horizontal and vertical

const float STEPS[8] = float[](-0.08, -0.05, -0.03, -0.01, 0.01, 0.03, 0.05, 0.08);

void main() {
    vec2 place = spot;
    vec2 away = (spot - 0.5) * 2.0;
    place -= vec2((1.0 - away.y * away.y) * bend.x * away.x, (1.0 - away.x * away.x) * bend.y * away.y);
    vec3 colour = texture(picture, place).rgb;
    if (reach.y > 0.0) {
        vec2 out_ = place - 0.5;
        float distance = length(out_);
        vec3 sum = colour;
        for (int i = 0; i < 8; i++)
            sum += texture(picture, place + out_ * STEPS[i] * reach.x).rgb;
        colour = mix(colour, sum / 9.0, clamp(distance * reach.y, 0.0, 1.0));
    }
    float grey = dot(colour, vec3(0.30, 0.59, 0.11));
    float redness = (colour.r - max(colour.g, colour.b)) / max(colour.r, 0.05);
    result = vec4(mix(colour, vec3(grey), amount * (1.0 - smoothstep(0.5, 0.75, redness))), 1.0);
}
