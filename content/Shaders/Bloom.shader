// Blurs the parts of the picture that are brighter than the threshold, and adds them to the picture as light.
#pragma blend opaque
uniform vec4 _ColorThreshold = vec4(0.8, 0.8, 0.8, 0);
uniform float _BlurRadius = 1;
uniform sampler2D _BloomTex;
uniform vec4 _BloomColor = vec4(1, 1, 1, 1);
uniform float _BloomScale = 1;

#pragma pass bright
void main() {
    vec4 c = texture(_MainTex, uv);
    result = vec4(max(c.rgb - _ColorThreshold.rgb, 0.0), c.a);
}

#pragma pass blur
void main() {
    vec2 step = _BlurRadius / vec2(textureSize(_MainTex, 0));
    vec4 sum = texture(_MainTex, uv) * 4.0;
    for (int x = -1; x <= 1; x += 2)
        for (int y = -1; y <= 1; y += 2)
            sum += texture(_MainTex, uv + vec2(x, y) * step * 1.5) * 2.0;
    for (int i = -1; i <= 1; i += 2)
        sum += texture(_MainTex, uv + vec2(i * 3.0, 0.0) * step) + texture(_MainTex, uv + vec2(0.0, i * 3.0) * step);
    result = sum / 16.0;
}

#pragma pass composite
void main() {
    vec4 c = texture(_MainTex, uv);
    result = vec4(c.rgb + texture(_BloomTex, uv).rgb * _BloomColor.rgb * _BloomScale, c.a);
}
