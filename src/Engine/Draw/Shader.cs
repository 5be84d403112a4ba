using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>
/// A GLSL shader from content, found by its asset path. The file has only the fragment code; <see cref="ShaderPass"/> declares uv, color, dark,
/// result, _MainTex and _Time before it. "#pragma pass" begins another pass, and code before the first one belongs to all. Materials can set the
/// uniforms, which are declared with a default: uniform float _Percent = 1;
/// </summary>
public sealed partial class Shader : EngineObject
{
    readonly string[] _passes;
    readonly ShaderPass?[] _programs;
    int _generation;

    internal Shader(string name, string text)
    {
        Name = name;
        var parts = PassMark().Split(text);
        _passes = parts.Length == 1 ? parts : [.. parts.Skip(1).Select(p => parts[0] + p)];
        _programs = new ShaderPass?[_passes.Length];
        Uniforms = [.. UniformLine().Matches(text).Where(m => m.Groups[2].Value is not ("_MainTex" or "_Time")).Select(Declared)];
        if (BlendMark().Match(text) is { Success: true } m) Blend = Enum.Parse<Blend>(m.Groups[1].Value, ignoreCase: true);
    }

    /// <summary>Draws pictures without any effect except their tint, for materials that only need another blend mode.</summary>
    public static Shader Plain { get; } = new("Plain", "void main() { result = tinted(texture(_MainTex, uv)); }");

    public static Shader? Find(string path) => Assets.Load<Shader>(path);

    internal Uniform[] Uniforms { get; }

    internal Blend Blend { get; }

    public int PassCount => _passes.Length;

    /// <summary>Compiles the shader now, so that the first frame that needs it doesn't have to wait.</summary>
    public void WarmUp()
    {
        if (!Host.Current.HasWindow) return;
        for (int i = 0; i < _passes.Length; i++) Pass(i);
    }

    internal ShaderPass Pass(int index)
    {
        if (_generation != Drawing.Generation)
        {
            _generation = Drawing.Generation;
            Array.Clear(_programs);
        }
        if (_programs[index] is { } ready) return ready;
        try
        {
            return _programs[index] = new(_passes[index], Uniforms);
        }
        catch (InvalidDataException e)
        {
            Log.Error($"{Name}, pass {index}: {e.Message}");
            return _programs[index] = ShaderPass.Plain;
        }
    }

    static Uniform Declared(Match m)
    {
        var kind = m.Groups[1].Value switch
        {
            "float" => UniformKind.Float,
            "int" => UniformKind.Int,
            "vec2" => UniformKind.Vector2,
            "vec3" => UniformKind.Vector3,
            "vec4" => UniformKind.Vector4,
            _ => UniformKind.Texture,
        };
        var numbers = Number().Matches(m.Groups[3].Value).Select(n => float.Parse(n.Value, CultureInfo.InvariantCulture)).ToArray();
        float At(int i) => numbers.Length == 0 ? 0 : numbers[Math.Min(i, numbers.Length - 1)];
        return new(m.Groups[2].Value, kind, new(new Vector4(At(0), At(1), At(2), At(3)), null));
    }

    [GeneratedRegex(@"^\s*#pragma\s+pass\b.*$", RegexOptions.Multiline)]
    private static partial Regex PassMark();

    [GeneratedRegex(@"^\s*#pragma\s+blend\s+(\w+)", RegexOptions.Multiline)]
    private static partial Regex BlendMark();

    [GeneratedRegex(@"^\s*uniform\s+(float|int|vec2|vec3|vec4|sampler2D)\s+(\w+)\s*(?:=\s*(?:vec\d\s*\()?([^;]*))?;", RegexOptions.Multiline)]
    private static partial Regex UniformLine();

    [GeneratedRegex(@"-?\d*\.?\d+")]
    private static partial Regex Number();
}
