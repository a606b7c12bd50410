// Quads of the interface, with positions in window pixels.
layout(location = 0) in vec2 vertexPosition;
layout(location = 1) in vec2 vertexUv;
layout(location = 2) in vec4 vertexColour;
layout(location = 3) in float vertexGreyness;
uniform vec2 viewportSize;
out vec2 pixel;
out vec2 uv;
out vec4 colour;
out float greyness;

void main() {
    pixel = vertexPosition;
    uv = vertexUv;
    colour = vertexColour;
    greyness = vertexGreyness;
    gl_Position = vec4(vertexPosition / viewportSize * 2.0 - 1.0, 0.0, 1.0);
}
