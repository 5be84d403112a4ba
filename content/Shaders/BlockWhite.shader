// For the camera's whole picture: _GrayFactor makes it grey, _SpecularScale adds a flash of one colour.
#pragma blend opaque
uniform float _GrayFactor = 0;
uniform vec4 _SpecularColor = vec4(0, 0, 0, 0);
uniform float _SpecularScale = 0;

void main() {
    vec4 c = texture(_MainTex, uv);
    float grey = dot(c.rgb, vec3(0.3, 0.59, 0.11));
    result = vec4(mix(c.rgb, vec3(grey), clamp(_GrayFactor, 0.0, 1.0)) + _SpecularColor.rgb * _SpecularScale, c.a);
}
