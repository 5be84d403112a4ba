using System.Numerics;
using System.Text;
using Raylib_cs;

namespace Engine;

/// <summary>One compiled pass of a shader.</summary>
sealed unsafe class ShaderPass
{
    /// <summary>The vertex shader of all passes. Positions are already in world space; <see cref="Vertex"/> explains uv, color and dark.</summary>
    const string VertexCode = """
        #version 330
        layout(location=0) in vec3 aPosition; layout(location=1) in vec2 aUv; layout(location=2) in vec4 aColor; layout(location=3) in vec4 aDark;
        uniform mat4 _ViewProjection;
        out vec2 uv; out vec4 color; out vec4 dark;
        void main() { uv = aUv; color = aColor; dark = aDark; gl_Position = _ViewProjection * vec4(aPosition, 1.0); }
        """;

    /// <summary>
    /// The code before each fragment shader. It draws letters (but not their outlines) a fifth of a pixel thinner than the font has them, so that the
    /// gaps in small letters stay open.
    /// </summary>
    const string FragmentHead = """
        #version 330
        in vec2 uv; in vec4 color; in vec4 dark; out vec4 result;
        uniform sampler2D _MainTex; uniform float _Time;
        vec4 tinted(vec4 texel) { return texel * color + vec4(dark.rgb * texel.a, 0.0); }
        float letter(vec2 at) {
            float d = texture(_MainTex, at).r, pixel = fwidth(d), w = pixel * 0.7, edge = 0.502 - dark.a * 0.5;
            if (dark.a == 0.0) edge += pixel * 0.2;
            return smoothstep(edge - w, edge + w, d);
        }
        #line 1

        """;

    /// <summary>The code around a shader's own main that makes its picture fade out at the edges of a scrolled list.</summary>
    const string FadeHead = "#define main paint\n", FadeTail = """

        #undef main
        uniform vec4 _Fade;
        void main() {
            paint();
            vec2 left = smoothstep(0.0, 1.0, _Fade.xz + _Fade.yw * gl_FragCoord.y);
            result *= left.x * left.y;
        }
        """;

    const string PlainCode = "void main() { result = tinted(texture(_MainTex, uv)); }";

    /// <summary>Draws letters. dark.a says how far beyond a letter's edge is drawn, which makes outlines.</summary>
    const string TextCode = "void main() { result = color * letter(uv); }";

    const string ShapeCode = "void main() { if (texture(_MainTex, uv).a * color.a < 0.5) discard; result = vec4(1.0); }";

    /// <summary>Draws pictures without any effect except their tint.</summary>
    public static ShaderPass Plain { get; private set; } = null!;

    /// <summary>Draws letters from a distance field.</summary>
    public static ShaderPass Text { get; private set; } = null!;

    /// <summary>Draws only pixels whose alpha is at least one half. Masks use it.</summary>
    public static ShaderPass Shape { get; private set; } = null!;

    public static void LoadBuiltIn()
    {
        Plain = new(PlainCode, []);
        Text = new(TextCode, []);
        Shape = new(ShapeCode, []);
    }

    readonly uint _id;
    readonly int _viewProjection, _mainTexture, _time, _fade;
    readonly string _code;
    readonly Uniform[] _uniforms;
    readonly int[] _locations;

    /// <summary>Throws when the code doesn't compile; the reason is in the log.</summary>
    public ShaderPass(string fragmentCode, Uniform[] uniforms, bool fades = false)
    {
        _code = fragmentCode;
        string code = FragmentHead + (fades ? FadeHead + fragmentCode + FadeTail : fragmentCode);
        fixed (byte* vertex = Encoding.UTF8.GetBytes(VertexCode + "\0"), fragment = Encoding.UTF8.GetBytes(code + "\0"))
            _id = Rlgl.LoadShaderCode((sbyte*)vertex, (sbyte*)fragment);
        if (_id == 0) throw new InvalidDataException("the shader doesn't compile");
        _viewProjection = Locate("_ViewProjection");
        _mainTexture = Locate("_MainTex");
        _time = Locate("_Time");
        _fade = Locate("_Fade");
        _uniforms = uniforms;
        _locations = [.. uniforms.Select(u => Locate(u.Name))];
    }

