/// <summary>Lets bright parts of the camera's picture glow.</summary>
public class BloomAdditiveScreen : ScreenEffect
{
    public Color ThresholdColor = Color.Clear, BloomColor = Color.Clear;
    public float BloomScale;

    /// <summary>The glow is worked out at the picture's size shifted right by this.</summary>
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
        var a = RenderTexture.Get(source.Width >> downSample, source.Height >> downSample);
        var b = RenderTexture.Get(a.Width, a.Height);
        RenderTexture.Blit(source, a);
        material.Set("_ColorThreshold", ThresholdColor);
        RenderTexture.Blit(a, b, material, 0);
        material.Set("_BlurRadius", blurRadius);
        for (int i = 0; i < iteration; i++)
        {
            RenderTexture.Blit(b, a, material, 1);
            RenderTexture.Blit(a, b, material, 1);
        }
        material.Set("_BloomTex", b);
        material.Set("_BloomColor", BloomColor);
        material.Set("_BloomScale", BloomScale);
        RenderTexture.Blit(source, destination, material, 2);
        a.Release();
        b.Release();
    }
}

public sealed class Bloom : BloomAdditiveScreen
{
    protected override void Awake() => shader ??= App.GameResManager.GetRes<Shader>("Assets/Resources/SeparateAssetBundle/Shaders/Bloom.shader");
}
