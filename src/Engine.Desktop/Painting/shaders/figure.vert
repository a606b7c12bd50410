// Characters, creatures, their equipment, hands and guns, with up to four bones per vertex.
layout(location = 0) in vec3 vertexPlace;
layout(location = 1) in vec3 vertexNormal;
layout(location = 2) in vec2 vertexPicture;
layout(location = 5) in vec4 vertexJoints;
layout(location = 6) in vec4 vertexWeights;
const int MOST_BONES = 64;
uniform vec4 bones[3 * MOST_BONES];     // three rows per bone; the fourth is always 0 0 0 1
uniform mat4 model;
uniform mat4 view;
uniform vec3 eye;
uniform float inflate;                  // metres along the normal, for outlines
out vec3 place;
out vec3 surfaceNormal;
out vec2 uv;
out vec3 rest;

void main() {
    mat3x4 bone = mat3x4(0.0);
    for (int i = 0; i < 4; i++) {
        if (vertexWeights[i] == 0.0) continue;
        int row = int(vertexJoints[i]) * 3;
        bone += vertexWeights[i] * mat3x4(bones[row], bones[row + 1], bones[row + 2]);
    }
    vec3 normal = normalize(mat3(model) * (vec4(vertexNormal, 0.0) * bone));
    vec4 moved = model * vec4(vec4(vertexPlace, 1.0) * bone, 1.0);      // the vector is on the left, because the matrix is stored in rows
    moved.xyz += normal * inflate;
    place = moved.xyz;
    surfaceNormal = normal;
    uv = vertexPicture;
    rest = vertexPlace;
    gl_Position = view * moved;
    if (inflate > 0.0) {                // moved behind the figure, so that outlines do not run across it
        vec4 behind = view * vec4(moved.xyz + normalize(moved.xyz - eye) * 0.25, 1.0);
        gl_Position.z = behind.z / behind.w * gl_Position.w;
    }
}
