// The picture scrolls without end within its own rectangle of the texture page.
uniform vec4 _UVRect = vec4(0, 1, 1, 0);
uniform vec2 _Speed = vec2(0.2, 0);

void main() {
    vec2 low = vec2(_UVRect.x, _UVRect.z), size = vec2(_UVRect.y, _UVRect.w) - low;
    result = tinted(texture(_MainTex, low + fract((uv - low) / size + _Speed * _Time) * size));
}
