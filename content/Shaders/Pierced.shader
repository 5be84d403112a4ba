// A dark layer with a hole. _PiercedRect is the hole's rectangle (left, bottom, width, height as shares of the canvas), and the alpha of _PiercedTex
// its shape.
uniform vec4 _PiercedRect = vec4(0, 0, 0, 0);
uniform float _Aplha = 0.7;
uniform sampler2D _PiercedTex;

void main() {
    vec2 at = (vec2(uv.x, 1.0 - uv.y) - _PiercedRect.xy) / max(_PiercedRect.zw, vec2(0.0001));
    bool inside = all(greaterThanEqual(at, vec2(0.0))) && all(lessThanEqual(at, vec2(1.0)));
    float hole = inside ? texture(_PiercedTex, vec2(at.x, 1.0 - at.y)).a : 0.0;
    result = tinted(texture(_MainTex, uv)) * _Aplha * (1.0 - hole);
}
