// Letters whose red, green and blue are drawn apart from each other, and jump now and then. _GlitchIndensity is the distance: 0.005 is three texels
// of the font's picture.
uniform float _GlitchIndensity = 0.005;

void main() {
    float jump = 1.0 + 2.0 * step(0.92, fract(sin(floor(_Time * 14.0) * 91.7) * 437.5));
    vec2 apart = vec2(_GlitchIndensity * 600.0 * jump / textureSize(_MainTex, 0).x, 0.0);
    vec3 c = vec3(letter(uv - apart), letter(uv), letter(uv + apart));
    result = vec4(color.rgb * c, color.a * max(max(c.r, c.g), c.b));
}
