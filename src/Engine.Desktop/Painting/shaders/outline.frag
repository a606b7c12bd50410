// The line around a figure: its own back, a little larger, in one colour. With stripes, a shape that nobody takes for a surface.
in vec3 rest;
out vec4 result;
uniform vec4 colour;
uniform float stripes;          // pixels from one to the next, 0 for none

void main() {
    burn(rest);
    result = colour;
    if (stripes > 0)
        result.a *= fract((gl_FragCoord.x + gl_FragCoord.y) / stripes) < 0.5 ? 1.7 : 0.3;
}
