// Draws a texture over the whole image, multiplied by a colour. The alpha value is that of the colour.
in vec2 uv;
out vec4 result;
uniform sampler2D sourceTexture;
uniform vec4 colour;

void main() {
    result = vec4(texture(sourceTexture, uv).rgb * colour.rgb, colour.a);
}
