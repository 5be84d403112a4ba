/// <summary>Shadow, opacity and white overlay of a target.</summary>
public abstract partial class BattleTargetView
{
    const float SpawnFadeSeconds = 0.6f;

    readonly MaterialBlocks m_BlockDict = new();

    public virtual void SetShadowView(PlayerShadowView shadow)
    {
        m_Shadow = shadow;
        if (m_ShadowPoint == null) return;
        shadow.InitData(m_Width, m_ShadowAlpha);
        shadow.SetScale(Transform.LocalScale.X);
        UpdateShadowPosition();
    }

    public virtual void UpdateShadowPosition()
    {
        var ground = m_PlayerData.transform3D.groundPos;
        m_Shadow!.SetPosition(ground.X + m_ShadowPoint!.LocalPosition.X, ground.Y + m_ShadowPoint.LocalPosition.Y);
    }

    public virtual void SetAlpha(float alpha) => SetOnMaterials("_Alpha", alpha);

    public virtual void SetOverlay(float overlay) => SetOnMaterials("_OverlayColor", overlay);

    void SetOnMaterials(string name, float value)
    {
        if (m_Skeleton != null) m_BlockDict.SetOnAll(m_Skeleton, name, value);
    }

    public PropertyBlock GetMaterialPropertyBlocks(string mName, int index) => m_BlockDict.Of(mName, index);

    public void ClearMaterialPropertyBlocks() => m_BlockDict.Clear();

    /// <summary>Fades in a target that arrives in the fight.</summary>
    public virtual void FadeIn()
    {
        if (m_SpineFade != null) return;
        LogUtil.Instance?.Log("FadeIn time:", Time.Now);
        SetAlpha(0);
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

/// <summary>The shadow of a target on the ground.</summary>
public sealed class PlayerShadowView : Component
{
    const float Behind = 990;
    float m_OriginScale = 1;

    SpriteRenderer Renderer => GetComponent<SpriteRenderer>()!;

    public void InitData(float width, float alpha)
    {
        m_OriginScale = width / (Renderer.Sprite?.Size.X ?? 100);
        SetScale(1);
        SetVisible();   // a shadow from the pool may still be hidden
        Renderer.Color = Renderer.Color with { A = alpha };
    }

    public void SetScale(float scale) => Transform.LocalScale = new(m_OriginScale * scale, m_OriginScale * scale, 1);

    public void SetPosition(float x, float y) => Transform.Position = new(x, y, Behind);

    public void SetInvisible() => Renderer.Enabled = false;

    public void SetVisible() => Renderer.Enabled = true;
}
