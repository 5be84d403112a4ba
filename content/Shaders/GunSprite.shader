// A gun's layer: the glow around it, and the hologram that it becomes when it is carried away (_Percent).
uniform float _BlurRadius = 10;
uniform vec4 _BlurColor = vec4(1, 1, 1, 0);
uniform float _Percent = 0;

void main() {
    vec4 c = texture(_MainTex, uv);
    if (_BlurColor.a > 0.0) {
        vec2 step = _BlurRadius / vec2(textureSize(_MainTex, 0));
        float around = 0.0;
        for (int i = 0; i < 8; i++) {
            float turn = float(i) * 0.7853982;
            around += texture(_MainTex, uv + vec2(cos(turn), sin(turn)) * step).a;
        }
        c += vec4(_BlurColor.rgb, 1.0) * (around / 8.0 * _BlurColor.a * (1.0 - c.a));
    }
    if (_Percent > 0.0) {
        float line = 0.65 + 0.35 * sin(gl_FragCoord.y * 1.6 + _Time * 30.0);
        float light = dot(c.rgb, vec3(0.3, 0.59, 0.11)) + 0.25 * c.a;
        float torn = step(_Percent * 1.15 - 0.15, fract(sin(floor(gl_FragCoord.y / 5.0) * 78.233 + floor(_Time * 20.0)) * 43758.5453));
        c = mix(c, vec4(vec3(0.37, 0.88, 0.9) * light * line, c.a * 0.6) * torn, min(1.0, _Percent * 2.0));
    }
    result = tinted(c);
}
