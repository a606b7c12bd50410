// How far a figure has dissolved into sparks: 0 is intact, 1 is gone.
uniform float dissolved;

float grain(vec3 cell) { return fract(sin(dot(cell, vec3(12.9898, 78.233, 37.719))) * 43758.5453); }

float softNoise(vec3 point) {
    vec3 cell = floor(point), part = smoothstep(0.0, 1.0, point - cell);
    vec4 low = vec4(grain(cell), grain(cell + vec3(1, 0, 0)), grain(cell + vec3(0, 1, 0)), grain(cell + vec3(1, 1, 0)));
    vec4 high = vec4(grain(cell + vec3(0, 0, 1)), grain(cell + vec3(1, 0, 1)), grain(cell + vec3(0, 1, 1)), grain(cell + vec3(1, 1, 1)));
    vec4 layer = mix(low, high, part.z);
    vec2 line = mix(layer.xy, layer.zw, part.y);
    return mix(line.x, line.y, part.x);
}

// Discards dissolved pixels. Returns how brightly the edge of a hole burns here.
float burn(vec3 rest) {
    if (dissolved <= 0.0) return 0.0;
    float cloud = softNoise(rest * 9.0) * 0.7 + softNoise(rest * 31.0) * 0.3;       // rarely below 0.2 or above 0.8
    float left = (cloud - 0.2) / 0.6 - dissolved * 1.05 + 0.02;
    if (left < 0.0) discard;
    return 1.0 - smoothstep(0.0, 0.12, left);
}
