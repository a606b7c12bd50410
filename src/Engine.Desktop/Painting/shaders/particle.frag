// Premultiplied colour: with glow 0 it covers the background, with glow 1 it is added to it.
in vec3 worldPosition;
in vec4 frameUvs;
in vec2 blendAndGlow;
in vec4 colour;
out vec4 result;
uniform sampler2D sourceTexture;
uniform vec2 viewportSize;          // in pixels
uniform vec3 light;                 // light of the scene at the effect
uniform float litFraction;          // 0 is emissive, 1 is lit by the scene
uniform float softDistance;         // metres over which it fades near surfaces; 0 for no fading
uniform float depthBias;            // moves decals in front of their surface, as a fraction of their distance

void main() {
    float fade = 1.0;
    if (softDistance > 0.0) {
        float depth = linearDepth(gl_FragCoord.z);
        float gap = linearDepth(texture(depthTexture, gl_FragCoord.xy / viewportSize).r) - depth * (1.0 - depthBias);
        fade = clamp(gap / softDistance, 0.0, 1.0) * clamp((depth - nearPlane) * 4.0, 0.0, 1.0);
        if (fade <= 0.0) discard;
    }
    vec4 texel = mix(texture(sourceTexture, frameUvs.xy), texture(sourceTexture, frameUvs.zw), blendAndGlow.x);
    if (max(max(texel.r, texel.g), max(texel.b, texel.a)) < 0.004) discard;
    float distance = length(cameraPosition - worldPosition);
    vec3 premultiplied = texel.rgb * colour.rgb;
    vec3 albedo = premultiplied / max(texel.a, 0.004);
    premultiplied *= exp(-distance * fogDensity * 0.5);
    if (litFraction > 0.0)
        premultiplied = mix(premultiplied, finish(toLinear(min(albedo, vec3(1.0))) * light, distance, 1.0).rgb * texel.a, litFraction);
    result = vec4(premultiplied, texel.a * (1.0 - blendAndGlow.y)) * (colour.a * fade);
}
