// Makes the picture look like one on an old television, in warm light. _BlockType 1 shifts some rows, 2 adds an afterglow, 3 hides blocks, 0 changes
// nothing.
uniform int _BlockType = 0;
uniform sampler2D _NoiseTex;
uniform float _Indensity = 0.1;

void main() {
    if (_BlockType == 0) {
        result = tinted(texture(_MainTex, uv));
        return;
    }
    vec4 noise = texture(_NoiseTex, uv);
    vec2 shift = vec2((noise.x - 0.5) * _Indensity * (noise.b > 0.45 ? 1.0 : 0.0), 0.0);
    vec4 c = texture(_MainTex, uv + shift);
    if (_BlockType == 2) c = mix(c, texture(_MainTex, uv - shift), 0.35);
    if (_BlockType == 3) c *= step(_Indensity * 1.9, noise.a + 0.05);
    vec3 light = mix(vec3(1.0), vec3(1.25, 1.18, 1.0), noise.b > 0.8 ? noise.g : 0.0);
    result = tinted(vec4(c.rgb * light, c.a));
}
