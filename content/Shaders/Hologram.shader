// The opponent while he dodges: streaks of light run over him, and a pale copy swings to each side. _HoloTex is as large as the screen.
uniform sampler2D _HoloTex;
uniform float _Percent = 0;

vec4 ghost(float way) {
    vec4 c = texture(_HoloTex, uv + vec2(way * (0.5 + 0.5 * sin(_Time * 14.0)), 0.0));
    return vec4(mix(c.rgb, vec3(0.37, 0.88, 0.9) * c.a, 0.6), c.a) * 0.6;
}

void main() {
    vec4 c = texture(_HoloTex, uv);
    vec2 size = vec2(textureSize(_HoloTex, 0));
    float along = fract((uv.x * 0.8 * size.x / size.y - uv.y * 0.6) * 6.0 - _Time * 2.4);
    float streak = smoothstep(0.0, 0.03, along) * (1.0 - smoothstep(0.16, 0.19, along)) + smoothstep(0.25, 0.27, along) * (1.0 - smoothstep(0.31, 0.33, along));
    float light = dot(c.rgb, vec3(0.3, 0.59, 0.11));
    c.rgb += (c.a - c.rgb) * vec3(0.0, 0.1, 0.2) * smoothstep(0.1, 0.5, light);
    c.rgb = mix(c.rgb, vec3(0.85, 1.0, 1.0) * c.a, streak * 0.7 * smoothstep(0.08, 0.42, light));
    c += ghost(0.06) * (1.0 - c.a);
    c += ghost(-0.06) * (1.0 - c.a);
    result = c * _Percent * color.a;
}
