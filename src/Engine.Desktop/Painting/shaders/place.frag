// Baked light, the light of lamps that is not baked, shadows of the figures, and highlights on wet surfaces.
in vec3 place;
in vec3 surfaceNormal;
in vec2 uv;
in vec2 lightUv;
in vec3 tint;
out vec4 result;

const int SOLID = 0, SKY = 1, GLOW = 2;
const float LIGHT_RANGE = 4.0;          // a stored value v stands for the light 4 * v * v

uniform int kind;
uniform sampler2D colourMap;
uniform sampler2D normalMap;
uniform sampler2D lightMap;
uniform vec3 shadowSun;                 // towards the sun that casts the figures' shadows
uniform sampler2DShadow shadowMap;
uniform mat4 shadowView;
uniform float shadowStrength;

// Returns shadowStrength in the shadow of a figure, 0 in the sun, and values in between at the edges.
float figureShadow() {
    if (shadowStrength == 0.0) return 0.0;
    vec3 spot = (shadowView * vec4(place, 1.0)).xyz * 0.5 + 0.5;
    if (any(lessThan(spot, vec3(0.002))) || any(greaterThan(spot, vec3(0.998)))) return 0.0;
    vec2 reach = vec2(0.8) / vec2(textureSize(shadowMap, 0));
    float lit = 0.0;
    for (int i = 0; i < 4; i++) {
        vec2 corner = vec2(float(i & 1), float(i >> 1)) * 2.0 - 1.0;
        lit += texture(shadowMap, vec3(spot.xy + corner * reach, spot.z - 0.0015));
    }
    return (1.0 - lit * 0.25) * shadowStrength;
}

void main() {
    vec4 texel = texture(colourMap, uv);
    vec3 albedo = toLinear(texel.rgb);
    if (kind == SKY) {
        result = finish(albedo, 0.0, 1.0);
        return;
    }
#if QUALITY == 0 && !LAMPS
    float distance = 1.0 / gl_FragCoord.w;      // along the view direction: needs no position
#else
    float distance = length(eye - place);
#endif
    vec3 stored = texture(lightMap, lightUv).rgb * tint;
    vec3 baked = stored * stored * LIGHT_RANGE;
    if (kind == GLOW) {                 // additive blending
        result = vec4(albedo * baked * exposure * exp(-distance * fogDensity * 0.35), 0.0);
        return;
    }
    if (texel.a < 0.02) discard;
#if QUALITY == 0
    vec3 plain = baked;
#if LAMPS
    for (int i = 0; i < lampCount; i++) {
        vec3 way;
        float reach = lampReach(i, place, way);
        plain += lampColour[i].rgb * max(dot(surfaceNormal, way), 0.0) * reach;
    }
#endif
    // Wet ground reflects the sky, and more of it at a distance. Without normal mapping there is no other gloss.
    float gloss = texture(normalMap, uv).z, grazing = 1.0 - min(1.0, 1.7 / distance);
    plain = albedo * plain + mix(fogColour, baked, 0.25) * (grazing * grazing * grazing * gloss * 0.55);
    result = finish(plain, distance, texel.a);
#else
    vec3 view = (eye - place) / distance;
    vec3 map = texture(normalMap, uv).xyz;
    vec3 flatNormal = normalize(surfaceNormal);
    vec3 normal = bentNormal(flatNormal, place, uv, map.xy * 2.0 - 1.0);
    float gloss = map.z, sharpness = mix(6.0, 120.0, gloss), strength = gloss * gloss * 1.8 + 0.015;

    // Baked light does not take the normal map into account. Assume that it comes from above and from the player.
    vec3 towards = normalize(vec3(0.2, 1.0, -0.1) + view * 0.8);
    vec3 light = baked * clamp(1.0 + 1.2 * dot(normal - flatNormal, towards), 0.35, 1.8);
    light *= 1.0 - figureShadow() * step(0.0, dot(flatNormal, shadowSun));

    vec3 shine = vec3(0.0);
    for (int i = 0; i < lampCount; i++) {
        vec3 way;
        float reach = lampReach(i, place, way);
        light += lampColour[i].rgb * max(dot(normal, way), 0.0) * reach;
        shine += lampColour[i].rgb * pow(max(dot(normal, normalize(view + way)), 0.0), sharpness) * strength * reach
            * step(0.0, dot(flatNormal, way));
    }
    // Highlights of the sun or the moon. The baked light shows whether they reach the surface.
    if (shadowStrength > 0.0)
        shine += baked * (pow(max(dot(normal, normalize(view + shadowSun)), 0.0), sharpness) * strength * 0.8);

    // Glass and paint reflect their surroundings: bright above the horizon, darker higher up and on the ground.
    float grazing = pow(1.0 - clamp(dot(normal, view), 0.0, 1.0), 4.0), up = reflect(-view, normal).y;
    float mirrored = mix(0.2, 1.15 - 0.85 * up, smoothstep(-0.10, 0.12, up));
    shine += mix(fogColour, baked, 0.25) * mirrored * (grazing * gloss * 0.55 + gloss * gloss * gloss * 0.22);
    result = finish(albedo * light + shine, distance, texel.a);
#endif
}
