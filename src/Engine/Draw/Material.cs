using System.Numerics;

namespace Engine;

public enum Blend { Normal, Additive, Multiply, Screen, Opaque }

/// <summary>
/// A shader with its values. All objects with the same material share the values. Changing one while a frame is drawn costs a draw call.
/// </summary>
public sealed partial class Material : EngineObject
{
    public Material(Shader shader)
    {
        Shader = shader;
        Blend = shader.Blend;
        Name = shader.Name;
    }

    public Material(Material source)
    {
        Shader = source.Shader;
        Blend = source.Blend;
        Name = source.Name;
        Values = new(source.Values);
    }

    public Shader Shader { get; private set; }

    public Blend Blend { get; set; }

    internal ShaderValues Values { get; } = new();

    internal int Version => Values.Version;

    public void Set(string name, float value) => Change(name, new(new Vector4(value, 0, 0, 0), null));
    public void Set(string name, Vector4 value) => Change(name, new(value, null));
    public void Set(string name, Color value) => Change(name, new(new Vector4(value.R, value.G, value.B, value.A), null));
    public void Set(string name, Texture? value) => Change(name, new(default, value));

    void Change(string name, ShaderValue value)
    {
        if (Values.Find(name) == null) Expect(name);
        Values.Set(name, value);
    }

    /// <summary>
    /// Warns if the shader has no value of this name. Called only when a value is set for the first time, because the search allocates memory.
    /// </summary>
    void Expect(string name)
    {
        if (!Has(name) && name != "_MainTex") Log.Warning($"the shader {Shader.Name} has no value {name}");
    }

    public float GetFloat(string name) => Get(name).Vector.X;
    public bool Has(string name) => Values.Find(name) != null || Shader.Uniforms.Any(u => u.Name == name);

    ShaderValue Get(string name) => Values.Find(name) ?? Array.Find(Shader.Uniforms, u => u.Name == name).Default;
}

/// <summary>Shader values that one renderer uses instead of its material's. The material itself doesn't change.</summary>
public sealed partial class PropertyBlock
{
    internal ShaderValues Values { get; } = new();

    internal int Version => Values.Version;

    public void Set(string name, float value) => Values.Set(name, new(new Vector4(value, 0, 0, 0), null));
    public void Set(string name, Vector4 value) => Values.Set(name, new(value, null));
    public void Set(string name, Color value) => Values.Set(name, new(new Vector4(value.R, value.G, value.B, value.A), null));
    public void Set(string name, Texture? value) => Values.Set(name, new(default, value));
    public float GetFloat(string name) => Values.Find(name)?.Vector.X ?? 0;
    public void Clear() => Values.Clear();
}
