// A figure in strong light: bright colours become brighter, the dark outlines stay.
uniform float _OverlayColor = 0;

void main() {
    vec4 c = tinted(texture(_MainTex, uv));
    float shine = smoothstep(0.25, 0.6, max(c.r, max(c.g, c.b)));
    result = vec4(min(c.rgb * (1.0 + 0.5 * _OverlayColor * shine), c.a), c.a);
}
