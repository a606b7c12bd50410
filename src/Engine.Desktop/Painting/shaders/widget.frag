// Colours are premultiplied. A panel hides its content outside its clip area, which clipMatrix and clipOffset convert from pixels to
// the square from -1 to 1.
in vec2 pixel;
in vec2 uv;
in vec4 colour;
in float greyness;
uniform sampler2D sourceTexture;
uniform vec4 clipMatrix;        // two columns
uniform vec2 clipOffset;
uniform vec4 clipHardness;      // of the left, bottom, right and top edge
out vec4 result;

void main() {
    vec2 clipPosition = clipMatrix.xy * pixel.x + clipMatrix.zw * pixel.y + clipOffset;
    vec2 visibility = clamp((1.0 - abs(clipPosition)) * mix(clipHardness.xy, clipHardness.zw, step(0.0, clipPosition)), 0.0, 1.0);
    result = texture(sourceTexture, uv);
    result.rgb = mix(result.rgb, vec3(dot(result.rgb, vec3(0.299, 0.587, 0.114))), greyness);
    result *= colour * (visibility.x * visibility.y);
}
