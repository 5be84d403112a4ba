/// <summary>Lets bright parts of the camera's picture glow.</summary>
public class BloomAdditiveScreen : ScreenEffect
{
    public Color ThresholdColor = Color.Clear, BloomColor = Color.Clear;
    public float BloomScale;

    /// <summary>How many times the width and height of the picture are halved before the glow is computed.</summary>
    public int downSample = 2;
    public float blurRadius = 1;
    public int iteration = 2;

    protected override void OnRenderImage(Texture source, RenderTexture? destination)
    {
        if (material == null || BloomScale <= 0)
        {
            RenderTexture.Blit(source, destination);
            return;
        }
        var glow = Glow.Of(source, material, ThresholdColor, downSample, blurRadius, iteration);
        Glow.Show(material, glow, BloomColor, BloomScale);
        RenderTexture.Blit(source, destination, material, Glow.Composite);
        glow.Release();
    }
}

public sealed class Bloom : BloomAdditiveScreen
{
    protected override void Awake() => shader ??= Glow.Shader;
}

/// <summary>
/// Blurs the whole picture of the camera. The blur is computed at a quarter of the width and height, which costs little and makes thin lines
/// disappear.
/// </summary>
public sealed class Defocus : ScreenEffect
{
    /// <summary>The number of blur passes is the picture's height in pixels divided by this, but at least 1.</summary>
    const int Lines = 600;

    /// <summary>
    /// Blur radius of one more pass at the end. The other passes can't blur fine diagonal lines that are as far apart as their samples.
    /// </summary>
    const float Narrow = 0.5f;

    protected override void Awake() => shader ??= Glow.Shader;

    protected override void OnRenderImage(Texture source, RenderTexture? destination)
    {
        if (material == null) return;
        var soft = Glow.Of(source, material, threshold: null, downSample: 2, blurRadius: 1, iteration: Math.Max(1, source.Height / Lines));
        var smooth = RenderTexture.Get(soft.Width, soft.Height);
        material.Set("_BlurRadius", Narrow);
        RenderTexture.Blit(soft, smooth, material, Glow.Blur);
        RenderTexture.Blit(smooth, destination);
        smooth.Release();
        soft.Release();
    }
}

/// <summary>Makes the glow of a picture: its bright parts, blurred.</summary>
static class Glow
{
    public const int Blur = 1, Composite = 2;
    const int Bright = 0;

    public static Shader? Shader => App.GameResManager.GetRes<Shader>(Assets.Root + "Shaders/Bloom.shader");

    /// <param name="threshold">Only parts that are brighter than this colour get a glow. With null the whole picture does.</param>
    public static RenderTexture Of(Texture source, Material material, Color? threshold, int downSample, float blurRadius, int iteration)
    {
        var a = RenderTexture.Get(source.Width >> downSample, source.Height >> downSample);
        var b = RenderTexture.Get(a.Width, a.Height);
        if (threshold is { } least)
        {
            material.Set("_ColorThreshold", least);
            RenderTexture.Blit(source, b, material, Bright);
        }
        else RenderTexture.Blit(source, b);
        material.Set("_BlurRadius", blurRadius);
        for (int i = 0; i < iteration; i++)
        {
            RenderTexture.Blit(b, a, material, Blur);
            RenderTexture.Blit(a, b, material, Blur);
        }
        a.Release();
        return b;
    }

    public static void Show(Material material, RenderTexture glow, Color color, float scale)
    {
        material.Set("_BloomTex", glow);
        material.Set("_BloomColor", color);
        material.Set("_BloomScale", scale);
    }
}
