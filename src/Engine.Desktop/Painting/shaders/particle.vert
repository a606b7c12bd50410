// Corners of particles and ribbons, already in world space.
layout(location = 0) in vec3 vertexPosition;
layout(location = 1) in vec4 vertexFrameUvs;        // texture coordinates of this frame of the animation, and of the next
layout(location = 2) in vec2 vertexBlendAndGlow;    // blend factor to the next frame; how much it glows instead of covering
layout(location = 3) in vec4 vertexColour;
uniform mat4 viewProjection;
out vec3 worldPosition;
out vec4 frameUvs;
out vec2 blendAndGlow;
out vec4 colour;

void main() {
    worldPosition = vertexPosition;
    frameUvs = vertexFrameUvs;
    blendAndGlow = vertexBlendAndGlow;
    colour = vertexColour;
    gl_Position = viewProjection * vec4(vertexPosition, 1.0);
}
