// Baked light, the light sources that are not baked, shadows of the figures, and highlights on wet surfaces.
in vec3 worldPosition;
in vec3 surfaceNormal;
in vec2 uv;
in vec2 lightMapUv;
in vec3 lightFactor;
out vec4 result;

const int SOLID = 0, SKY = 1, GLOW = 2;
const float LIGHT_RANGE = 4.0;          // a stored value v stands for the light 4 * v * v

uniform int surfaceKind;
uniform sampler2D colourMap;
uniform sampler2D normalMap;
uniform sampler2D lightMap;
uniform vec3 shadowSunDirection;        // towards the sun that casts the figures' shadows
uniform sampler2DShadow shadowMap;
uniform mat4 shadowViewProjection;
uniform float shadowStrength;

// Returns shadowStrength in the shadow of a figure, 0 in the sun, and values in between at the edges.
float figureShadow() {
    if (shadowStrength == 0.0) return 0.0;
    vec3 shadowUv = (shadowViewProjection * vec4(worldPosition, 1.0)).xyz * 0.5 + 0.5;
    if (any(lessThan(shadowUv, vec3(0.002))) || any(greaterThan(shadowUv, vec3(0.998)))) return 0.0;
    vec2 radius = vec2(0.8) / vec2(textureSize(shadowMap, 0));
    float lit = 0.0;
    for (int i = 0; i < 4; i++) {
        vec2 corner = vec2(float(i & 1), float(i >> 1)) * 2.0 - 1.0;
        lit += texture(shadowMap, vec3(shadowUv.xy + corner * radius, shadowUv.z - 0.0015));
    }
    return (1.0 - lit * 0.25) * shadowStrength;
}

void main() {
    vec4 texel = texture(colourMap, uv);
    vec3 albedo = toLinear(texel.rgb);
    if (surfaceKind == SKY) {
        result = finish(albedo, 0.0, 1.0);
        return;
    }
#if QUALITY == 0 && !DYNAMIC_LIGHTS
    float distance = 1.0 / gl_FragCoord.w;      // along the view direction: needs no position
#else
    float distance = length(cameraPosition - worldPosition);
#endif
    vec3 storedLight = texture(lightMap, lightMapUv).rgb * lightFactor;
    vec3 bakedLight = storedLight * storedLight * LIGHT_RANGE;
    if (surfaceKind == GLOW) {          // additive blending
        result = vec4(albedo * bakedLight * exposure * exp(-distance * fogDensity * 0.35), 0.0);
        return;
    }
    if (texel.a < 0.02) discard;
#if QUALITY == 0
    vec3 colour = bakedLight;
#if DYNAMIC_LIGHTS
    for (int i = 0; i < lightCount; i++) {
        vec3 lightDirection;
        float attenuation = lightAttenuation(i, worldPosition, lightDirection);
        colour += lightColours[i].rgb * max(dot(surfaceNormal, lightDirection), 0.0) * attenuation;
    }
#endif
    // The only reflection in low quality: wet ground reflects the sky, and more of it at a distance.
    float gloss = texture(normalMap, uv).z, grazing = 1.0 - min(1.0, 1.7 / distance);
    colour = albedo * colour + mix(fogColour, bakedLight, 0.25) * (grazing * grazing * grazing * gloss * 0.55);
    result = finish(colour, distance, texel.a);
#else
    vec3 viewDirection = (cameraPosition - worldPosition) / distance;       // towards the camera
    vec3 normalAndGloss = texture(normalMap, uv).xyz;
    vec3 flatNormal = normalize(surfaceNormal);
    vec3 normal = applyNormalMap(flatNormal, worldPosition, uv, normalAndGloss.xy * 2.0 - 1.0);
    float gloss = normalAndGloss.z, shininess = mix(6.0, 120.0, gloss), strength = gloss * gloss * 1.8 + 0.015;

    // Baked light does not take the normal map into account. Assume that it comes from above and from the player.
    vec3 bakedDirection = normalize(vec3(0.2, 1.0, -0.1) + viewDirection * 0.8);
    vec3 diffuse = bakedLight * clamp(1.0 + 1.2 * dot(normal - flatNormal, bakedDirection), 0.35, 1.8);
    diffuse *= 1.0 - figureShadow() * step(0.0, dot(flatNormal, shadowSunDirection));

    vec3 specular = vec3(0.0);
    for (int i = 0; i < lightCount; i++) {
        vec3 lightDirection;
        float attenuation = lightAttenuation(i, worldPosition, lightDirection);
        diffuse += lightColours[i].rgb * max(dot(normal, lightDirection), 0.0) * attenuation;
        specular += lightColours[i].rgb * pow(max(dot(normal, normalize(viewDirection + lightDirection)), 0.0), shininess)
            * strength * attenuation * step(0.0, dot(flatNormal, lightDirection));
    }
    // Highlights of the sun or the moon. The baked light shows whether they reach the surface.
    if (shadowStrength > 0.0)
        specular += bakedLight * (pow(max(dot(normal, normalize(viewDirection + shadowSunDirection)), 0.0), shininess) * strength * 0.8);

    // Glass and paint reflect their surroundings: bright above the horizon, darker higher up and on the ground.
    float fresnel = pow(1.0 - clamp(dot(normal, viewDirection), 0.0, 1.0), 4.0), up = reflect(-viewDirection, normal).y;
    float environment = mix(0.2, 1.15 - 0.85 * up, smoothstep(-0.10, 0.12, up));
    specular += mix(fogColour, bakedLight, 0.25) * environment * (fresnel * gloss * 0.55 + gloss * gloss * gloss * 0.22);
    result = finish(albedo * diffuse + specular, distance, texel.a);
#endif
}
