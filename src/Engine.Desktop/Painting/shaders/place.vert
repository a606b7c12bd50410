// Battle places: their light is baked, and only doors and windows move.
layout(location = 0) in vec3 vertexPlace;
layout(location = 1) in vec3 vertexNormal;
layout(location = 2) in vec2 vertexPicture;
layout(location = 3) in vec2 vertexLightMap;
layout(location = 4) in vec4 vertexLight;
uniform mat4 view;
uniform mat4 model;
invariant gl_Position;                  // the depth pass must compute exactly the same positions
out vec3 place;
out vec3 surfaceNormal;
out vec2 uv;
out vec2 lightUv;
out vec3 tint;

void main() {
    vec4 moved = model * vec4(vertexPlace, 1.0);
    place = moved.xyz;
    surfaceNormal = mat3(model) * vertexNormal;
    uv = vertexPicture;
    lightUv = vertexLightMap;
    tint = vertexLight.rgb;
    gl_Position = view * moved;
}
