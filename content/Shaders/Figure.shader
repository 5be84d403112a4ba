// The dressed figure: fades as a whole, and flashes towards white.
uniform float _Alpha = 1;
uniform float _OverlayColor = 0;
uniform vec4 _Color = vec4(1, 1, 1, 1);

#pragma pass seen
void main() {
    vec4 c = tinted(texture(_MainTex, uv) * vec4(_Color.rgb, 1.0) * _Color.a);
    result = vec4(mix(c.rgb, vec3(c.a), _OverlayColor), c.a) * _Alpha;
}

#pragma pass grabbed
void main() {
    vec4 c = tinted(texture(_MainTex, uv) * vec4(_Color.rgb, 1.0) * _Color.a);
    result = vec4(mix(c.rgb, vec3(c.a), _OverlayColor), c.a);
}
