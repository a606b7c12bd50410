// Screen-space ambient occlusion, computed from the depth alone.
// Red is the ambient light that remains, green and blue are the distance of the point, for the blur. range.zw is half the width and
// height of the visible area at a distance of one metre.
in vec2 spot;
out vec4 result;

const int TAPS = 12;
const float STRENGTH = 5.5;
const float REACH = 0.55;               // radius in metres
const float MOST = 0.16;                // maximum radius as a fraction of the image, for very near points
const float FROM = 14.0, TO = 32.0;     // metres over which it fades out, because distant objects are only a few pixels apart

vec3 pointAt(ivec2 at) {
    ivec2 size = textureSize(depth, 0);
    at = clamp(at, ivec2(0), size - 1);
    float far = metres(texelFetch(depth, at, 0).r);
    return vec3(((vec2(at) + 0.5) / vec2(size) * 2.0 - 1.0) * range.zw * far, far);
}

vec3 shorter(vec3 one, vec3 other) { return dot(one, one) < dot(other, other) ? one : other; }

void main() {
    vec2 size = vec2(textureSize(depth, 0));
    ivec2 at = ivec2(spot * size);
    vec3 here = pointAt(at);
    vec2 far = vec2(fract(here.z * 4.0), floor(here.z * 4.0) / 255.0);
    if (here.z > TO) {
        result = vec4(1.0, far, 1.0);
        return;
    }
    const ivec2 RIGHT = ivec2(1, 0), UP = ivec2(0, 1);
    vec3 across = shorter(pointAt(at + RIGHT) - here, here - pointAt(at - RIGHT));
    vec3 up = shorter(pointAt(at + UP) - here, here - pointAt(at - UP));
    vec3 normal = normalize(cross(up, across));
    vec2 reach = min(REACH / (here.z * range.zw * 2.0), vec2(MOST));
    float turn = 6.2832 * fract(52.9829 * fract(dot(gl_FragCoord.xy, vec2(0.0671, 0.00584))));
    float hidden = 0.0;
    for (int i = 0; i < TAPS; i++) {
        float part = (float(i) + 0.5) / float(TAPS), angle = turn + float(i) * 2.4;
        vec3 way = pointAt(at + ivec2(round(size * reach * part * vec2(cos(angle), sin(angle))))) - here;
        float length2 = dot(way, way);
        float near = max(0.0, 1.0 - length2 / (REACH * REACH));
        hidden += near * max(0.0, dot(way, normal) - 0.003 * here.z - 0.01) * inversesqrt(length2 + 0.0004);
    }
    float left = 1.0 - clamp(hidden * STRENGTH / float(TAPS), 0.0, 0.8) * (1.0 - smoothstep(FROM, TO, here.z));
    result = vec4(left, far, 1.0);
}
