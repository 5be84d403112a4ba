// Dark everywhere but inside the picture's shape, whose edge breathes.
uniform vec4 _TextureUV = vec4(0, 1, 1, 0);
uniform vec4 _ObjectPos = vec4(0, 0, 0, 0);

void main() {
    vec4 c = texture(_MainTex, uv);
    vec2 low = vec2(_TextureUV.x, _TextureUV.z), at = (uv - low) / (vec2(_TextureUV.y, _TextureUV.w) - low) * 2.0 - 1.0;
    float edge = smoothstep(0.9, 1.0, max(abs(at.x), abs(at.y)));
    result = tinted(c) * (1.0 + 0.15 * sin(_Time * 4.0) * edge);
}
