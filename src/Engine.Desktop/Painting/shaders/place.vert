// Battle places: their light is baked, and only doors and windows move.
layout(location = 0) in vec3 vertexPosition;
layout(location = 1) in vec3 vertexNormal;
layout(location = 2) in vec2 vertexUv;
layout(location = 3) in vec2 vertexLightMapUv;
layout(location = 4) in vec4 vertexLight;           // multiplied with the light map
uniform mat4 viewProjection;
uniform mat4 model;
invariant gl_Position;                  // the depth pass must compute exactly the same positions
out vec3 worldPosition;
out vec3 surfaceNormal;
out vec2 uv;
out vec2 lightMapUv;
out vec3 lightFactor;

void main() {
    vec4 position = model * vec4(vertexPosition, 1.0);
    worldPosition = position.xyz;
    surfaceNormal = mat3(model) * vertexNormal;
    uv = vertexUv;
    lightMapUv = vertexLightMapUv;
    lightFactor = vertexLight.rgb;
    gl_Position = viewProjection * position;
}
