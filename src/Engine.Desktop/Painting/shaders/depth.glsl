// The depth of everything drawn so far. Shared by all shaders that read it.
uniform sampler2D depthTexture;
uniform float nearPlane;
uniform float farPlane;

// Converts a value of the depth buffer to metres along the view direction.
float linearDepth(float depth) {
    return 2.0 * nearPlane * farPlane / (farPlane + nearPlane - (depth * 2.0 - 1.0) * (farPlane - nearPlane));
}
