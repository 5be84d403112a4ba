// The figure's reflection in the floor. Its opacity is given at three heights of the screen and changes evenly between them.
uniform float _StartAlpha = 0.4;
uniform float _StartPercent = 0;
uniform float _MiddleAlpha = 0.15;
uniform float _MiddlePercent = 0.5;
uniform float _EndAlpha = 0;
uniform float _EndPercent = 1;

void main() {
    float at = 1.0 - uv.y;
    float near = clamp((at - _StartPercent) / max(_MiddlePercent - _StartPercent, 0.0001), 0.0, 1.0);
    float far = clamp((at - _MiddlePercent) / max(_EndPercent - _MiddlePercent, 0.0001), 0.0, 1.0);
    float clear = at < _StartPercent ? 0.0 : mix(mix(_StartAlpha, _MiddleAlpha, near), _EndAlpha, far);
    result = tinted(texture(_MainTex, uv)) * clear;
}
