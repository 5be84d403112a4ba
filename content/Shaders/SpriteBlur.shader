// A soft glow of one colour around the picture.
uniform float _BlurRadius = 10;
uniform vec4 _BlurColor = vec4(1, 1, 1, 1);

void main() {
    vec2 step = _BlurRadius / vec2(textureSize(_MainTex, 0));
    float around = 0.0;
    for (int i = 0; i < 12; i++) {
        float turn = float(i) * 0.5235988;
        around += texture(_MainTex, uv + vec2(cos(turn), sin(turn)) * step * (0.5 + 0.5 * float(i % 2))).a;
    }
    vec4 c = texture(_MainTex, uv);
    float glow = around / 12.0 * _BlurColor.a * (1.0 - c.a);
    result = tinted(c + vec4(_BlurColor.rgb, 1.0) * glow);
}
