// Draws a soft light around gun and hands, which were drawn into a texture of their own, as large as the screen.
uniform vec4 _GlowColor = vec4(1, 1, 1, 0);
uniform float _GlowRadius = 14;   // the distance, in canvas units, by which each spread pass widens the light
uniform sampler2D _LightTex;

#pragma pass over
void main() {
    vec4 c = texture(_MainTex, uv);
    // Doubled, because at a straight edge the blur leaves only half of the light.
    float light = min(1.0, texture(_LightTex, uv).a * 2.0) * _GlowColor.a * (1.0 - c.a);
    // The glow is added as light. Painted over a blue street it would look brown.
    result = tinted(c + vec4(_GlowColor.rgb, 0.3) * light);
}

#pragma pass spread
void main() {
    vec2 size = vec2(textureSize(_MainTex, 0)), reach = _GlowRadius / 750.0 * vec2(1.0, size.x / size.y);
    float around = 0.0;
    for (int i = 0; i < 16; i++) {
        float turn = float(i) * 2.3999632;   // evenly over the disc
        around += texture(_MainTex, uv + vec2(cos(turn), sin(turn)) * reach * sqrt((float(i) + 0.5) / 16.0)).a;
    }
    result = vec4(around / 16.0);
}
