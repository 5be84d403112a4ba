// The digits of the lobby's screen, drawn as rows of small lamps. They are dim while _Onoff is 0.
uniform float _Onoff = 1;

void main() {
    vec4 c = tinted(texture(_MainTex, uv));
    vec2 lamp = fract(gl_FragCoord.xy / 4.0) - 0.5;
    result = c * mix(0.25, 1.0, _Onoff) * (0.8 + 0.2 * smoothstep(0.5, 0.2, length(lamp)));
}
