// The line around a figure: its own back, a little larger, in one colour.
in vec3 rest;
out vec4 result;
uniform vec4 colour;

void main() {
    burn(rest);
    result = colour;
}
