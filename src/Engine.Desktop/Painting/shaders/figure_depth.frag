// The shadow of a dissolving figure has the same holes as the figure.
in vec3 restPosition;

void main() {
    dissolve(restPosition);
}
