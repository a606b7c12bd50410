// A texture times a colour, over the whole image.
in vec2 spot;
out vec4 result;
uniform sampler2D picture;
uniform vec4 cover;

void main() {
    result = vec4(texture(picture, spot).rgb * cover.rgb, cover.a);
}
