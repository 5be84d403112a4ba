using System.Numerics;

namespace Engine;

public enum Blend { Normal, Additive, Multiply, Screen, Opaque }

/// <summary>A GLSL program from content/, by asset path. Has one or more passes.</summary>
public sealed partial class Shader : EngineObject
{
    public static Shader? Find(string path) => throw new NotImplementedException();
}

/// <summary>A shader with its values. Whoever shares the object shares the values; a changed value costs one batch break.</summary>
public sealed partial class Material : EngineObject
{
    public Material(Shader shader) { }

    public Material(Material source) { }

    public Shader Shader { get; private set; } = null!;

    public Blend Blend { get; set; }

    public void Set(string name, float value) => throw new NotImplementedException();
    public void Set(string name, Vector4 value) => throw new NotImplementedException();
    public void Set(string name, Color value) => throw new NotImplementedException();
    public void Set(string name, Texture? value) => throw new NotImplementedException();
    public float GetFloat(string name) => throw new NotImplementedException();
    public Vector4 GetVector(string name) => throw new NotImplementedException();
    public Texture? GetTexture(string name) => throw new NotImplementedException();
    public bool Has(string name) => throw new NotImplementedException();
}

/// <summary>Values that one renderer lays over its material's without touching the material.</summary>
public sealed partial class PropertyBlock
{
    public void Set(string name, float value) => throw new NotImplementedException();
    public void Set(string name, Vector4 value) => throw new NotImplementedException();
    public void Set(string name, Color value) => throw new NotImplementedException();
    public void Set(string name, Texture? value) => throw new NotImplementedException();
    public float GetFloat(string name) => throw new NotImplementedException();
    public void Clear() => throw new NotImplementedException();
}
