// The gun and its hands, drawn apart as one picture of the whole view, with a soft light around them.
uniform vec4 _GlowColor = vec4(1, 1, 1, 0);
uniform float _GlowRadius = 14;   // canvas units, each time the light is spread
uniform sampler2D _LightTex;

#pragma pass over
void main() {
    vec4 c = texture(_MainTex, uv);
    float light = min(1.0, texture(_LightTex, uv).a * 2.0) * _GlowColor.a * (1.0 - c.a);   // at a straight edge half of it is left
    result = tinted(c + vec4(_GlowColor.rgb, 0.3) * light);                                // light, not paint: over a blue street it would be brown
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
