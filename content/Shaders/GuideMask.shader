// A pulsing light around a picture's shape, with a gleam that runs over it. _Reach is the light's width. Without it the light fills the shape.
uniform vec4 _TextureUV = vec4(0, 1, 1, 0);
uniform vec4 _ObjectPos = vec4(0, 0, 0, 0);
uniform vec4 _Reach = vec4(0, 0, 0, 0);

float shape(vec2 at) {
    vec2 low = min(_TextureUV.xz, _TextureUV.yw), high = max(_TextureUV.xz, _TextureUV.yw);
    return clamp(at, low, high) == at ? smoothstep(0.2, 0.8, texture(_MainTex, at).a) : 0.0;
}

void main() {
    float light = shape(uv);
    vec2 place = (uv - _TextureUV.xz) / (_TextureUV.yw - _TextureUV.xz);
    float gleam = smoothstep(0.22, 0.0, abs(fract((place.x + place.y) * 0.5 - _Time * 0.55) - 0.5));
    if (_Reach.x > 0.0)
        for (int ring = 1; ring <= 4; ring++)
            for (int i = 0; i < 16; i++) {
                float turn = (float(i) + float(ring) * 0.5) * 0.3926991;
                light = max(light, shape(uv + vec2(cos(turn), sin(turn)) * _Reach.xy * float(ring) / 4.0) * min(1.0, 1.6 - float(ring) * 0.35));
            }
    vec4 lit = tinted(vec4(light)) * (0.9 + 0.1 * sin(_Time * 5.0));
    result = vec4(mix(lit.rgb, vec3(lit.a), gleam * 0.7), lit.a);
}
