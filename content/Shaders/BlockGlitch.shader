// Breaks the picture into coloured blocks: 1 shifts them, 2 tears the colours apart, 3 lets them vanish.
uniform int _BlockType = 0;
uniform sampler2D _NoiseTex;
uniform float _Indensity = 0.1;

void main() {
    if (_BlockType == 0) {
        result = tinted(texture(_MainTex, uv));
        return;
    }
    vec4 noise = texture(_NoiseTex, uv);
    vec2 shift = (noise.xy - 0.5) * _Indensity * (noise.b > 0.45 ? 1.0 : 0.0);
    vec4 c = texture(_MainTex, uv + vec2(shift.x, shift.y * 0.3));
    if (_BlockType == 2) {
        c.r = texture(_MainTex, uv + shift * 1.6).r;
        c.b = texture(_MainTex, uv - shift).b;
    }
    if (_BlockType == 3) c *= step(_Indensity * 1.9, noise.a + 0.05);
    vec3 tint = mix(vec3(1.0), noise.rgb * 1.6, noise.b > 0.8 ? 0.7 : 0.0);
    result = tinted(vec4(c.rgb * tint, c.a));
}
