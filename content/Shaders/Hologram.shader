// A figure made of light, built up from below while _Percent grows.
uniform sampler2D _HoloTex;
uniform float _Percent = 0;

void main() {
    vec4 c = texture(_HoloTex, uv);
    float line = 0.7 + 0.3 * sin(uv.y * 500.0 + _Time * 12.0);
    float edge = smoothstep(0.03, 0.0, abs(1.0 - uv.y - _Percent));
    float shown = step(1.0 - uv.y, _Percent);
    float light = dot(c.rgb, vec3(0.3, 0.59, 0.11)) + 0.3 * c.a;
    result = vec4(vec3(0.37, 0.88, 0.9) * light * line * shown + vec3(0.8, 1.0, 1.0) * edge * c.a, c.a * 0.55 * shown) * color.a;
}
