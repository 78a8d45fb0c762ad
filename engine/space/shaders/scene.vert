uniform mat4 toShadow;
out vec2 uv;
out vec3 normal, place, shadowAt;
out vec4 colour;

void main() {
    follow(place, normal);
    uv = printed;
    colour = paint;
    shadowAt = (toShadow * vec4(place + normalize(normal) * 0.035, 1.0)).xyz * 0.5 + 0.5;
    gl_Position = lens * vec4(place, 1.0);
}
