// One direction of a Gaussian blur. With a threshold, only bright pixels are included.
in vec2 spot;
out vec4 result;
uniform sampler2D picture;
uniform vec2 way;
uniform float amount;       // threshold of the brightness, 0 for none

const float WEIGHTS[3] = float[](0.2270, 0.3162, 0.0703);
const float PLACES[3] = float[](0.0, 1.3846, 3.2308);

vec3 taken(vec2 place) {
    vec3 colour = texture(picture, place).rgb;
    float brightest = max(colour.r, max(colour.g, colour.b));
    return amount > 0.0 ? colour * smoothstep(amount, 1.0, brightest) : colour;
}

void main() {
    vec3 sum = taken(spot) * WEIGHTS[0];
    for (int i = 1; i < 3; i++)
        sum += (taken(spot + way * PLACES[i]) + taken(spot - way * PLACES[i])) * WEIGHTS[i];
    result = vec4(sum, 1.0);
}
