// Light of the air at the figure's place, the sun, the nearest lamps, and a small mirrored surrounding for wet and metal.
in vec3 place;
in vec3 surfaceNormal;
in vec2 uv;
in vec3 rest;
out vec4 result;

// A little light always comes from the player, so that what attacks can be read against bright places.
const float PLAYER_LIGHT = 1.8;
const vec3 EMBER = vec3(3.2, 0.75, 0.10);

uniform sampler2D colourMap;
uniform sampler2D normalMap;
uniform sampler2D glowMap;
uniform vec3 ambient;
uniform vec4 sunTowards[2];
uniform vec4 sunColour[2];
uniform float shines;                   // parts that shine by themselves
uniform vec3 tint;
uniform vec4 flash;                     // laid over the finished colour
uniform vec3 glow;                      // light of its own
uniform float glossFactor;

// What a glossy surface mirrors: darker ground, brighter air, and a band of light at the height of lamps and windows.
vec3 surroundings(vec3 way, float gloss) {
    vec3 plain = ambient * mix(0.45, 1.3, smoothstep(-0.7, 0.7, way.y));
    float band = smoothstep(0.30, 0.02, abs(way.y - 0.32)) * smoothstep(-0.4, 0.7, -way.x * 0.7 + way.z * 0.5);
    return plain + ambient * band * 2.6 * gloss;
}

vec4 complete(vec3 colour, vec3 albedo, float edge, float distance) {
    colour = mix(colour, albedo * 2.2, shines) + toLinear(texture(glowMap, uv).rgb) * 2.5 + glow;
    colour = finish(mix(colour, EMBER, edge), distance, 1.0).rgb;
    return vec4(mix(colour, flash.rgb, flash.a), 1.0);
}

void main() {
    float edge = burn(rest);
    vec3 albedo = toLinear(texture(colourMap, uv).rgb) * tint;
    vec3 flatNormal = normalize(surfaceNormal);
    float distance = length(eye - place);
    vec3 view = (eye - place) / distance;
#if QUALITY == 0
    vec3 plain = ambient * (mix(0.7, 1.2, flatNormal.y * 0.5 + 0.5) + PLAYER_LIGHT * max(dot(flatNormal, view), 0.0));
    plain += sunColour[0].rgb * max(dot(flatNormal, sunTowards[0].xyz), 0.0) + sunColour[1].rgb * max(dot(flatNormal, sunTowards[1].xyz), 0.0);
    result = complete(albedo * plain, albedo, edge, distance);
#else
    vec3 map = texture(normalMap, uv).xyz;
    float gloss = map.z * glossFactor;
    vec3 normal = bentNormal(flatNormal, place, uv, map.xy * 2.0 - 1.0);
    float sharpness = exp2(2.0 + 6.5 * gloss), strength = gloss * gloss * 0.8;

    vec3 shine = vec3(0.0);
    vec3 light = ambient * (mix(0.7, 1.2, normal.y * 0.5 + 0.5) + PLAYER_LIGHT * max(dot(normal, view), 0.0));
    for (int i = 0; i < 2; i++) {
        float facing = max(dot(normal, sunTowards[i].xyz), 0.0);
        light += sunColour[i].rgb * facing;
        shine += sunColour[i].rgb * facing * pow(max(dot(normal, normalize(view + sunTowards[i].xyz)), 0.0), sharpness) * strength;
    }
    for (int i = 0; i < lampCount; i++) {
        vec3 way;
        float reach = lampReach(i, place, way);
        float facing = max(dot(normal, way), 0.0);
        light += lampColour[i].rgb * facing * reach;
        shine += lampColour[i].rgb * facing * reach * pow(max(dot(normal, normalize(view + way)), 0.0), sharpness) * strength;
    }
    vec3 metal = mix(vec3(1.0), albedo * 3.0 + 0.15, smoothstep(0.55, 0.75, gloss) * 0.6);     // metal colours what it mirrors
    float rim = pow(1.0 - max(dot(normal, view), 0.0), 4.0);
    shine += surroundings(reflect(-view, normal), gloss) * metal * (gloss * gloss * 0.55 + rim * (0.15 + gloss * 0.5));
    result = complete(albedo * light + shine, albedo, edge, distance);
#endif
}
