// Corners of particles and ribbons, already in world space.
layout(location = 0) in vec3 vertexPlace;
layout(location = 1) in vec4 vertexFrames;      // texture coordinates of this frame of the animation, and of the next
layout(location = 2) in vec2 vertexBlend;       // blend factor to the next frame; how much it glows instead of covering
layout(location = 3) in vec4 vertexColour;
uniform mat4 view;
out vec3 place;
out vec4 frames;
out vec2 blend;
out vec4 colour;

void main() {
    place = vertexPlace;
    frames = vertexFrames;
    blend = vertexBlend;
    colour = vertexColour;
    gl_Position = view * vec4(vertexPlace, 1.0);
}
