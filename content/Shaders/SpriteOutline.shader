uniform float _OutlineSize = 3;
uniform vec4 _OutlineColor = vec4(1, 1, 1, 1);

void main() {
    vec2 step = _OutlineSize / vec2(textureSize(_MainTex, 0));
    float around = 0.0;
    for (int i = 0; i < 12; i++) {
        float turn = float(i) * 0.5235988;
        around = max(around, texture(_MainTex, uv + vec2(cos(turn), sin(turn)) * step).a);
    }
    vec4 c = texture(_MainTex, uv);
    result = tinted(c + vec4(_OutlineColor.rgb, 1.0) * _OutlineColor.a * around * (1.0 - c.a));
}