    /// <summary>
    /// The same shader with fading edges, used while <see cref="Targets.Fade"/> is set. It is a program of its own, because fading costs time.
    /// </summary>
    public ShaderPass Fading => field ??= MakeFading();

    /// <summary>If the fading shader doesn't compile, scrolled lists end with a hard edge.</summary>
    ShaderPass MakeFading()
    {
        try { return new(_code, _uniforms, fades: true); }
        catch (InvalidDataException e)
        {
            Log.Error($"lists don't fade: {e.Message}");
            return this;
        }
    }

    int Locate(string name)
    {
        fixed (byte* text = Encoding.ASCII.GetBytes(name + "\0")) return Rlgl.GetLocationUniform(_id, (sbyte*)text);
    }

    public void Use(in Matrix4x4 viewProjection, uint texture, Material? material, PropertyBlock? block)
    {
        Rlgl.EnableShader(_id);
        Rlgl.SetUniformMatrix(_viewProjection, Matrix4x4.Transpose(viewProjection));
        float time = (float)(Time.Exact % Time.LongRun);
        if (_time >= 0) Rlgl.SetUniform(_time, &time, 0, 1);
        var fade = Targets.Fade ?? default;
        if (_fade >= 0) Rlgl.SetUniform(_fade, &fade, (int)UniformKind.Vector4, 1);
        int slot = 1;
        for (int i = 0; i < _uniforms.Length; i++)
        {
            if (_locations[i] < 0) continue;
            var value = block?.Values.Find(_uniforms[i].Name) ?? material?.Values.Find(_uniforms[i].Name) ?? _uniforms[i].Default;
            if (_uniforms[i].Kind == UniformKind.Texture)
            {
                Rlgl.ActiveTextureSlot(slot);
                Rlgl.EnableTexture(value.Texture?.Handle ?? Rlgl.GetTextureIdDefault());
                Rlgl.SetUniform(_locations[i], &slot, (int)UniformKind.Int, 1);
                slot++;
            }
            else if (_uniforms[i].Kind == UniformKind.Int)
            {
                int whole = (int)value.Vector.X;
                Rlgl.SetUniform(_locations[i], &whole, (int)UniformKind.Int, 1);
            }
            else
            {
                var v = value.Vector;
                Rlgl.SetUniform(_locations[i], &v, (int)_uniforms[i].Kind, 1);
            }
        }
        int main = 0;
        Rlgl.SetUniform(_mainTexture, &main, (int)UniformKind.Int, 1);
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(texture);
    }
}

/// <summary>The numbers are raylib's, except for Texture, which isn't passed to it.</summary>
enum UniformKind { Float = 0, Vector2 = 1, Vector3 = 2, Vector4 = 3, Int = 4, Texture = 99 }

readonly record struct Uniform(string Name, UniformKind Kind, ShaderValue Default);

readonly record struct ShaderValue(Vector4 Vector, Texture? Texture);

/// <summary>The named values of a material or of one renderer. There are few, so a list is faster than a dictionary.</summary>
sealed class ShaderValues
{
    readonly List<(string Name, ShaderValue Value)> _values = [];

    public int Version { get; private set; }

    public ShaderValues() { }

    public ShaderValues(ShaderValues source) => _values.AddRange(source._values);

    public ShaderValue? Find(string name)
    {
        for (int i = 0; i < _values.Count; i++)
            if (_values[i].Name == name) return _values[i].Value;
        return null;
    }

    public void Set(string name, in ShaderValue value)
    {
        int i = 0;
        while (i < _values.Count && _values[i].Name != name) i++;
        if (i < _values.Count && _values[i].Value == value) return;
        if (i < _values.Count) _values[i] = (name, value);
        else _values.Add((name, value));
        Version++;
    }

    public void Clear()
    {
        if (_values.Count == 0) return;
        _values.Clear();
        Version++;
    }
}
