// Blurs a picture. A whole screen is drawn with it a few times.
#pragma blend opaque
uniform float _BlurRadius = 1;

void main() {
    vec2 step = _BlurRadius / vec2(textureSize(_MainTex, 0));
    vec4 sum = texture(_MainTex, uv) * 4.0;
    for (int i = 0; i < 8; i++) {
        float turn = float(i) * 0.7853982;
        sum += texture(_MainTex, uv + vec2(cos(turn), sin(turn)) * step * (i % 2 == 0 ? 2.0 : 1.3)) * 1.5;
    }
    result = sum / 16.0;
}
