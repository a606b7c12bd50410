// Colours are premultiplied. A panel clips everything outside a square from -1 to 1.
in vec2 pixel;
in vec2 spot;
in vec4 shade;
in float greyness;
uniform sampler2D picture;
uniform vec4 clipTurn;
uniform vec2 clipShift;
uniform vec4 clipHardness;
out vec4 result;

void main() {
    vec2 place = clipTurn.xy * pixel.x + clipTurn.zw * pixel.y + clipShift;
    vec2 shown = clamp((1.0 - abs(place)) * mix(clipHardness.xy, clipHardness.zw, step(0.0, place)), 0.0, 1.0);
    result = texture(picture, spot);
    result.rgb = mix(result.rgb, vec3(dot(result.rgb, vec3(0.299, 0.587, 0.114))), greyness);
    result *= shade * (shown.x * shown.y);
}
