// Shadows have the holes of the figures that throw them.
in vec3 rest;

void main() {
    burn(rest);
}
