// 0 is grey, 1 the picture's own colours.
uniform float _Saturation = 1;

void main() {
    vec4 c = tinted(texture(_MainTex, uv));
    result = vec4(mix(vec3(dot(c.rgb, vec3(0.3, 0.59, 0.11))), c.rgb, _Saturation), c.a);
}
