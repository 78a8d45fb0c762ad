// 2 x 2 points of the shadow map, weighted: an edge one point soft. A coarse picture in motion shows no difference.
float lit() {
    if (any(greaterThan(abs(shadowAt - 0.5), vec3(0.5)))) return 1.0;
    vec2 size = vec2(textureSize(shadows, 0)), t = shadowAt.xy * size - 0.5, f = fract(t);
    vec4 p = step(vec4(shadowAt.z - 0.0012), textureGather(shadows, (floor(t) + 1.0) / size));
    return mix(mix(p.w, p.z, f.x), mix(p.x, p.y, f.x), f.y);
}
