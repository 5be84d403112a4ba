// A band of light that runs over the picture. At _FlowPercent 0 the band hasn't reached the picture, at 1 it has left it.
uniform vec4 _FlowTexUV = vec4(0, 1, 1, 0);
uniform sampler2D _FlowLightTex;
uniform float _FlowPercent = 0;
uniform float _FlowLightPower = 1;
uniform vec4 _FlowLightColor = vec4(1, 1, 1, 1);
uniform float _FlowLightRotation = 0;

void main() {
    vec4 c = tinted(texture(_MainTex, uv));
    vec2 low = vec2(_FlowTexUV.x, _FlowTexUV.z), at = (uv - low) / (vec2(_FlowTexUV.y, _FlowTexUV.w) - low) - 0.5;
    float turn = radians(_FlowLightRotation);
    float along = at.x * cos(turn) + at.y * sin(turn) + 0.5 - (_FlowPercent * 2.0 - 0.5);
    float band = smoothstep(0.22, 0.0, abs(along)) * texture(_FlowLightTex, vec2(along * 2.0 + 0.5, 0.5)).a;
    result = vec4(c.rgb + _FlowLightColor.rgb * _FlowLightColor.a * band * _FlowLightPower * c.a, c.a);
}
