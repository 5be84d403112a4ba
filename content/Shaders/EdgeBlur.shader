// Draws a picture sharp in the middle of the screen and blurred near the edges. _ObjectPos is the picture's place on the screen, from -1 to 1.
uniform vec4 _TextureUV = vec4(0, 1, 1, 0);
uniform vec4 _ObjectPos = vec4(0, 0, 0, 0);

void main() {
    vec2 step = 9.0 * min(1.0, length(_ObjectPos.xy)) / vec2(textureSize(_MainTex, 0));
    vec2 low = min(_TextureUV.xz, _TextureUV.yw), high = max(_TextureUV.xz, _TextureUV.yw);
    vec4 sum = vec4(0.0);
    for (int y = -2; y <= 2; y++)
        for (int x = -2; x <= 2; x++)
            sum += texture(_MainTex, clamp(uv + vec2(x, y) * step * 0.5, low, high));
    result = tinted(sum / 25.0);
}
