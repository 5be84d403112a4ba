// One layer of a gun, with a glow around this layer. _Percent adds the cool streaks of light for a dodge. The gun's colours and outlines stay
// visible, because the player can fire meanwhile.
uniform float _BlurRadius = 10;
uniform vec4 _BlurColor = vec4(1, 1, 1, 0);
uniform float _Percent = 0;

void main() {
    vec4 c = texture(_MainTex, uv);
    if (_BlurColor.a > 0.0) {
        vec2 step = _BlurRadius / vec2(textureSize(_MainTex, 0));
        float around = 0.0;
        for (int i = 0; i < 8; i++) {
            float turn = float(i) * 0.7853982;
            around += texture(_MainTex, uv + vec2(cos(turn), sin(turn)) * step).a;
        }
        // The glow is added as light. Painted over a blue street it would look brown.
        c += vec4(_BlurColor.rgb, 0.3) * (min(1.0, around / 5.0) * _BlurColor.a * (1.0 - c.a));
    }
    if (_Percent > 0.0) {
        // With this factor the streaks continue from layer to layer in a window of any size.
        float texel = length(dFdx(uv * vec2(textureSize(_MainTex, 0))));
        float along = fract(dot(gl_FragCoord.xy, vec2(0.8, 0.6)) * texel / 260.0 - _Time * 2.4);
        float streak = smoothstep(0.0, 0.03, along) * (1.0 - smoothstep(0.16, 0.19, along)) + smoothstep(0.25, 0.27, along) * (1.0 - smoothstep(0.31, 0.33, along));
        float light = dot(c.rgb, vec3(0.3, 0.59, 0.11));
        vec3 cool = c.rgb + (c.a - c.rgb) * vec3(0.0, 0.1, 0.2) * smoothstep(0.1, 0.5, light);
        c.rgb = mix(c.rgb, mix(cool, vec3(0.85, 1.0, 1.0) * c.a, streak * 0.7 * smoothstep(0.08, 0.42, light)), _Percent);
    }
    result = tinted(c);
}
