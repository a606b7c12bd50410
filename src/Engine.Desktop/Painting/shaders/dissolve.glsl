// Dissolves a figure into sparks.
uniform float dissolveFraction;         // 0 is intact, 1 is gone

float random(vec3 cell) { return fract(sin(dot(cell, vec3(12.9898, 78.233, 37.719))) * 43758.5453); }

// Value noise: random values at whole coordinates, with smooth transitions in between.
float smoothNoise(vec3 position) {
    vec3 cell = floor(position), weight = smoothstep(0.0, 1.0, position - cell);
    vec4 near = vec4(random(cell), random(cell + vec3(1, 0, 0)), random(cell + vec3(0, 1, 0)), random(cell + vec3(1, 1, 0)));
    vec4 far = vec4(random(cell + vec3(0, 0, 1)), random(cell + vec3(1, 0, 1)), random(cell + vec3(0, 1, 1)), random(cell + vec3(1, 1, 1)));
    vec4 alongZ = mix(near, far, weight.z);
    vec2 alongY = mix(alongZ.xy, alongZ.zw, weight.y);
    return mix(alongY.x, alongY.y, weight.x);
}

// Discards dissolved pixels. Returns how brightly the edge of a hole glows here, from 0 to 1.
float dissolve(vec3 restPosition) {
    if (dissolveFraction <= 0.0) return 0.0;
    float noise = smoothNoise(restPosition * 9.0) * 0.7 + smoothNoise(restPosition * 31.0) * 0.3;       // rarely below 0.2 or above 0.8
    float remaining = (noise - 0.2) / 0.6 - dissolveFraction * 1.05 + 0.02;
    if (remaining < 0.0) discard;
    return 1.0 - smoothstep(0.0, 0.12, remaining);
}
