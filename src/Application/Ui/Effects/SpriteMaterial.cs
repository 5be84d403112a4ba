/// <summary>Sets shader values for one sprite alone, without changing its material. Changes of the same frame are written together.</summary>
public abstract class SpriteMaterial : Component
{
    protected bool m_ParamsChanged = true;
    SpriteRenderer? m_SpRenderer;

    protected SpriteRenderer Renderer => m_SpRenderer ??= GetComponent<SpriteRenderer>()!;

    protected override void OnAnimated() => Write();

    protected override void Update()
    {
        if (m_ParamsChanged) Write();
    }

    void Write()
    {
        m_ParamsChanged = false;
        SetProperty(Renderer.Properties ??= new());
    }

    protected abstract void SetProperty(PropertyBlock block);
}

public class SpriteBlurMaterial : SpriteMaterial
{
    public float m_BlurRadius = 10;
    public Color m_BlurColor = Color.White;

    public float BlurRadius
    {
        get => m_BlurRadius;
        set => (m_BlurRadius, m_ParamsChanged) = (value, true);
    }

    public Color BlurColor
    {
        get => m_BlurColor;
        set => (m_BlurColor, m_ParamsChanged) = (value, true);
    }

    protected override void SetProperty(PropertyBlock block)
    {
        block.Set("_BlurRadius", m_BlurRadius);
        block.Set("_BlurColor", m_BlurColor);
    }
}

/// <summary>
/// The light on a gun's sprite: a glow around it, and bluish streaks that run over it, as for a dodge. <c>m_HoloPercent</c>, from 0 to 1, is the
/// strength of the streaks.
/// </summary>
public sealed class SpriteGunMaterial : SpriteBlurMaterial
{
    public float m_HoloPercent;

    public float HoloPercent
    {
        get => m_HoloPercent;
        set => (m_HoloPercent, m_ParamsChanged) = (value, true);
    }

    protected override void SetProperty(PropertyBlock block)
    {
        base.SetProperty(block);
        block.Set("_Percent", m_HoloPercent);
    }
}

public sealed class SpriteOutlineMaterial : SpriteMaterial
{
    public float m_OutlineSize = 3;
    public Color m_OutlineColor = Color.White;

    protected override void SetProperty(PropertyBlock block)
    {
        block.Set("_OutlineSize", m_OutlineSize);
        block.Set("_OutlineColor", m_OutlineColor);
    }
}

/// <summary>Lets an animation fade several sprites together.</summary>
public sealed class StaticSpritesGroup : Component
{
    public float m_Alpha = 1;

    /// <summary>Whether the template lists the sprites. Otherwise all sprites on and below the object are taken.</summary>
    public bool m_ManualDefine;
    public List<SpriteRenderer> m_SpRenderers = [];

    protected override void Awake()
    {
        if (!m_ManualDefine) m_SpRenderers = GetComponentsInChildren<SpriteRenderer>(includeInactive: true);
    }

    protected override void OnAnimated()
    {
        foreach (var sprite in m_SpRenderers) sprite.Color = sprite.Color with { A = m_Alpha };
    }
}
