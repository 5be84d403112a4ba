namespace Engine;

/// <summary>Pixels on the GPU. Headless runs know only the size.</summary>
public class Texture : EngineObject
{
    public int Width { get; internal set; }
    public int Height { get; internal set; }

    /// <summary>The GPU's own number; 0 without a window or before the upload.</summary>
    internal uint Handle { get; set; }

    /// <summary>From premultiplied RGBA8 pixels, top row first.</summary>
    public static Texture FromPixels(ReadOnlySpan<byte> rgba, int width, int height, bool pointFilter = false) => throw new NotImplementedException();

    /// <summary>Replaces all pixels.</summary>
    public void SetPixels(ReadOnlySpan<byte> rgba) => throw new NotImplementedException();
}

/// <summary>Something that cameras and materials can draw into. Free it with Release.</summary>
public sealed partial class RenderTexture : Texture
{
    public static RenderTexture Get(int width, int height) => throw new NotImplementedException();

    public void Release() => throw new NotImplementedException();

    public byte[] ReadPixels() => throw new NotImplementedException();

    /// <summary>Draws the source over the whole target through a material (null copies it). A null target is the screen.</summary>
    public static void Blit(Texture source, RenderTexture? target, Material? material = null, int pass = 0) => throw new NotImplementedException();
}
