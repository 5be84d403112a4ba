// A picture with light over it that its own bright parts give (BloomImage and the like make _BloomTex).
uniform sampler2D _BloomTex;
uniform vec4 _BloomColor = vec4(1, 1, 1, 1);
uniform float _BloomScale = 0;

void main() {
    vec4 c = tinted(texture(_MainTex, uv));
    result = vec4(c.rgb + texture(_BloomTex, uv).rgb * _BloomColor.rgb * _BloomScale, c.a);
}
