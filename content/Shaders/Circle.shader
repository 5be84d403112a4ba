// Draws only a ring of the picture. _BorderSize is the ring's width, as a share of its radius.
uniform vec4 _TexUV = vec4(0, 1, 1, 0);
uniform float _BorderSize = 0.1;

void main() {
    vec2 low = vec2(_TexUV.x, _TexUV.z), at = (uv - low) / (vec2(_TexUV.y, _TexUV.w) - low) * 2.0 - 1.0;
    float far = length(at), soft = fwidth(far);
    result = tinted(texture(_MainTex, uv)) * smoothstep(1.0, 1.0 - soft, far) * smoothstep(1.0 - _BorderSize - soft, 1.0 - _BorderSize, far);
}
