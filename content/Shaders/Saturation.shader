// At 1 the picture has its own colours. At 0 only their brightness is left, in shades of violet.
uniform float _Saturation = 1;

const vec3 Ink = vec3(0.11, 0.09, 0.22), Haze = vec3(0.66, 0.62, 0.82);

void main() {
    vec4 c = tinted(texture(_MainTex, uv));
    float light = dot(c.rgb, vec3(0.3, 0.59, 0.11));
    result = vec4(mix(Ink * (c.a - light) + Haze * light, c.rgb, _Saturation), c.a);
}
