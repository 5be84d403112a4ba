// The picture's shape, filled with light that breathes.
uniform vec4 _TextureUV = vec4(0, 1, 1, 0);
uniform vec4 _ObjectPos = vec4(0, 0, 0, 0);

void main() {
    float shape = smoothstep(0.2, 0.8, texture(_MainTex, uv).a);
    result = tinted(vec4(shape)) * (0.8 + 0.2 * sin(_Time * 5.0));
}
