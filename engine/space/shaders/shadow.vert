void main() {
    vec3 p, n;
    follow(p, n);
    gl_Position = lens * vec4(p, 1.0);
}
