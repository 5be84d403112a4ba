// A picture whose bright parts shine. _BloomTex holds their light, and is made by BloomImage and similar components.
uniform sampler2D _BloomTex;
uniform vec4 _BloomColor = vec4(1, 1, 1, 1);
uniform float _BloomScale = 0;

void main() {
    vec4 c = tinted(texture(_MainTex, uv));
    result = vec4(c.rgb + texture(_BloomTex, uv).rgb * _BloomColor.rgb * _BloomScale, c.a);
}
