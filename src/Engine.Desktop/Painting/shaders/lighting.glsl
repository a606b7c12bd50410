// Shared by all lit objects. Colours are linear until finish(); positions are in world space.
uniform vec3 eye;
uniform vec3 fogColour;
uniform float fogDensity;
uniform float exposure;
uniform int lampCount;
uniform vec4 lampPlace[MAX_LAMPS];     // w: range
uniform vec4 lampColour[MAX_LAMPS];    // with flicker; for places without the baked part
uniform vec4 lampAim[MAX_LAMPS];       // w: cosine of half the cone angle, -1 for all directions

#if QUALITY == 0
// Approximations of the powers below, which are several times as fast without a graphics card.
vec3 toLinear(vec3 colour) { return colour * colour * (0.82 + 0.18 * colour); }
vec3 toScreen(vec3 colour) { vec3 root = sqrt(colour); return root * (1.16 - 0.16 * root); }
float clearness(float distance) { float way = distance * fogDensity; return exp2(-1.4427 * way * sqrt(way) * (1.12 - 0.12 * way)); }
#else
vec3 toLinear(vec3 colour) { return pow(colour, vec3(2.2)); }
vec3 toScreen(vec3 colour) { return pow(colour, vec3(1.0 / 2.2)); }
float clearness(float distance) { return exp(-pow(distance * fogDensity, 1.4)); }
#endif

// Normal maps store x and y in red and green (green points up in the image) and gloss in blue.
// Tangents are computed from the derivatives of position and uv, so models do not contain any.
vec3 bentNormal(vec3 normal, vec3 place, vec2 uv, vec2 slope) {
    vec3 dx = dFdx(place), dy = dFdy(place);
    vec2 ux = dFdx(uv), uy = dFdy(uv);
    float turn = sign(ux.x * uy.y - uy.x * ux.y);
    vec3 right = (dx * uy.y - dy * ux.y) * turn;
    vec3 up = (dx * uy.x - dy * ux.x) * turn;               // opposite to v, which points down in the image
    right -= normal * dot(normal, right);
    if (dot(right, right) < 1e-16) return normal;
    right = normalize(right);
    vec3 across = cross(normal, right);
    across *= sign(dot(across, up));
    return normalize(right * slope.x + across * slope.y + normal * sqrt(max(0.0, 1.0 - dot(slope, slope))));
}

// Returns the attenuation of a lamp at a position, and the direction towards the lamp.
float lampReach(int i, vec3 place, out vec3 towards) {
    vec3 way = lampPlace[i].xyz - place;
    float distance = max(length(way), 0.01);
    towards = way / distance;
    float share = min(distance / lampPlace[i].w, 1.0);
    float edge = 1.0 - share * share * share * share;
    float cone = lampAim[i].w > -0.99 ? smoothstep(lampAim[i].w, 1.0, dot(-towards, lampAim[i].xyz)) : 1.0;
    return edge * edge / (distance * distance + 0.25) * cone;
}

vec4 finish(vec3 colour, float distance, float alpha) {
    colour = mix(fogColour, colour, clearness(distance));
    colour *= exposure;
    colour = colour * (2.51 * colour + 0.03) / (colour * (2.43 * colour + 0.59) + 0.14);
    return vec4(toScreen(clamp(colour, 0.0, 1.0)), alpha);
}
