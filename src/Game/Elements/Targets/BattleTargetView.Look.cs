/// <summary>Shadow, opacity and white overlay of a target.</summary>
public abstract partial class BattleTargetView
{
    const float SpawnFadeSeconds = 0.6f;

    readonly List<PropertyBlock> m_BlockDict = [];

    public virtual void SetShadowView(PlayerShadowView shadow)
    {
        m_Shadow = shadow;
        if (m_ShadowPoint == null) return;
        shadow.InitData(m_Width, m_ShadowAlpha);
        shadow.SetScale(Transform.LocalScale.X);
    }

    public virtual void UpdateShadowPosition()
    {
        var ground = m_PlayerData.transform3D.groundPos;
        m_Shadow!.SetPosition(ground.X + m_ShadowPoint!.LocalPosition.X, ground.Y + m_ShadowPoint.LocalPosition.Y);
    }

    public virtual void SetAlpha(float alpha) => SetOnMaterials("_Alpha", alpha);

    public virtual void SetOverlay(float overlay) => SetOnMaterials("_OverlayColor", overlay);

    /// <summary>For this figure alone: its materials are shared.</summary>
    void SetOnMaterials(string name, float value)
    {
        if (m_Skeleton == null) return;
        for (int i = 0; i < m_Skeleton.Materials.Count; i++)
        {
            if (m_BlockDict.Count <= i) m_BlockDict.Add(new());
            m_BlockDict[i].Set(name, value);
            m_Skeleton.SetProperties(m_BlockDict[i], i);
        }
    }

    /// <summary>Arrives out of nothing.</summary>
    public virtual void FadeIn()
    {
        if (m_SpineFade != null) return;
        StartFade().FadeIn(DropFade, SpawnFadeSeconds, null);
    }

    protected SpineFade StartFade()
    {
        m_SpineFade ??= App.ObjectPool.Create<SpineFade>();
        m_SpineFade.Fader = this;
        return m_SpineFade;
    }

    protected void DropFade()
    {
        if (m_SpineFade == null) return;
        App.ObjectPool.Destroy(m_SpineFade);
        m_SpineFade = null;
    }
}

/// <summary>The shadow on the ground.</summary>
public sealed class PlayerShadowView : Component
{
    const float Behind = 990;
    float m_OriginScale = 1;

    SpriteRenderer Renderer => GetComponent<SpriteRenderer>()!;

    public void InitData(float width, float alpha)
    {
        m_OriginScale = width / (Renderer.Sprite?.Size.X ?? 100);
        SetScale(1);
        Renderer.Color = Renderer.Color with { A = alpha };
    }

    public void SetScale(float scale) => Transform.LocalScale = new(m_OriginScale * scale, m_OriginScale * scale, 1);

    public void SetPosition(float x, float y) => Transform.Position = new(x, y, Behind);

    public void SetInvisible() => Renderer.Enabled = false;

    public void SetVisible() => Renderer.Enabled = true;
}
