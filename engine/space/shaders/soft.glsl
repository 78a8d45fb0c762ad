// 4 x 4 points of the shadow map, weighted: an edge three points soft. Most places are quite lit or quite dark.
float lit() {
    if (any(greaterThan(abs(shadowAt - 0.5), vec3(0.5)))) return 1.0;
    vec2 size = vec2(textureSize(shadows, 0)), t = shadowAt.xy * size - 0.5, f = fract(t), b = (floor(t) + 0.5) / size, s = 1.0 / size;
    vec4 z = vec4(shadowAt.z - 0.0012);
    vec4 p = step(z, textureGather(shadows, b + s * vec2(-0.5, -0.5))), w = step(z, textureGather(shadows, b + s * vec2(1.5, 1.5)));
    float all = dot(p + w, vec4(0.125));
    if (all == 0.0 || all == 1.0) return all;
    vec4 q = step(z, textureGather(shadows, b + s * vec2(1.5, -0.5))), r = step(z, textureGather(shadows, b + s * vec2(-0.5, 1.5)));
    vec4 rows = vec4(p.w * (1.0 - f.x) + p.z + q.w + q.z * f.x, p.x * (1.0 - f.x) + p.y + q.x + q.y * f.x,
                     r.w * (1.0 - f.x) + r.z + w.w + w.z * f.x, r.x * (1.0 - f.x) + r.y + w.x + w.y * f.x);
    return dot(rows, vec4(1.0 - f.y, 1.0, 1.0, f.y)) / 9.0;
}
