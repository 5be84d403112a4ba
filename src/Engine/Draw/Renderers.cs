using System.Numerics;

namespace Engine;

/// <summary>What a camera draws in the world. Order: sorting layer, order, then farther ones first, then the hierarchy.</summary>
public abstract partial class Renderer : Component
{
    /// <summary>"Default" is behind "Element"; see content/Config/SortingLayers.txt for all.</summary>
    public string SortingLayer = "Default";

    public int SortingOrder;

    public Material? Material;

    /// <summary>Values over the material's, for this renderer alone.</summary>
    public PropertyBlock? Properties;

    public Color Color = Color.White;

    internal virtual void Draw(Painter painter) { }
}

/// <summary>All renderers below are sorted among themselves and drawn as one.</summary>
public sealed class SortingGroup : Component
{
    public string SortingLayer = "Default";
    public int SortingOrder;
}

public sealed partial class LineRenderer : Renderer
{
    public List<Vector3> Points = [];
    public float StartWidth = 0.1f, EndWidth = 0.1f;
    public Color EndColor = Color.White;
    public bool WorldSpace = true;
    public Texture? Texture;
}

/// <summary>Frames of an effect in turn, each with its own time: see content/FX/README.md.</summary>
public sealed partial class FrameEffect : Renderer
{
    /// <summary>Asset path of an effect.json.</summary>
    public string Effect = "";
    public bool Loop;
    public bool PlayOnEnable = true;

    public float Length => throw new NotImplementedException();
    public void Play() => throw new NotImplementedException();
    public void Stop() => throw new NotImplementedException();
    public bool IsPlaying => throw new NotImplementedException();
}

/// <summary>Small sprites that fly: sparks, smoke, speed lines.</summary>
public sealed partial class ParticleSystem : Renderer
{
    public Sprite? Sprite;
    public float Duration = 1, Rate = 10, LifeTime = 1, LifeTimeSpread, Speed = 1, SpeedSpread, StartSize = 0.2f, EndSize, Gravity, SpreadAngle = 360, Spin;
    public int Burst, MaxParticles = 200;
    public bool Loop, PlayOnEnable = true;
    public Color EndColor = Color.Clear;

    /// <summary>With all particle systems below.</summary>
    public void Play() => throw new NotImplementedException();
    public void Stop() => throw new NotImplementedException();
    public bool IsPlaying => throw new NotImplementedException();
}
