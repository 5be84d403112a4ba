// The light around gun and hands while a buff makes them stronger. It needs their common outline: that of a single layer would lie on those below it.
public sealed partial class GunPicture
{
    /// <summary>The light is soft, so few pixels do for it, and as many in every window look the same.</summary>
    const int LightWidth = 188;

    /// <summary>Animators set it; alpha 0 is no glow.</summary>
    public Color Glow;

    Material? m_GlowMaterial;
    RenderTexture? m_Light;

    /// <summary>Only while it shows is the gun drawn apart.</summary>
    void ShowGlow() => Group.Finish = Glow.A > 0 ? Light : null;

    Material Light(RenderTexture gun)
    {
        const int LightPass = 1;
        m_GlowMaterial ??= new(Shader.Find("Shaders/GunGlow.shader") ?? Shader.Plain);
        m_Light?.Release();
        m_Light = RenderTexture.Get(LightWidth, LightWidth * gun.Height / gun.Width);
        m_Light.Clear();
        RenderTexture.Blit(gun, m_Light, m_GlowMaterial, LightPass);
        m_GlowMaterial.Set("_LightTex", m_Light);
        m_GlowMaterial.Set("_GlowColor", Glow);
        return m_GlowMaterial;
    }

    protected override void OnDestroy() => m_Light?.Release();
}
