// Quads of the interface, with positions in window pixels.
layout(location = 0) in vec2 place;
layout(location = 1) in vec2 picturePlace;
layout(location = 2) in vec4 colour;
layout(location = 3) in float grey;
uniform vec2 range;
out vec2 pixel;
out vec2 spot;
out vec4 shade;
out float greyness;

void main() {
    pixel = place;
    spot = picturePlace;
    shade = colour;
    greyness = grey;
    gl_Position = vec4(place / range * 2.0 - 1.0, 0.0, 1.0);
}
