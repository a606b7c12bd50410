// A figure in one colour. Draws outlines, as the back faces of the slightly enlarged figure, and the silhouettes of figures behind
// the player's hands. Stripes show that a silhouette is not a surface.
in vec3 restPosition;
out vec4 result;
uniform vec4 colour;
uniform float stripeDistance;   // in pixels, 0 for no stripes

void main() {
    dissolve(restPosition);
    result = colour;
    if (stripeDistance > 0)
        result.a *= fract((gl_FragCoord.x + gl_FragCoord.y) / stripeDistance) < 0.5 ? 1.7 : 0.3;
}
