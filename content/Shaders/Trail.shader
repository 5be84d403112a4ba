// A shot's trace: fades from its far end on.
uniform float _FadeTime = 1;
uniform float _FadeTimeLeft = 1;

void main() {
    float left = clamp(_FadeTimeLeft / max(_FadeTime, 0.001), 0.0, 1.0);
    result = tinted(texture(_MainTex, uv)) * left * smoothstep(1.0 - left, 1.4 - left, uv.x + 0.4);
}
