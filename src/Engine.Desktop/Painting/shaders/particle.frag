// Premultiplied colour: with glow 0 it covers the background, with glow 1 it is added to it. range.zw is the size of the image in
// pixels.
in vec3 place;
in vec4 frames;
in vec2 blend;
in vec4 colour;
out vec4 result;
uniform sampler2D picture;
uniform vec3 light;                 // light of the scene at the effect
uniform float lit;                  // 0 is emissive, 1 is lit by the scene
uniform float soft;                 // metres over which it fades near surfaces; 0 for no fading
uniform float nearer;               // moves decals in front of their surface, as a fraction of their distance

void main() {
    float room = 1.0;
    if (soft > 0.0) {
        float here = metres(gl_FragCoord.z), behind = metres(texture(depth, gl_FragCoord.xy / range.zw).r) - here * (1.0 - nearer);
        room = clamp(behind / soft, 0.0, 1.0) * clamp((here - range.x) * 4.0, 0.0, 1.0);
        if (room <= 0.0) discard;
    }
    vec4 texel = mix(texture(picture, frames.xy), texture(picture, frames.zw), blend.x);
    if (max(max(texel.r, texel.g), max(texel.b, texel.a)) < 0.004) discard;
    float distance = length(eye - place);
    vec3 shown = texel.rgb * colour.rgb;
    vec3 plain = shown / max(texel.a, 0.004);
    shown *= exp(-distance * fogDensity * 0.5);
    if (lit > 0.0)
        shown = mix(shown, finish(toLinear(min(plain, vec3(1.0))) * light, distance, 1.0).rgb * texel.a, lit);
    result = vec4(shown, texel.a * (1.0 - blend.y)) * (colour.a * room);
}
