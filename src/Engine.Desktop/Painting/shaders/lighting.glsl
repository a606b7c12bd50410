// Shared by all lit objects. Colours are linear until finish(); positions are in world space.
uniform vec3 cameraPosition;
uniform vec3 fogColour;
uniform float fogDensity;
uniform float exposure;
uniform int lightCount;
uniform vec4 lightPositions[MAX_LIGHTS];    // w: range
uniform vec4 lightColours[MAX_LIGHTS];      // with flicker; for battle places without the baked part
uniform vec4 lightDirections[MAX_LIGHTS];   // w: cosine of half the cone angle, -1 for all directions

#if QUALITY == 0
// Approximations of the powers below, which are several times as fast without a graphics card.
vec3 toLinear(vec3 colour) { return colour * colour * (0.82 + 0.18 * colour); }
vec3 toSrgb(vec3 colour) { vec3 root = sqrt(colour); return root * (1.16 - 0.16 * root); }
float fogTransmittance(float distance) {
    float depth = distance * fogDensity;
    return exp2(-1.4427 * depth * sqrt(depth) * (1.12 - 0.12 * depth));
}
#else
vec3 toLinear(vec3 colour) { return pow(colour, vec3(2.2)); }
vec3 toSrgb(vec3 colour) { return pow(colour, vec3(1.0 / 2.2)); }
float fogTransmittance(float distance) { return exp(-pow(distance * fogDensity, 1.4)); }
#endif

// Normal maps store x and y in red and green (green points up in the image) and gloss in blue.
// Tangents are computed from the derivatives of position and uv, so models do not contain any.
vec3 applyNormalMap(vec3 normal, vec3 position, vec2 uv, vec2 mapNormal) {
    vec3 dx = dFdx(position), dy = dFdy(position);
    vec2 uvDx = dFdx(uv), uvDy = dFdy(uv);
    float handedness = sign(uvDx.x * uvDy.y - uvDy.x * uvDx.y);
    vec3 tangent = (dx * uvDy.y - dy * uvDx.y) * handedness;
    vec3 up = (dx * uvDy.x - dy * uvDx.x) * handedness;     // opposite to v, which points down in the image
    tangent -= normal * dot(normal, tangent);
    if (dot(tangent, tangent) < 1e-16) return normal;
    tangent = normalize(tangent);
    vec3 bitangent = cross(normal, tangent);
    bitangent *= sign(dot(bitangent, up));
    return normalize(tangent * mapNormal.x + bitangent * mapNormal.y + normal * sqrt(max(0.0, 1.0 - dot(mapNormal, mapNormal))));
}

// Returns the attenuation of a light at a position, and the direction towards the light.
float lightAttenuation(int i, vec3 position, out vec3 direction) {
    vec3 offset = lightPositions[i].xyz - position;
    float distance = max(length(offset), 0.01);
    direction = offset / distance;
    float fraction = min(distance / lightPositions[i].w, 1.0);
    float edge = 1.0 - fraction * fraction * fraction * fraction;
    float cone = lightDirections[i].w > -0.99 ? smoothstep(lightDirections[i].w, 1.0, dot(-direction, lightDirections[i].xyz)) : 1.0;
    return edge * edge / (distance * distance + 0.25) * cone;
}

// Applies fog, exposure and tone mapping, and converts the colour for the screen.
vec4 finish(vec3 colour, float distance, float alpha) {
    colour = mix(fogColour, colour, fogTransmittance(distance));
    colour *= exposure;
    colour = colour * (2.51 * colour + 0.03) / (colour * (2.43 * colour + 0.59) + 0.14);
    return vec4(toSrgb(clamp(colour, 0.0, 1.0)), alpha);
}
