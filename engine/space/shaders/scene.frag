#version 330
#extension GL_ARB_texture_gather : enable
in vec2 uv;
in vec3 normal, place, shadowAt;
in vec4 colour;
out vec4 result;

uniform sampler2D print, shadows, heights;
uniform vec3 eye, sun, key, above, below, haze, lantern;
uniform vec4 area;                      // of the heights: corner, 1 / size
uniform vec4 tint;                      // its fourth number: how much shines by itself
uniform vec4 shade[6];                  // soft shades under what moves: place and radius
uniform int shades;
uniform float bright;
uniform vec3 air;                       // where haze begins, 1 / its depth, night
uniform vec4 pose;
uniform vec2 screen, pool;

// How much of the sun gets here.
float lit();

// What lies lower than its surroundings is darker, and so is the ground under moving things.
float openness(vec3 n) {
    vec2 h = texture(heights, (place.xz - area.xy) * area.zw).rg * 4.0 - 0.5 - place.y;
    float open = 1.0 - 0.55 * clamp(h.x * 3.0, 0.0, 1.0) - 0.30 * clamp(h.y * 1.1, 0.0, 1.0);
    for (int i = 0; i < shades; i++) {
        vec3 d = place - shade[i].xyz;
        d.y *= 0.6;
        open *= 1.0 - 0.6 * clamp(1.0 - dot(d, d) / (shade[i].w * shade[i].w), 0.0, 1.0) * clamp(n.y, 0.0, 1.0);
    }
    return open;
}

// A woven check, sharp at any distance.
float cloth() {
    vec2 q = abs(fract(place.xz * 1.2) - 0.5), e = fwidth(place.xz) * 1.2, g = smoothstep(0.25 - e, 0.25 + e, q);
    return 0.90 + 0.09 * (g.x + g.y);
}

// Short bright waves that come and go. They lie across the view: dashes along a river would make a road of it.
float glints() {
    vec2 q = place.xz * 3.0 + vec2(pose.w * 0.12, 0.0), k = floor(q);
    float r = fract(sin(dot(k, vec2(12.9, 78.2))) * 43758.5);
    q = fract(q) - 0.5;
    q = vec2(q.x * pose.y + q.y * pose.x, q.y * pose.y - q.x * pose.x);
    q.y += 0.07 * sin(q.x * 9.0) + 0.3 * (r - 0.5);
    return smoothstep(0.42, 0.30, abs(q.x) + q.y * q.y * 3.0) * smoothstep(0.09, 0.04, abs(q.y)) * smoothstep(0.72, 0.95, sin(r * 40.0 + pose.w * 1.3));
}

void main() {
    vec4 ink = uv.x < 0.0 ? vec4(1.0) : texture(print, uv, -0.7);
    vec3 base = ink.rgb * colour.rgb * tint.rgb, n = normalize(normal), v = eye - place;
    base *= base;
    float far = length(v);
    v /= far;
    float own = max(max(1.0 - colour.a, tint.a), (1.0 - ink.a) * air.z), open = openness(n);
    float d = dot(n, sun) * 0.85 + 0.15, s = d > 0.0 ? lit() : 0.0, gloss = max(dot(n, normalize(v + sun)), 0.0);
    gloss *= gloss; gloss *= gloss; gloss *= gloss; gloss *= gloss;
    gloss *= gloss * 0.10 * s;

    if (uv.x < -2.5) base *= cloth();
    else if (uv.x < -1.5) {
        gloss += glints() * 0.7 * s;
        base *= 1.0 + 0.07 * sin(place.z * 6.0 + sin(place.x * 2.0 + pose.w * 0.5) * 1.5);
    }

    vec3 lamp = key * (1.06 - 0.18 * smoothstep(5.0, 14.0, length(place.xz - pool)));
    vec3 c = base * (mix(below, above, n.y * 0.5 + 0.5) * open + lamp * max(d, 0.0) * s * mix(1.0, open, 0.35)) + key * gloss;
    vec3 w = lantern - place;
    c += base * vec3(1.0, 0.62, 0.30) * air.z * open * (0.35 + 0.65 * max(dot(n, normalize(w)), 0.0)) * 1.9 / (1.0 + dot(w, w) * 0.4);
    c = mix(c, base, own);

    // A soft shoulder instead of burnt whites; haze after the root, or it washes everything out.
    c = sqrt(c / (1.0 + max(c - 0.6, 0.0) * 0.45));
    c = mix(c, haze, clamp((far - air.x) * air.y, 0.0, 0.7) * (1.0 - own));

    // Colour, contrast, violet shadows, warm lights, darker corners.
    float grey = dot(c, vec3(0.3, 0.55, 0.15));
    c = mix(vec3(grey), c, 1.10);
    c += (c - 0.5) * c * (1.0 - c) * 0.45;
    c += mix(vec3(0.012, -0.002, 0.035), vec3(0.012, 0.004, -0.018), smoothstep(0.1, 0.8, grey));
    vec2 e = gl_FragCoord.xy / screen - 0.5;
    // What is held up to the player stays bright while the rest sinks into evening blue, like the cover behind a popup.
    result = vec4(mix(vec3(0.12, 0.16, 0.33), c, mix(bright, 1.0, tint.a)) * (1.0 - dot(e, e) * 0.30), 1.0);
}
