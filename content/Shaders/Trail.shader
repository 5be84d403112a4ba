// The trail of a shot. It fades from the muzzle onwards.
uniform vec4 _TexUV = vec4(0, 1, 1, 0);
uniform float _FadeTime = 1;
uniform float _FadeTimeLeft = 1;

void main() {
    float left = clamp(_FadeTimeLeft / max(_FadeTime, 0.001), 0.0, 1.0), along = (uv.x - _TexUV.x) / (_TexUV.y - _TexUV.x);
    result = tinted(texture(_MainTex, uv)) * left * smoothstep(1.0 - left, 1.4 - left, along + 0.4);
}
