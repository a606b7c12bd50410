// Screen-space ambient occlusion, computed from the depth alone.
// Red is the fraction of ambient light that remains. Green and blue are the distance, for the blur.
in vec2 uv;
out vec4 result;
uniform vec2 halfView;                  // half the width and height of the visible area at a distance of one metre

const int SAMPLES = 12;
const float STRENGTH = 5.5;
const float RADIUS = 0.55;              // in metres
const float MAX_RADIUS = 0.16;          // as a fraction of the image, for very near points
const float FADE_START = 14.0, FADE_END = 32.0;     // in metres; distant objects are only a few pixels apart

vec3 viewPosition(ivec2 pixel) {
    ivec2 size = textureSize(depthTexture, 0);
    pixel = clamp(pixel, ivec2(0), size - 1);
    float distance = linearDepth(texelFetch(depthTexture, pixel, 0).r);
    return vec3(((vec2(pixel) + 0.5) / vec2(size) * 2.0 - 1.0) * halfView * distance, distance);
}

vec3 shorter(vec3 a, vec3 b) { return dot(a, a) < dot(b, b) ? a : b; }

void main() {
    vec2 size = vec2(textureSize(depthTexture, 0));
    ivec2 pixel = ivec2(uv * size);
    vec3 position = viewPosition(pixel);
    vec2 packedDistance = vec2(fract(position.z * 4.0), floor(position.z * 4.0) / 255.0);
    if (position.z > FADE_END) {
        result = vec4(1.0, packedDistance, 1.0);
        return;
    }
    // The shorter of both differences, because the longer one may cross the edge of an object.
    const ivec2 RIGHT = ivec2(1, 0), UP = ivec2(0, 1);
    vec3 right = shorter(viewPosition(pixel + RIGHT) - position, position - viewPosition(pixel - RIGHT));
    vec3 up = shorter(viewPosition(pixel + UP) - position, position - viewPosition(pixel - UP));
    vec3 normal = normalize(cross(up, right));
    vec2 radius = min(RADIUS / (position.z * halfView * 2.0), vec2(MAX_RADIUS));
    float startAngle = 6.2832 * fract(52.9829 * fract(dot(gl_FragCoord.xy, vec2(0.0671, 0.00584))));     // random per pixel
    float occlusion = 0.0;
    for (int i = 0; i < SAMPLES; i++) {
        float fraction = (float(i) + 0.5) / float(SAMPLES), angle = startAngle + float(i) * 2.4;
        vec3 offset = viewPosition(pixel + ivec2(round(size * radius * fraction * vec2(cos(angle), sin(angle))))) - position;
        float distanceSquared = dot(offset, offset);
        float falloff = max(0.0, 1.0 - distanceSquared / (RADIUS * RADIUS));
        occlusion += falloff * max(0.0, dot(offset, normal) - 0.003 * position.z - 0.01) * inversesqrt(distanceSquared + 0.0004);
    }
    float remaining = 1.0 - clamp(occlusion * STRENGTH / float(SAMPLES), 0.0, 0.8) * (1.0 - smoothstep(FADE_START, FADE_END, position.z));
    result = vec4(remaining, packedDistance, 1.0);
}
