#version 330
layout(location = 0) in vec3 corner;
layout(location = 1) in vec3 outward;
layout(location = 2) in vec2 printed;
layout(location = 3) in vec4 paint;
layout(location = 4) in vec4 pivot;     // the point it turns round, and how it follows

uniform mat4 model, lens;
uniform vec4 pose;                      // sine and cosine of the viewer's yaw, the lean of cards, the time
uniform float rise;                     // 0: cards lie flat

vec2 turned(vec2 p, vec2 turn) {
    return vec2(p.x * turn.y - p.y * turn.x, p.y * turn.y + p.x * turn.x);
}

// Cards lean back and turn to the viewer, trees sway, flakes fall. All round their own foot, so one mesh holds hundreds.
void follow(out vec3 p, out vec3 n) {
    p = (model * vec4(corner, 1.0)).xyz;
    n = mat3(model) * outward;
    float kind = pivot.w;
    if (kind < 0.5) return;
    vec3 foot = (model * vec4(pivot.xyz, 1.0)).xyz;
    if (kind == 5.0) {
        p.y += mod(foot.y - pose.w * 0.6, 9.0) - foot.y;
        p.x += 0.3 * sin(pose.w * 0.7 + foot.x * 5.0);
        return;
    }
    bool keepsSide = kind == 4.0 || kind == 6.0;
    p -= foot;
    if (keepsSide) {
        p.xz = turned(p.xz, vec2(-pose.x, pose.y));
        n.xz = turned(n.xz, vec2(-pose.x, pose.y));
    }
    if (kind != 2.0) {
        // The near ones rise first, each with a little too much swing.
        float t = clamp(rise * 3.0 - foot.z * 0.08 - 0.5, 0.0, 1.0) - 1.0, up = 1.0 + 2.7 * t * t * t + 1.7 * t * t;
        float lean = pose.z + (1.0 - up) * 1.5;
        vec2 back = vec2(sin(lean), cos(lean));
        p.yz = turned(p.yz, back);
        n.yz = turned(n.yz, back);
        if (kind == 3.0) p.x += p.y * 0.02 * sin(pose.w * 1.4 + foot.x * 2.0 + foot.z);
        if (kind == 6.0) p.xy += vec2(0.25 * sin(pose.w * 0.25 + pivot.x), 0.12 * sin(pose.w * 0.8 + pivot.x));
    }
    p.xz = turned(p.xz, pose.xy);
    n.xz = turned(n.xz, pose.xy);
    p += foot;
}
