// Characters, creatures, their equipment, hands and guns, with up to four bones per vertex.
layout(location = 0) in vec3 vertexPosition;
layout(location = 1) in vec3 vertexNormal;
layout(location = 2) in vec2 vertexUv;
layout(location = 5) in vec4 vertexJoints;          // indices of its bones
layout(location = 6) in vec4 vertexWeights;
const int MAX_BONES = 64;
uniform vec4 bones[3 * MAX_BONES];      // three rows per bone; the fourth is always 0 0 0 1
uniform mat4 model;
uniform mat4 viewProjection;
uniform vec3 cameraPosition;
uniform float outlineWidth;             // metres by which the surface grows along its normals; 0 draws the figure itself
out vec3 worldPosition;
out vec3 surfaceNormal;
out vec2 uv;
out vec3 restPosition;

void main() {
    mat3x4 bone = mat3x4(0.0);
    for (int i = 0; i < 4; i++) {
        if (vertexWeights[i] == 0.0) continue;
        int row = int(vertexJoints[i]) * 3;
        bone += vertexWeights[i] * mat3x4(bones[row], bones[row + 1], bones[row + 2]);
    }
    vec3 normal = normalize(mat3(model) * (vec4(vertexNormal, 0.0) * bone));
    // The vector is on the left, because the matrix of the bone is stored in rows.
    vec4 position = model * vec4(vec4(vertexPosition, 1.0) * bone, 1.0);
    position.xyz += normal * outlineWidth;
    worldPosition = position.xyz;
    surfaceNormal = normal;
    uv = vertexUv;
    restPosition = vertexPosition;
    gl_Position = viewProjection * position;
    if (outlineWidth > 0.0) {           // moved behind the figure, so that outlines do not run across it
        vec4 behind = viewProjection * vec4(position.xyz + normalize(position.xyz - cameraPosition) * 0.25, 1.0);
        gl_Position.z = behind.z / behind.w * gl_Position.w;
    }
}
