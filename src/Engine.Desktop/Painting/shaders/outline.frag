// The outline of a figure: its back faces, slightly enlarged, in one colour. With stripes it cannot be mistaken for a surface.
in vec3 rest;
out vec4 result;
uniform vec4 colour;
uniform float stripes;          // distance between stripes in pixels, 0 for none

void main() {
    burn(rest);
    result = colour;
    if (stripes > 0)
        result.a *= fract((gl_FragCoord.x + gl_FragCoord.y) / stripes) < 0.5 ? 1.7 : 0.3;
}
