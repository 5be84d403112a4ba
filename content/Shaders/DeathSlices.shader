// Draws a picture of the fallen opponent in rows that shake from side to side.
uniform float _Alpha = 1;
uniform float _Mod = 2.5;
uniform float _NormalizeOrigin = 16;
uniform float _NormalizeOffset = 12;
uniform float _UVFactor = 5;
uniform float _JitterSpeed = 100;
uniform float _Amplitude = 0;

void main() {
    float row = floor(uv.y * _UVFactor * _NormalizeOrigin);
    float wave = mod(row + floor(_Time * _JitterSpeed / _NormalizeOffset) * 1.7, _Mod) / _Mod - 0.5;
    float side = fract(sin(row * 12.9898 + floor(_Time * _JitterSpeed * 0.2)) * 43758.5453) - 0.5;
    vec2 at = uv + vec2((wave + side) * _Amplitude, 0.0);
    vec4 c = at.x < 0.0 || at.x > 1.0 ? vec4(0.0) : texture(_MainTex, at);
    result = tinted(c) * _Alpha;
}
